import QtQuick
import Vantorel
import "."

EaselPicture {
    id: root
    picture: picture
    width: 190
    height: 236

    UiShadow {
        anchors.fill: parent
        radius: 22
        offset: 8
        spread: 16
        strength: .6
    }
    Rectangle {
        visible: root.page
        anchors {
            fill: parent
            margins: -10
        }
        radius: 32
        color: UiPalette.honey.light
        border {
            width: 4
            color: UiPalette.honey.edge
        }
    }
    Rectangle {
        anchors.fill: parent
        radius: 22
        color: UiPalette.cardTop
        border {
            width: 4
            color: UiPalette.bark
        }
    }
    Picture {
        id: picture
        x: 16
        y: 16
        width: 158
        height: 199
        grey: root.isLocked

        Rectangle {
            visible: root.isLocked
            anchors.fill: parent
            color: UiPalette.night
            opacity: .62
        }
        Picture {
            visible: root.isLocked
            anchors.centerIn: parent
            width: 96
            height: 96
            source: "1f512"
        }
    }
    UiDot {
        visible: root.isComplete
        x: 138
        y: 176
        height: 66
        ramp: UiPalette.green
        icon: "tick"
    }
    UiTitle {
        y: 168
        width: parent.width
        px: 44
        alignment: Qt.AlignHCenter
        text: root.page
    }
}
