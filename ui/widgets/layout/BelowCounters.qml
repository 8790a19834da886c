import QtQuick
import Vantorel

// A page below the bar at the top, as large as the window allows. Its children always have 1080 x 2010 units, unless it
// is given another height.
Item {
    property real above: 176 // the bar, and on a board the switch for double energy below it; 0: no bar
    readonly property real free: parent.height - ScreenInsets.notch - above - ScreenInsets.foot
    x: (parent.width - width) / 2
    y: ScreenInsets.notch + above + Math.max(0, free - height) / 2
    width: 1080
    height: 2010
    readonly property real fit: Math.min(1, free / height)
    scale: fit
    transformOrigin: Item.Top
}
