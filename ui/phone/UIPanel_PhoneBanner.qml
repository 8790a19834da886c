import QtQuick
import Vantorel
import "."

// The phone's banner with an advert. At the foot of the screen it is as high as the game was told; where the game has a
// strip for it, it fills that.
Item {
    readonly property bool isAtFoot: parent.height > 1000
    anchors {
        left: parent.left
        right: parent.right
        bottom: parent.bottom
    }
    height: isAtFoot ? ScreenInsets.banner : parent.height

    TouchItem { anchors.fill: parent }
    UiCard {
        anchors.centerIn: parent
        width: scale ? parent.width / scale : 0
        height: 128
        scale: parent.height / height
        radius: 24

        Picture {
            x: 26
            y: 12
            width: 100
            height: 100
            source: "1f950"
        }
        UiText {
            anchors.verticalCenter: parent.verticalCenter
            x: 144
            width: parent.width - 290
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
}
