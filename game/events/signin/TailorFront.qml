import QtQuick
import Vantorel
import "."

// The tailor's shop front: between its wall and the awning stands what is written inside.
TouchItem {
    default property alias inside: page.data
    anchors.fill: parent

    UiBackdrop {
        anchors.fill: parent
        color: UiPalette.berry.lip
        foot: UiPalette.berry.edge
    }
    TailorPage { id: page }
    UiAwning {
        width: parent.width
        height: plain + 64
        plain: ScreenInsets.notch + 150
        color: UiPalette.berry.base
        stripes: 2 * Math.round(width / 196) + 1
    }
}
