import QtQuick
import Vantorel
import "."

UIPanel_FixChoose {
    mainGroup: frame
    maskGroup: mask
    t_CardYouWant: frame.ribbon
    joker: joker
    item_ChooseCard: card
    sparks: sparks
    btn_Confirm: yes
    btn_Cancel: no
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.berry
        closable: false

        Item {
            width: parent.width
            height: 640

            Picture {
                anchors.centerIn: parent
                width: 800
                height: 800
                source: "glow"
                tint: UiPalette.honey.light
            }
            CardFace {
                id: joker
                x: 40
                y: 30
                width: 220
                height: 295
                rotation: -14
            }
            Item_ChooseCard {
                id: card
                anchors.centerIn: parent
                width: 438
                height: 588
            }
            Burst {
                id: sparks
                anchors.centerIn: parent
                ring: 200
                speed: 700
            }
        }
        buttons: [
            UiButton {
                id: no
                objectName: "cancel"
                width: 300
                height: 120
                radius: 44
                ramp: UiPalette.cream
            },
            UiButton {
                id: yes
                objectName: "confirm"
                width: 420
                height: 140
                radius: 50
                px: 56
                costs: true
            }
        ]
    }
}
