import QtQuick
import Vantorel
import "."

// A large picture of the town: it fills the screen. The first one, Mill Lane at dusk, has neighbours who live in it. What
// is put into it stands on the usual canvas, over the picture.
Picture {
    id: town
    default property alias things: near.data
    property alias owl: owl
    readonly property var neighbours: [owl, cat]
    anchors.centerIn: parent // the houses stand in its middle: a wide window sees them too
    width: Math.max(parent.width, parent.height / 2)
    height: 2 * width
    source: "chapter00_Skin"

    component Neighbour: Picture { height: width; transformOrigin: Item.Bottom }
    component Canvas: Item {
        width: 1080
        height: 2160
        scale: town.width / width
        transformOrigin: Item.TopLeft
    }

    Canvas {
        visible: town.source === "chapter00_Skin"
        Neighbour { id: owl; x: 480; y: 542; width: 120; source: "1f989"; tint: UiPalette.locked }
        Neighbour { id: cat; x: 452; y: 1204; width: 170; source: "1f408"; tint: UiPalette.lamp }
    }
    Canvas { id: near }
}
