import QtQuick
import Vantorel
import "."

UIPanel_Match_PassBuy {
    mainGroup: frame
    maskGroup: mask
    t_title: frame.ribbon
    t_desc: words
    trans_Reward: prizes
    btn_buy: buy
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        hero: "Figures[Benjamin_0]"
        ramp: UiPalette.honey

        UiText {
            id: words
            width: parent.width
            px: 42
            alignment: Qt.AlignHCenter
        }
        Grid {
            anchors.horizontalCenter: parent.horizontalCenter
            columns: 5
            spacing: 14
            PrizeRow { id: prizes }
        }
        buttons: PayButton {
            id: buy
            objectName: "buy"
            width: 460
            height: 140
            radius: 50
            px: 64
        }
    }
}
