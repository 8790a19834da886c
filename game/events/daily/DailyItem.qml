import QtQuick
import Vantorel

DailyItem {
    partentTF: icon
    textCount: count
    info: info
    width: 116
    height: 116

    Item {
        anchors.fill: parent
        scale: info.held ? .94 : 1

        UiCard {
            anchors.fill: parent
            radius: 28
        }
        IconRoot {
            id: icon
            anchors {
                fill: parent
                margins: parent.width * .12
                topMargin: parent.width * .08
                bottomMargin: parent.width * .16
            }
        }
        UiTitle {
            id: count
            anchors.bottom: parent.bottom
            width: parent.width
            px: 38
            alignment: Qt.AlignHCenter
        }
    }
    ShowItemInfo { // a tap anywhere on the box tells what the gift is, so there is no info dot
        id: info
        anchors.fill: parent
    }
}
