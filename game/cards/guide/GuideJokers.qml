import QtQuick
import Vantorel
import "."

// Jokers, and what they become.
GuidePage {
    GuideStep {
        ramp: UiPalette.berry

        SeasonCard {
            x: 24
            y: 60
            width: 166
            height: 222
            rotation: -7
            name: "Joker_Card"
        }
        SeasonCard {
            x: 240
            y: 108
            width: 166
            height: 222
            rotation: 6
            stars: 4
            number: 5
        }
        UiSign {
            x: 176
            y: 156
            width: 80
            height: 80
            sign: "next"
            outline: 4
        }
    }
    GuideStep {
        ramp: UiPalette.honey
        flipped: true

        SeasonCard {
            x: 24
            y: 60
            width: 166
            height: 222
            rotation: -7
            name: "Joker_GoldenCard"
        }
        SeasonCard {
            x: 240
            y: 108
            width: 166
            height: 222
            rotation: 6
            stars: 5
            number: 1
        }
        UiSign {
            x: 176
            y: 156
            width: 80
            height: 80
            sign: "next"
            outline: 4
        }
    }
    GuideStep {
        ramp: UiPalette.coral

        SeasonCard {
            x: 60
            y: 60
            width: 190
            height: 254
            rotation: -12
            name: "Joker_Card"
        }
        Picture {
            x: 206
            y: 156
            width: 200
            height: 200
            source: "23f0"
        }
    }
}
