import QtQuick
import Vantorel
import "."

ShowCardPackage {
    id: bubble
    trans_Back: card
    icon: pack
    t_CardNum: count
    t_Desc: text
    anchors.fill: parent

    UiCard {
        id: card
        width: 520
        height: 214

        IconRoot {
            id: pack
            x: 20
            y: 18
            width: 166
            height: 166
        }
        Rectangle { // the back of a card
            x: 206
            y: 26
            width: 74
            height: 98
            radius: 14
            rotation: -6
            color: UiPalette.berry.base
            border { width: 7; color: UiPalette.lamp }
            UiShadow { anchors.fill: parent; z: -1; radius: 14; offset: 4; spread: 8 }
        }
        UiTitle {
            id: count
            x: 206
            y: 26
            width: 74
            height: 98
            px: 62
            alignment: Qt.AlignCenter
        }
        UiText {
            id: text
            x: 298
            y: 26
            width: 200
            height: 98
            kind: UiText.Second
            alignment: Qt.AlignVCenter
        }
        Row {
            x: 206
            y: 136
            spacing: 6
            Repeater {
                model: bubble.stars
                Picture {
                    width: 50
                    height: 50
                    source: "2b50"
                }
            }
        }
    }
}
