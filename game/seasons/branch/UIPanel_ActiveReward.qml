import QtQuick
import Vantorel
import "."

UIPanel_ActiveReward {
    mainGroup: frame
    maskGroup: mask
    text_Title: frame.ribbon
    transform_Content: gifts
    btn_GetReward: take
    btn_EnterGame: enter
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        hero: "1f381"
        Row {
            id: gifts
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 60
        }
        buttons: [
            UiPopupButton { id: take },
            UiPopupButton {
                id: enter
                ramp: UiPalette.honey
            }
        ]
    }
}
