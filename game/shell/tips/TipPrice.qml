import QtQuick
import Vantorel
import "."

// What an item of a chain costs in the shop; it lies over the foot of its cell.
UiButton {
    x: 5
    y: 105
    z: 1
    width: 140
    height: 76
    radius: 28
    px: 38
    ramp: UiPalette.berry
    costs: true
    icon: "1f48e"
}
