import QtQuick
import Vantorel

// A gift that hangs on a line. A tap anywhere on it tells what it is.
DailyItem {
    id: gift
    property var ramp: UiPalette.honey
    partentTF: icon
    textCount: count
    info: info
    width: 168
    height: 232
    transformOrigin: Item.Top

    UiCard {
        y: 24
        width: 168
        height: 206
        radius: 26
        ramp: gift.ramp
        bright: true
    }
    IconRoot {
        id: icon
        x: 14
        y: 54
        width: 140
        height: 140
    }
    UiTitle {
        id: count
        y: 172
        width: 168
        px: 44
        alignment: Qt.AlignHCenter
    }
    ShowItemInfo {
        id: info
        anchors.fill: parent
    }
    Rectangle { // a peg
        x: 71
        y: -8
        width: 26
        height: 66
        radius: 8
        color: UiPalette.bark
        Rectangle {
            x: 3
            y: 2
            width: 20
            height: 58
            radius: 6
            color: UiPalette.sunLow
        }
        Rectangle {
            x: 3
            y: 24
            width: 20
            height: 6
            color: UiPalette.bark
        }
    }
}
