import QtQuick
import Vantorel

// Who speaks, and how long ago that was.
Row {
    property real room: 620
    property alias who: who
    property alias age: age
    spacing: 14

    UiText {
        id: who
        readonly property bool isByPlayer: true
        y: (46 - height) / 2 // a long name is smaller
        width: Math.min(implicitWidth, parent.room - parent.spacing - age.implicitWidth)
        px: 38
        weight: Font.Bold
        lines: 1
        shrinks: true
    }
    UiText {
        id: age
        y: 7
        px: 30
        weight: Font.DemiBold
        color: UiPalette.hint
    }
}
