import QtQuick
import Vantorel
import "."

// What all of Mr William's offers have in common: below the bar at the top hangs their name, and he says how long the
// kitchen stays open.
BelowCounters {
    property alias ribbon: ribbon
    property alias clock: plate.clock
    property alias ledge: onLedge

    UI_Base {
        enterActionDescription_: "Comes with its wall"
        outActionDescription_: "Goes with its wall"
    }
    UiRibbon {
        id: ribbon
        x: 130
        width: 740
        height: 134
        px: 76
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
    Picture {
        id: onLedge
        x: 145 - width / 2
        y: 478 - height
        width: 300
        height: 300
        source: "Figures[William_0]"
    }
    TeaLedge {
        x: 14
        y: 446

        ClockPlate {
            id: plate
            x: 22
            y: 16
            width: 218
        }
    }
}
