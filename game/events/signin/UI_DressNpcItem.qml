import QtQuick
import Vantorel
import "."

UI_DressNpcItem {
    trans_HeadIcon: head
    img_HeadIcon: figure
    go_SelectOutLine: light
    t_Name: name
    width: 295
    height: 330

    Item {
        id: head
        x: 22
        y: 10
        width: 250
        height: 250
        scale: .85

        UiShadow {
            anchors.fill: parent
            radius: 125
        }
        Rectangle {
            anchors.fill: parent
            radius: 125
            color: UiPalette.berry.edge
        }
        Rectangle {
            id: light
            anchors.fill: parent
            radius: 125
            color: UiPalette.honey.base
            border {
                width: 4
                color: UiPalette.honey.edge
            }
        }
        Rectangle {
            x: 14
            y: 14
            width: 222
            height: 222
            radius: 111
            color: UiPalette.rose.light
        }
        Picture {
            id: figure
            x: 31
            y: 26
            width: 188
            height: 188
        }
    }
    UiTitle {
        id: name
        x: 10
        y: 264
        width: parent.width - 20
        height: 60
        px: 44
        alignment: Qt.AlignCenter
        edge: UiPalette.berry.edge
        shrinks: true
    }
}
