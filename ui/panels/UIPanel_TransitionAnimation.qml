import QtQuick
import Vantorel
import "."

UIPanel_TransitionAnimation {
    transitionAnimation: sheet
    awning: awning
    visible: false
    anchors.fill: parent

    TouchItem { anchors.fill: parent } // the screen that is on its way out can't be touched
    TouchItem {
        id: sheet
        width: parent.width
        height: parent.height + edge.height
        Item {
            id: awning
            anchors.fill: parent
            UiBackdrop {
                width: parent.width
                height: parent.height - edge.height
                color: UiPalette.coral.base
                foot: UiPalette.coral.lip
                pattern: .16
                rays: .3
                lightY: name.y + 60
            }
            Picture {
                anchors.horizontalCenter: parent.horizontalCenter
                y: name.y - 236
                width: 270
                height: 270
                source: "1f408"
            }
            UiTitle {
                id: name
                anchors.horizontalCenter: parent.horizontalCenter
                y: parent.height * .4
                px: 120
                outline: 8
                edge: UiPalette.coral.edge
                text: "Vantorel"
            }
            UiAwning {
                id: edge
                anchors.bottom: parent.bottom
                width: parent.width
            }
        }
    }
}
