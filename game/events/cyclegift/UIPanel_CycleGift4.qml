import QtQuick
import Vantorel
import "."

// A lift: three crates are to be seen, the fourth waits below.
CycleGiftPanel {
    gifts: "CycleGift4"
    ramp: UiPalette.steel
    cardPosition: [Qt.point(338, 532), Qt.point(338, 1006), Qt.point(338, 1480), Qt.point(338, 2100)]
    way: "540 326, 540 2300"
}
