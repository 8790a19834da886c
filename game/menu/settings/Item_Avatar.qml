import QtQuick
import Vantorel
import "."

AvatarItem {
    img_avatar: picture
    frame: ring
    go_select: tick
    width: 136
    height: 136

    PhotoFrame {
        id: ring
        anchors.fill: parent
        radius: 68
        band: 11
    }
    MaskedPicture {
        id: picture
        anchors {
            fill: parent
            margins: 13
        }
        radius: 55
    }
    UiDot {
        id: tick
        x: 90
        y: 84
        height: 52
        ramp: UiPalette.green
        icon: "tick"
    }
}
