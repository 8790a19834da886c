import QtQuick
import Vantorel
import "."

UIPanel_PlayQuicklyMergeTips {
    mainGroup: frame
    maskGroup: mask
    t_title: frame.ribbon
    t_Content: text
    btn_Yes: yes
    btn_No: no
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask {
        id: mask
        glow: .7
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "Figures[Andrew_0]"
        ramp: UiPalette.coral

        UiText {
            id: text
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        buttons: [
            UiPopupButton { id: no; objectName: "no"; width: 330; ramp: UiPalette.cream },
            UiPopupButton { id: yes; objectName: "yes"; pulse: true }
        ]
    }
}
