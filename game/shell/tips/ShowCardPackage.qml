import QtQuick
import Vantorel
import "."

ShowCardPackage {
    id: bubble
    trans_Back: card
    t_CardNum: count
    t_Desc: text
    anchors.fill: parent

    UiCard {
        id: card
        width: 420
        height: 230
        Picture {
            x: 24
            y: 22
            width: 96
            height: 96
            source: "1f3b4"
        }
        UiTitle {
            id: count
            x: 92
            y: 64
        }
        UiText {
            id: text
            x: 158
            y: 26
            width: 240
            height: 96
            kind: UiText.Second
            alignment: Text.AlignVCenter
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 142
            spacing: 8
            Repeater {
                model: bubble.stars
                Picture {
                    width: 52
                    height: 52
                    source: "2b50"
                }
            }
        }
    }
}
