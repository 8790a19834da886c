import QtQuick
import Vantorel
import "."

// The door hanger on its side, as one row between other offers.
UiClickable {
    id: row
    property alias title: title
    property alias words: words
    property alias button: button
    property alias rest: rest
    property alias clock: clock
    property alias tag: tag
    property alias gems: gems
    readonly property bool isWide: width > 900
    height: 210

    DoorHanger { anchors.fill: parent }
    NoAdvertsSign { visible: !gems.visible; x: 186; y: 38; width: 134; height: 134 }
    Item {
        id: gems
        property alias count: count
        x: 186
        y: 38
        width: 134
        height: 134

        Picture { anchors.fill: parent; source: "glow" }
        Picture { x: 17; width: 100; height: 100; source: "1f48e" }
        UiTitle { id: count; y: 84; width: parent.width; px: 42; alignment: Qt.AlignHCenter }
    }
    Picture {
        visible: row.isWide
        x: button.x - 184
        y: 22
        width: 168
        height: 168
        source: "Figures[William_0]"
    }
    UiTitle {
        id: title
        x: 336
        y: 42
        width: row.width - x - (row.isWide ? 460 : 282)
        height: 66
        px: 54
        outline: 5
        edge: UiPalette.berry.edge
        alignment: Qt.AlignVCenter
    }
    UiTitle {
        id: words
        x: 336
        y: 108
        width: row.width - x - (row.isWide ? 460 : 282)
        height: 50
        px: 38
        color: UiPalette.sunTop
        edge: UiPalette.berry.edge
        alignment: Qt.AlignVCenter
    }
    PayButton {
        id: button
        objectName: "buyPass"
        x: row.width - width - 30
        y: 42
        width: 236
        height: 120
        px: 50
    }
    UiTitle {
        id: rest
        x: button.x
        y: button.y
        width: button.width
        height: button.height
        px: 50
        edge: UiPalette.berry.edge
        alignment: Qt.AlignCenter
        text: clock.text
        ClockItem { id: clock }
    }
    UiTag {
        id: tag
        x: row.width - width - 60
        y: -16
    }
}
