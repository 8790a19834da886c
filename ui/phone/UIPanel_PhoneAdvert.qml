import QtQuick
import Vantorel
import "."

UIPanel_PhoneAdvert {
    id: advert
    readonly property bool isOver: watched >= seconds
    cross: cross
    go: go
    bar: bar
    anchors.fill: parent

    UiBackdrop {
        anchors.fill: parent
        color: UiPalette.honey.light
        foot: UiPalette.honey.base
        rays: .5
        glow: 1
    }
    UiText {
        x: 60
        y: 118
        px: 36
        text: advert.isOver ? "Advert" : "Advert · " + Math.ceil(advert.seconds - advert.watched) + " s"
    }
    UiButton {
        id: cross
        objectName: "close"
        x: parent.width - 150
        y: 90
        width: 100
        height: 100
        radius: 50
        ramp: UiPalette.cream
        icon: "cross"
        quick: true
    }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * .22
        width: 900
        spacing: 40
        Picture {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 560
            height: 560
            source: advert.picture
        }
        UiTitle {
            width: parent.width
            px: 92
            alignment: Text.AlignHCenter
            text: advert.heading
        }
        UiText {
            width: parent.width
            px: 46
            alignment: Text.AlignHCenter
            text: advert.text
        }
    }
    UiBar {
        id: bar
        objectName: "bar"
        visible: !advert.isOver
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - 300
        width: 760
    }
    UiButton {
        id: go
        objectName: "yes"
        visible: advert.isOver
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - 350
        width: 520
        height: 140
        text: advert.yes
        quick: true
    }
}
