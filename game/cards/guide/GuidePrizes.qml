import QtQuick
import Vantorel
import "."

// What full pages and the full album pay.
GuidePage {
    GuideStep {
        ramp: UiPalette.teal

        GuideSheet {
            x: 36
            y: 18
            rotation: -4
            found: 9
        }
        Picture {
            x: 236
            y: 190
            width: 176
            height: 176
            source: "1f381"
        }
    }
    GuideStep {
        ramp: UiPalette.blue
        flipped: true

        Repeater {
            model: 6
            Picture { // each larger than the one before
                x: 80 + 135 * (index % 3) - width / 2
                y: (index < 3 ? 184 : 362) - height
                width: 84 + 14 * index
                height: width
                source: "1f381"
            }
        }
    }
    GuideStep {
        ramp: UiPalette.berry

        Picture {
            anchors.centerIn: parent
            width: 380
            height: 380
            source: "rays"
            tint: UiPalette.berry.base
        }
        UiChest {
            x: 75
            y: 48
            width: 280
            height: 280
            ramp: UiPalette.berry
            icon: "2b50"
            open: true
        }
        UiDot {
            x: 312
            y: 54
            height: 78
            text: "!"
        }
    }
}
