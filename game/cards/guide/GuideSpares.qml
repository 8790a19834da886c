import QtQuick
import Vantorel
import "."

// Spare cards, their stars, and the shop that takes them.
GuidePage {
    GuideStep {
        ramp: UiPalette.blue

        SeasonCard {
            x: 112
            y: 54
            width: 206
            height: 276
            stars: 3
            spare: 2
            number: 3
            CardNumber {}
        }
        Picture {
            x: 250
            y: 226
            width: 150
            height: 150
            source: "1f446"
        }
    }
    GuideStep {
        ramp: UiPalette.honey
        flipped: true

        SeasonCard {
            x: 26
            y: 110
            width: 150
            height: 202
            rotation: -8
            stars: 3
            number: 3
        }
        UiSign {
            x: 184
            y: 170
            width: 70
            height: 70
            sign: "next"
            outline: 4
        }
        Repeater {
            model: [[262, 60, 84], [318, 150, 96], [252, 220, 110]]
            Picture {
                x: modelData[0]
                y: modelData[1]
                width: modelData[2]
                height: width
                source: "2b50"
            }
        }
    }
    GuideStep {
        ramp: UiPalette.berry

        UiAwning {
            x: 22
            y: 16
            width: 386
            height: 100
            stripes: 7
            color: UiPalette.honey.base
        }
        GuidePack {
            x: 22
            y: 86
            scale: .74
            rotation: -6
            rarity: 5
        }
        SeasonCard {
            x: 214
            y: 126
            width: 172
            height: 232
            rotation: 7
            name: "Joker_Card"
        }
    }
}
