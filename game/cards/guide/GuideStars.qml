import QtQuick
import Vantorel
import "."

// What the stars on a card mean.
GuidePage {
    GuideStep {
        ramp: UiPalette.green

        SeasonCard {
            x: 62
            y: 66
            width: 200
            height: 268
            rotation: -10
            stars: 1
        }
        SeasonCard {
            x: 176
            y: 56
            width: 200
            height: 268
            rotation: 7
            stars: 1
            number: 4
        }
    }
    GuideStep {
        ramp: UiPalette.blue
        flipped: true

        SeasonCard {
            x: 22
            y: 116
            width: 150
            height: 202
            rotation: -8
            stars: 2
        }
        SeasonCard {
            x: 136
            y: 78
            width: 170
            height: 228
            stars: 3
        }
        SeasonCard {
            x: 240
            y: 34
            width: 174
            height: 234
            rotation: 8
            stars: 4
            number: 6
        }
    }
    GuideStep {
        ramp: UiPalette.honey

        Picture {
            anchors.centerIn: parent
            width: 380
            height: 380
            source: "rays"
            tint: UiPalette.honey.base
        }
        SeasonCard {
            anchors.centerIn: parent
            width: 236
            height: 316
            rotation: -4
            stars: 5
        }
    }
}
