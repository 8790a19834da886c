import QtQuick
import Vantorel
import "."

UIPanel_FollowFaceBook {
    mainGroup: frame
    maskGroup: mask
    text_title: frame.ribbon
    text_content: words
    prizes: prizes
    prizeRoot: prizeRow
    btn_seek: go
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        hero: "Figures[Benjamin_0]" // he paints the town's postcards
        ramp: UiPalette.blue
        UiText {
            id: words
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        Row {
            id: prizeRow
            anchors.horizontalCenter: parent.horizontalCenter
            PrizeRow { id: prizes }
        }
        buttons: UiButton {
            id: go
            objectName: "go"
            width: 460
            height: 140
            radius: 50
            px: 56
        }
    }
}
