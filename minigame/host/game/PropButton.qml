import QtQuick
import Vantorel
import "."

PropButton {
    id: root
    picture: picture
    t_name: label
    count: count
    price: price
    t_price: gems
    width: 250
    height: 224
    radius: 60
    ramp: UiPalette.cream

    Picture {
        id: picture
        x: 55
        y: 12
        width: 140
        height: 140
    }
    UiText {
        id: label
        x: 14
        y: 146
        width: 222
        height: 56
        px: 40
        lines: 1
        shrinks: true
        weight: Font.Bold
        alignment: Qt.AlignCenter
    }
    UiDot {
        id: count
        x: 270 - width
        y: -18
        height: 72
        ramp: UiPalette.green
    }
    UiCard {
        id: price
        x: 266 - width
        y: -24
        width: gems.x + gems.width + 22
        height: 72
        radius: 36
        ramp: UiPalette.berry
        visible: false
        Picture {
            x: 12
            y: 8
            width: 50
            height: 50
            source: "1f48e"
        }
        UiText {
            id: gems
            x: 66
            height: 64
            px: 42
            weight: Font.Bold
            alignment: Qt.AlignVCenter
        }
    }
}
