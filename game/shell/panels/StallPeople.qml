import QtQuick
import Vantorel
import "."

// Who sells at the market stall.
Item {
    readonly property var all: [baker, farmer, painter]
    property alias baker: baker

    component Person: Picture {
        width: 230
        height: 230
        transformOrigin: Item.Bottom
    }
    Person { id: baker; x: 62; y: 182; source: "1f469-1f3fb-200d-1f373" }
    Person { id: farmer; x: 390; y: 182; source: "1f468-1f3fd-200d-1f33e" }
    Person { id: painter; x: 222; y: 172; source: "1f469-1f3fe-200d-1f3a8" }
}
