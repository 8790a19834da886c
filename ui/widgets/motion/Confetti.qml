import QtQuick
import Vantorel

// Scraps of paper in many colours.
Burst {
    source: "paper"
    tints: [UiPalette.coral.light, UiPalette.blue.light, UiPalette.green.light, UiPalette.honey.light, UiPalette.berry.light]
    flutters: true
    size: 36
    speed: 1300
    pull: 900
    life: 1.7
}
