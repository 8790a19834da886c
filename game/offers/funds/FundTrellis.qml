import QtQuick
import Vantorel
import "."

// The golden frame around the leaves that are sold together. It is as tall as ten of them: round rectangles of that
// size are slow to draw, so only its ends are painted.
Item {
    id: trellis

    component Board: Rectangle {
        property real inset
        x: inset
        y: 60
        width: trellis.width - 2 * inset
        height: trellis.height - 120
    }
    Board { color: UiPalette.honey.edge }
    Board { inset: 5; color: UiPalette.honey.light }
    Board { inset: 16; color: UiPalette.honey.lip }
    Board { inset: 20; color: UiPalette.milk }
    TrellisEnd { width: parent.width }
    TrellisEnd {
        y: parent.height - height
        width: parent.width
        foot: true
    }
}
