import QtQuick
import Vantorel
import "."

// Packs, and where the cards in them go.
GuidePage {
    GuideStep {
        ramp: UiPalette.berry

        GuidePack {
            x: 34
            y: 64
            rotation: -12
            scale: .8
            rarity: 2
        }
        GuidePack {
            x: 172
            y: 64
            rotation: 12
            scale: .8
            rarity: 5
        }
        GuidePack {
            x: 103
            y: 34
            rarity: 4
        }
    }
    GuideStep {
        ramp: UiPalette.blue
        flipped: true

        SeasonCard {
            x: 38
            y: 60
            width: 150
            height: 202
            rotation: -18
            stars: 2
        }
        SeasonCard {
            x: 242
            y: 60
            width: 150
            height: 202
            rotation: 18
            stars: 3
        }
        SeasonCard {
            x: 140
            y: 24
            width: 150
            height: 202
            stars: 4
        }
        GuidePack {
            x: 103
            y: 120
            scale: .8
            rarity: 4
            piece: PackFoil.Pouch
        }
    }
    GuideStep {
        ramp: UiPalette.teal

        GuideSheet {
            anchors.centerIn: parent
            found: 5
        }
        SeasonCard {
            x: 230
            y: 160
            width: 140
            height: 188
            rotation: 10
            stars: 1
            CardNewTag {}
        }
    }
}
