import QtQuick
import Vantorel
import "."

// How a season ends.
GuidePage {
    property alias clock: plate.clock

    GuideStep {
        ramp: UiPalette.green

        UiFrame {
            x: 36
            y: 120
            width: 358
            height: 240
            radius: 40
        }
        ClockPlate {
            id: plate
            x: 50
            y: 62
            width: 330
            height: 92
        }
        SeasonCard {
            x: 88
            y: 180
            width: 110
            height: 148
            rotation: -8
            stars: 2
            number: 4
        }
        SeasonCard {
            x: 228
            y: 180
            width: 110
            height: 148
            rotation: 8
            stars: 3
            number: 7
        }
    }
    GuideStep {
        ramp: UiPalette.coral
        flipped: true

        SeasonCard {
            x: 40
            y: 60
            width: 140
            height: 188
            rotation: -16
            stars: 2
            number: 8
        }
        GuidePack {
            x: 112
            y: 16
            scale: .64
            rotation: 4
            rarity: 3
        }
        SeasonCard {
            x: 262
            y: 66
            width: 140
            height: 188
            rotation: 17
            name: "Joker_Card"
        }
        Picture {
            x: 110
            y: 186
            width: 210
            height: 210
            source: "1f4ee"
        }
    }
    GuideStep {
        ramp: UiPalette.honey

        Picture {
            x: 20
            y: 180
            width: 170
            height: 170
            source: "1f381"
        }
        GuideSheet {
            x: 130
            y: 18
            rotation: 5
        }
    }
}
