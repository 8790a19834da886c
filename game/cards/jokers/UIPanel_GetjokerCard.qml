import QtQuick
import Vantorel
import "."

UIPanel_GetjokerCard {
    mainGroup: frame
    maskGroup: mask
    t_Fantastic: title
    t_GetNew: name
    joker: card
    btn_TapToChoose: choose
    anchors.fill: parent

    UiMask {
        id: mask
        closes: false
        rays: .9
        glow: .9
        lightY: frame.y + 560
    }
    Item {
        id: frame
        anchors.centerIn: parent
        width: 1080
        height: 1380

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        CardFace {
            id: card
            x: 290
            y: 210
            width: 500
            height: 671
            rotation: -4
            ObjBreathAnim { m_type: ObjBreathAnim.UpDown; degree: 1.6 }
        }
        UiRibbon {
            id: title
            x: 120
            width: 840
            height: 144
            px: 78
            ramp: UiPalette.berry
        }
        UiTitle {
            id: name
            x: 60
            y: 940
            width: 960
            height: 110
            px: 52
            alignment: Qt.AlignHCenter
        }
        UiButton {
            id: choose
            objectName: "choose"
            x: 290
            y: 1100
            width: 500
            height: 152
            radius: 56
            px: 60
            pulse: true
        }
    }
}
