import QtQuick
import Vantorel
import "."

UIPanel_RefreshOrder {
    mainGroup: frame
    maskGroup: mask
    t_title: frame.ribbon
    t_desc: text
    btn_Ad: watch
    btn_coin: pay
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask {
        id: mask
        glow: .7
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "1f4d4"
        ramp: UiPalette.berry

        UiText {
            id: text
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        buttons: [
            UiPopupButton {
                id: pay
                objectName: "pay"
                width: 350
                px: 56
                ramp: UiPalette.teal
                costs: true
                icon: "1fa99"
            },
            UiPopupButton {
                id: watch
                objectName: "watch"
                px: 56
                ramp: UiPalette.blue
                icon: "1f3ac"
            }
        ]
    }
}
