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

        UiPlate {
            anchors.fill: parent
            ramp: UiPalette.berry
        }
        UiPlate {
            id: light
            anchors.fill: parent
        }
        Picture { // stands on the foot of the plate
            id: figure
            x: 20
            y: 38
            width: 210
            height: 210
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
