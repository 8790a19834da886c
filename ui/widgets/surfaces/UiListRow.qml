import QtQuick
import Vantorel
import "."

UiListRow {
    id: row
    default property alias place: place.data

    Picture {
        x: 30
        y: 23
        width: 106
        height: 106
        source: row.icon
    }
    UiDot {
        visible: row.badge !== ""
        x: 108
        y: 94
        height: 50
        ramp: row.badgeRamp
        text: row.badge
    }
    Column {
        anchors {
            left: parent.left
            leftMargin: 176
            right: place.left
            rightMargin: 16
            verticalCenter: parent.verticalCenter
            verticalCenterOffset: -4
        }
        UiText {
            width: parent.width
            px: 46
            weight: Font.Bold
            lines: 1
            shrinks: true
            text: row.title
        }
        UiText {
            visible: text !== ""
            width: parent.width
            px: 32
            color: UiPalette.ink2
            lines: 1
            shrinks: true
            text: row.text
        }
    }
    Item {
        id: place
        anchors {
            right: parent.right
            rightMargin: 22
            verticalCenter: parent.verticalCenter
            verticalCenterOffset: -2
        }
        width: childrenRect.width
        height: childrenRect.height
    }
}
