import QtQuick
import Vantorel
import "."

// The open album below the counters, with its title, a button for the guide, and the cross. What a panel puts in it
// lies on the pages, which begin at 64, 104.
BelowCounters {
    id: album
    default property alias body: body.data
    property alias title: title
    property alias guide: guide
    readonly property real pageHeight: cover.height - 98

    UI_Base {
        enterActionDescription_: "Popup comes"
        outActionDescription_: "Popup goes"
    }
    TouchItem { anchors.fill: cover }
    AlbumCover {
        id: cover
        x: 16
        y: 66
        height: album.height - 76
    }
    Item {
        id: body
        anchors.fill: parent
    }
    UiRibbon {
        id: title
        x: 180
        width: 720
        height: 132
        px: 68
    }
    UiButton {
        id: guide
        objectName: "guide"
        x: 24
        y: 10
        width: 112
        height: 112
        radius: 56
        ramp: UiPalette.blue
        text: "?"
        px: 66
    }
    UiButton {
        objectName: "close"
        x: 944
        y: 10
        width: 112
        height: 112
        radius: 56
        ramp: UiPalette.coral
        icon: "cross"
    }
}
