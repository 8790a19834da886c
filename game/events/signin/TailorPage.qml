import QtQuick
import Vantorel

// The room below the counters, 1080 wide and at least 2010 high: as large as the window allows.
Item {
    readonly property real free: parent.height - y - ScreenInsets.foot
    x: (parent.width - width) / 2
    y: ScreenInsets.notch + 150
    width: 1080
    height: Math.max(2010, free)
    scale: Math.min(1, free / height)
    transformOrigin: Item.Top
}
