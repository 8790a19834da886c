import QtQuick
import Vantorel
import "."

UIPanel_WatchAD {
    mainGroup: frame
    maskGroup: mask
    t_Title: frame.ribbon
    t_Content: text
    btn_watchAD: watch
    btn_useCoin: pay
    uiType: UIPanelBase.BASE // popups don't close the panel: the player comes back from looking for coins
    anchors.fill: parent

    UiMask {
        id: mask
        closes: false // the player was tapping away at the belt a moment ago
        glow: .7
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "Figures[Andrew_0]"
        ramp: UiPalette.coral
        close.costs: true // closing may end the run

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
                costs: true // an advert takes time
                icon: "1f3ac"
            }
        ]
    }
}
