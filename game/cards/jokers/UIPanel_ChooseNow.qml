import QtQuick
import Vantorel
import "."

UIPanel_ChooseNow {
    mainGroup: frame
    maskGroup: mask
    title: frame.ribbon
    joker: card
    t_LeftTime: plate.clock
    t_Desc: words
    btn_Confirm: choose
    anchors.fill: parent

    UiMask { id: mask; rays: .6; lightY: frame.y + 250 }
    UiPopupFrame {
        id: frame
        hero: "glow" // a light behind the joker
        ramp: UiPalette.berry
        crown: CardFace {
            id: card
            x: 385
            y: 62
            width: 310
            height: 416
            rotation: -5
        }
        ClockPlate {
            id: plate
            anchors.horizontalCenter: parent.horizontalCenter
            width: 300
        }
        UiText {
            id: words
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        buttons: UiButton {
            id: choose
            objectName: "choose"
            width: 520
            height: 140
            radius: 50
            px: 56
        }
    }
}
