import QtQuick
import Vantorel
import "."

DailyItem {
    partentTF: icon
    textCount: count
    width: 150
    height: 150

    IconRoot {
        id: icon
        anchors.fill: parent
    }
    UiTitle {
        id: count
        anchors {
            right: parent.right
            bottom: parent.bottom
        }
    }
}
