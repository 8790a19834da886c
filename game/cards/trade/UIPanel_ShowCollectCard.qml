import QtQuick
import Vantorel
import "."

UIPanel_ShowCollectCard {
    mainGroup: page
    maskGroup: mask
    text_title: title
    text_continue: goOn
    face: card
    btn_ShowInfo: info
    anchors.fill: parent

    UiMask {
        id: mask
        rays: .75
        glow: .9
        lightY: height / 2 - 40
    }
    Item {
        id: page
        anchors.centerIn: parent
        width: 1080
        height: 1500

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        UiTitle {
            id: title
            width: parent.width
            px: 100
            outline: 8
            alignment: Qt.AlignHCenter
        }
        UiClickable {
            id: info
            objectName: "card"
            x: 260
            y: 270
            width: 560
            height: 752

            CardFace {
                id: card
                anchors.fill: parent
                CardNumber {}
            }
        }
        UiTitle {
            id: goOn
            y: 1220
            width: parent.width
            px: 54
            alignment: Qt.AlignHCenter
            color: UiPalette.lamp
        }
    }
}
