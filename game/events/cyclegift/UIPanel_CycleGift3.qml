import QtQuick
import Vantorel
import "."

GiftBeltPanel {
    gifts: "CycleGift3"
    ramp: UiPalette.rose
}
