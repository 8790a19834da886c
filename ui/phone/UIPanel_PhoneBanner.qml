import QtQuick
import Vantorel
import "."

UiCard {
    anchors {
        horizontalCenter: parent.horizontalCenter
        bottom: parent.bottom
    }
    width: 940
    height: 150
    radius: 24

    Picture {
        x: 26
        y: 20
        width: 106
        height: 106
        source: "1f950"
    }
    UiText {
        x: 154
        anchors.verticalCenter: parent.verticalCenter
        width: 620
        text: "Barnaby's bakery. Fresh at sunrise!"
    }
    UiText {
        anchors {
            right: parent.right
            rightMargin: 24
            verticalCenter: parent.verticalCenter
        }
        kind: UiText.Small
        text: "Advert"
    }
}
