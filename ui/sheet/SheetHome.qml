import QtQuick
import Vantorel
import "."

SheetHome {
    implicitWidth: 982
    implicitHeight: 1278
    title: title
    place: place
    play: play
    leave: leave

    component Person: Item {
        property alias who: picture.source
        width: 230
        height: 230
        UiShadow {
            anchors {
                horizontalCenter: parent.horizontalCenter
                bottom: parent.bottom
                bottomMargin: -20
            }
            width: 230
            height: 60
        }
        Picture {
            id: picture
            anchors.fill: parent
        }
    }

    Flickable {
        anchors {
            fill: parent
            bottomMargin: 162 // the tab bar lies there
        }
        contentHeight: 1060
        interactive: contentHeight > height

        SheetGround {
            width: parent.width
            height: 1060

            UiRibbon {
                id: title
                x: 141
                y: 16
                width: 700
                height: 130
                px: 72
                ramp: UiPalette.honey
                text: "Home"
            }
            UiGoldFrame {
                x: 321
                y: 156
                width: 340
                height: 340
            }
            Picture {
                id: place
                x: 341
                y: 166
                width: 300
                height: 300
                source: "1f3e1"
            }
            Person { x: 90; y: 250; who: "1f469-1f3fb-200d-1f373" }
            Person { x: 662; y: 250; who: "1f468-1f3fc-200d-1f33e" }

            UiCard {
                x: 141
                y: 530
                width: 700
                height: 126
                Picture { x: 16; y: 14; width: 94; height: 94; source: "1f9e9" }
                UiText {
                    x: 128
                    y: 12
                    width: 450
                    weight: Font.Bold
                    lines: 1
                    shrinks: true
                    text: "Chapter 3 · Market Square"
                }
                UiBar { x: 128; y: 64; width: 450; height: 44; value: .62; text: "5 / 8" }
                Picture { x: 590; y: 12; width: 94; height: 94; source: "1f381" }
            }
            UiButton {
                id: play
                objectName: "play"
                x: 181
                y: 690
                width: 620
                height: 208
                radius: 76
                px: 88
                ramp: UiPalette.honey
                text: "Play"
                sub: "Level 12"
                pulse: true
            }
            UiButton {
                id: leave
                objectName: "leave"
                x: 331
                y: 930
                width: 320
                height: 112
                ramp: UiPalette.cream
                icon: "back"
                text: "Leave"
            }
        }
    }
}
