import QtQuick
import Vantorel
import "."

UIPanel_CardTip {
    mainGroup: stand
    maskGroup: mask
    card: card
    letter: letter
    t_Text: words
    btn_ChangeScore: exchange
    img_ShopIcon: stars
    btn_Send: send
    btn_AskFor: ask
    t_HasSendCountToday: sent
    anchors.fill: parent

    UiMask {
        id: mask
        glow: .7
        rays: card.golden && card.side === CardFace.Front ? .6 : 0
        lightY: stand.y + 520
    }
    BelowCounters {
        id: stand
        height: 1700

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        UiCounter {
            id: stars
            anchors.horizontalCenter: parent.horizontalCenter
            icon: "2b50"
            plus: false
        }
        Rectangle { // a missing card is half transparent: this stands for the album's page behind it
            anchors.fill: card
            visible: card.side === CardFace.Missing
            radius: 50
            color: UiPalette.berry.lip
        }
        CardFace {
            id: card
            x: 210
            y: 150
            width: 660
            height: 886
            CardNumber {}
        }
        PostcardBack {
            id: letter
            x: 100
            y: 1090

            UiText {
                id: words
                x: 40
                y: 30
                width: 530
                height: 200
                px: 44
                weight: Font.DemiBold
                alignment: Qt.AlignVCenter
            }
        }
        Row {
            id: actions
            anchors.horizontalCenter: parent.horizontalCenter
            y: 1420
            spacing: 32
            UiButton {
                id: exchange
                objectName: "exchange"
                width: 400
                height: 160
                ramp: UiPalette.honey
                icon: "2b50"
                px: 60
                quick: true // several spare copies can be exchanged as fast as the player taps
            }
            UiButton {
                id: send
                objectName: "send"
                width: 400
                height: 160
            }
            UiButton {
                id: ask
                objectName: "ask"
                width: 400
                height: 160
            }
        }
        UiText {
            id: sent
            anchors.horizontalCenter: parent.horizontalCenter
            y: 1600
            color: UiPalette.lamp
        }
    }
}
