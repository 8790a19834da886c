import QtQuick
import Vantorel
import "."

Item_Show {
    itemRoot: icon
    text_Count: count
    btn_info: info
    width: 150
    height: 150

    IconRoot {
        id: icon
        anchors.fill: parent
        anchors.margins: 15
    }
    UiTitle {
        id: count
        anchors {
            horizontalCenter: parent.horizontalCenter
            bottom: parent.bottom
        }
    }
    ShowItemInfo { id: info }
}
