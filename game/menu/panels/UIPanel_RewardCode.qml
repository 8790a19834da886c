import QtQuick
import Vantorel
import "."

UIPanel_RewardCode {
    mainGroup: frame
    maskGroup: mask
    txt_title: frame.ribbon
    txt_desc: words
    _inputField: code
    btn_ok: okay
    anchors.fill: parent

    UiMask {
        id: mask
        closes: false // a tap beside the panel would lose what was typed
        glow: .7
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "Figures[Max_0]" // Max, who brings the leaflets
        ramp: UiPalette.blue
        UiText {
            id: words
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        UiField {
            id: code
            objectName: "code"
            width: parent.width
            kind: UiField.Address
            icon: "1f3ab"
            limit: 64
        }
        buttons: UiButton {
            id: okay
            objectName: "okay"
            width: 460
            height: 140
            radius: 50
            px: 56
        }
    }
}
