import QtQuick
import Vantorel
import "."

Page_Soon {
    id: soon
    property alias who: person.source
    property var wares: []
    property color cloth: UiPalette.awning
    speech: speech

    TownSquare {
        Item { // the stall
            x: 200
            y: 800
            width: 680
            height: 640

            StallWood {}
            Picture {
                id: person
                x: 205
                y: 160
                width: 270
                height: 270
                ObjBreathAnim { m_type: ObjBreathAnim.UpDown }
            }
            StallWood { counter: true }
            Repeater {
                model: soon.wares
                Picture {
                    x: [10, 128, 452, 566][index]
                    y: 300
                    width: 118
                    height: 118
                    source: modelData
                }
            }
            UiAwning {
                x: -30
                width: 740
                height: 176
                stripes: 9
                color: soon.cloth
            }
            UiCard {
                x: -34
                y: -14
                width: 748
                height: 34
                radius: 17
            }
        }
        UiCard {
            x: 130
            y: 1510
            width: 820
            height: 210
            radius: 40
        }
        Rectangle { // who speaks stands above
            x: 516
            y: 1488
            width: 48
            height: 48
            rotation: 45
            color: UiPalette.cardTop
            border {
                width: 5
                color: UiPalette.bark
            }
        }
        Rectangle {
            x: 500
            y: 1515
            width: 80
            height: 34
            color: UiPalette.cardTop
        }
        UiText {
            id: speech
            x: 180
            y: 1512
            width: 720
            height: 200
            px: 46
            weight: Font.DemiBold
            alignment: Qt.AlignCenter
        }
    }
}
