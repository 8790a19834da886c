import QtQuick
import Vantorel
import "."

// A lift. Three crates are to be seen, the fourth waits below. A sloth that hangs on the rope moves them.
CycleGiftPanel {
    id: panel
    // How low the sloth hangs: for four crates it sinks, then it rises again.
    readonly property real down: 80 * (4 - Math.abs(belt % 8 - 4))
    gifts: "CycleGift4"
    ramp: UiPalette.steel
    isLift: true
    cardSize: Qt.size(460, 410)
    cardPosition: [Qt.point(32, 532), Qt.point(32, 984), Qt.point(32, 1436), Qt.point(32, 2400)]
    way: "262 326, 262 2600"

    component Rope: Rectangle {
        width: 14
        radius: 4
        color: UiPalette.lamp
        border {
            width: 3
            color: UiPalette.bark
        }
    }

    Rope {
        x: 563
        y: 440
        height: 260
    }
    Rope {
        x: 853
        y: 700
        height: 470 + panel.down - y + 360
    }
    GiftGear {
        x: 560
        y: 560
        width: 300
        height: 300
        teeth: 14
        rotation: 120 * panel.belt
    }
    GiftGear {
        x: 780
        y: 478
        width: 150
        height: 150
        teeth: 7
        rotation: 10 - 240 * panel.belt
        ramp: UiPalette.coral
    }
    Picture {
        x: 700
        y: 760 + panel.down
        width: 320
        height: 320
        source: "1f9a5"
    }
    UiShadow {
        x: 580
        y: 1850
        width: 430
        height: 56
    }
    Picture {
        x: 560
        y: 1590
        width: 300
        height: 300
        source: "1f4e6"
    }
    Picture {
        x: 780
        y: 1650
        width: 230
        height: 230
        source: "1f381"
    }
}
