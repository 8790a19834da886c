import QtQuick
import Vantorel
import "."

// The belt winds up through the workshop. Six crates are to be seen, the seventh waits outside.
CycleGiftPanel {
    id: panel
    cardPosition: [Qt.point(60, 532), Qt.point(618, 532), Qt.point(618, 1006), Qt.point(60, 1006), Qt.point(60, 1480), Qt.point(618, 1480), Qt.point(1176, 1480)]
    way: "262 326, 262 722, 818 722, 818 1196, 262 1196, 262 1670, 2000 1670"

    component Arrows: Item { // show where the belt goes: to the left, unless they are turned
        width: 84
        height: 106
        clip: true
        Repeater {
            model: 3
            GiftBeltArrow { x: index * 42 - panel.belt * 126 % 42 }
        }
    }
    Arrows { x: 498; y: 669 }
    Arrows { x: 776; y: 907; rotation: 90 }
    Arrows { x: 498; y: 1143; rotation: 180 }
    Arrows { x: 220; y: 1381; rotation: 90 }
    Arrows { x: 498; y: 1617 }
    GiftGear { x: 934; y: 866; rotation: 8 + 90 * panel.belt }
    GiftGear { x: -44; y: 1338; rotation: 20 - 90 * panel.belt; ramp: UiPalette.coral }
    GiftGear { x: 446; y: 902; width: 124; height: 124; teeth: 8; rotation: 4 - 135 * panel.belt; ramp: UiPalette.blue }
    GiftGear { x: 516; y: 1374; width: 124; height: 124; teeth: 8; rotation: 12 + 135 * panel.belt; ramp: UiPalette.berry }
}
