import QtQuick
import Vantorel
import "."

UIPanel_BuyBattlePassSpeedBag {
    mainGroup: frame
    maskGroup: mask
    t_Title: frame.ribbon
    t_Desc: text
    btn_Buy: buy
    btn_Cancel: cancel
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        hero: "23f3"
        ramp: UiPalette.honey
        closable: false

        UiText {
            id: text
            width: parent.width
            px: 46
            alignment: Text.AlignHCenter
        }
        buttons: [
            UiPopupButton { id: cancel; objectName: "cancel"; width: 330; ramp: UiPalette.cream },
            UiPopupButton { id: buy; objectName: "buy"; pulse: true }
        ]
    }
}
