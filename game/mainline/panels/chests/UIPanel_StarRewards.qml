import QtQuick
import Vantorel
import "."

// The chest for stars, which the player gets for orders.
ChestPanel {
    kind: ChestPanel.Stars
    ramp: UiPalette.berry
    icon: "2b50"
}
