import QtQuick
import Vantorel
import "."

// The front of the tailor's panels: the title, the cross, and what stands between them.
BelowCounters {
    default property alias inside: inside.data
    property alias title: title
    height: Math.max(2010, free)

    UI_Base {
        enterActionDescription_: "Comes with its wall"
        outActionDescription_: "Goes with its wall"
    }
    Item {
        id: inside
        anchors.fill: parent
    }
    UiRibbon {
        id: title
        x: 150
        width: 740
        height: 128
        px: 70
        ramp: UiPalette.honey
    }
    UiButton {
        objectName: "close"
        x: 936
        y: 8
        width: 112
        height: 112
        radius: 56
        ramp: UiPalette.coral
        icon: "cross"
    }
}
