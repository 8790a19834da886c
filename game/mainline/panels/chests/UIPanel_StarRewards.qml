import QtQuick
import Vantorel
import "."

// For the stars of served orders.
ChestPanel {
    kind: ChestPanel.Stars
    ramp: UiPalette.berry
    icon: "2b50"
}
