import QtQuick
import Vantorel
import "."

UIPanel_Suggest {
    mainGroup: frame
    maskGroup: mask
    t_Title: frame.ribbon
    t_Desc: words
    t_Suggest: letter
    btn_Rate: send
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask {
        id: mask
        closes: false // a tap beside the panel would lose what was written
        glow: .7
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "Figures[Victoria_0]"
        ramp: UiPalette.blue
        UiText {
            id: words
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        UiLines {
            id: letter
            objectName: "letter"
            width: parent.width
        }
        buttons: UiButton {
            id: send
            objectName: "send"
            width: 460
            height: 140
            radius: 50
            px: 56
        }
    }
}
