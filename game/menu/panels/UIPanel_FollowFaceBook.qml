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

    UiMask {
        id: mask
        glow: .7
        lightY: frame.y + 300
    }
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
        UiTray {
            id: prizeRow
            width: parent.width
            height: 250
            radius: 40
            Row {
                anchors.centerIn: parent
                PrizeRow {
                    id: prizes
                    cell: 200
                }
            }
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
