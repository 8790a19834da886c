import QtQuick
import Vantorel
import "."

CollectionGift {
    open: open
    box: box
    rays: rays
    width: 220
    height: 260

    Picture {
        id: rays
        x: -80
        y: -96
        width: 380
        height: 380
        visible: false
        source: "rays"
        tint: UiPalette.honey.base
    }
    Picture {
        x: -40
        y: -50
        width: 300
        height: 300
        source: "glow"
        tint: UiPalette.lamp
    }
    UiShadow {
        x: 30
        y: 150
        width: 160
        height: 44
    }
    Picture {
        id: box
        x: 16
        width: 188
        height: 188
        rotation: -5
        source: "1f381"
    }
    UiButton {
        id: open
        objectName: "open"
        x: 20
        y: 176
        width: 180
        height: 70
        radius: 30
        px: 36
    }
}
