import QtQuick
import Vantorel
import "."

// Cells with a line over them. Without a text there is no line, without cells no shelf.
Column {
    property alias line: line
    property alias cells: grid
    anchors.horizontalCenter: parent.horizontalCenter
    spacing: 14

    UiText {
        id: line
        visible: text !== ""
        width: parent.width
        alignment: Text.AlignHCenter
        color: UiPalette.ink2
        weight: Font.DemiBold
    }
    UiTray {
        visible: grid.children.length > 0
        width: parent.width
        height: grid.height + 48
        radius: 34
        Grid {
            id: grid
            anchors.centerIn: parent
            columns: Math.min(4, children.length)
            columnSpacing: 50
            rowSpacing: 30
        }
    }
}
