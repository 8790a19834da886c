import QtQuick
import Vantorel
import "."

BookChest_Item {
    id: card
    title: title
    slider: bar
    btn_Open: open
    boxIcon: chest
    width: 508
    height: 176
    property alias chest: chest

    UiCard {
        anchors.fill: parent
        ramp: card.ready ? UiPalette.green : UiPalette.cream
    }
    Picture {
        visible: card.ready
        x: -50
        y: -60
        width: 280
        height: 280
        source: "glow"
        tint: UiPalette.sunTop
    }
    UiChest {
        id: chest
        x: 14
        y: 8
        width: 150
        height: 150
    }
    UiText {
        id: title
        x: 178
        y: 26
        width: 310
        height: 48
        px: 38
        weight: Font.Bold
        lines: 1
        shrinks: true
    }
    UiBar {
        id: bar
        visible: !card.ready
        x: 178
        y: 90
        width: 306
        height: 50
    }
    UiButton {
        id: open
        objectName: "open"
        visible: card.ready
        x: 178
        y: 76
        width: 306
        height: 80
        radius: 32
        px: 42
    }
}
