import QtQuick
import Vantorel
import "."

Item_TopStorage {
    cell: cell
    trans_lock: lock
    t_level: level
    width: 130
    height: 130

    UiCell {
        id: cell
        anchors.fill: parent
    }
    Item {
        id: lock
        anchors.fill: parent
        Picture {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: -12
            width: 72
            height: 72
            source: "1f512"
        }
        UiText {
            id: level
            x: 8
            y: 88
            width: parent.width - 16
            kind: UiText.Small
            weight: Font.Bold
            alignment: Text.AlignHCenter
            lines: 1
            shrinks: true
            least: 18
        }
    }
}
