import QtQuick
import Vantorel
import "."

// The chest for finished levels.
ChestPanel {
    kind: ChestPanel.Levels
    ramp: UiPalette.coral
    icon: "1f3e1"
}
