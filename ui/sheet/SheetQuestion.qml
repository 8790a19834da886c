import QtQuick
import Vantorel
import "."

SheetQuestion {
    dialog: dialog
    cook: cook
    question: question
    reason: reason
    keep: keep
    sell: sell
    close: close
    again: again
    implicitWidth: 1080
    implicitHeight: 620

    UiButton {
        id: again
        objectName: "again"
        anchors.centerIn: parent
        width: 480
        height: 132
        radius: 46
        px: 52
        ramp: UiPalette.blue
        text: "Ask me again"
    }
    Item {
        id: dialog
        anchors.fill: parent

        UiFrame {
            x: 60
            y: 96
            width: 960
            height: 520

            SheetGround {
                x: 20
                y: 60
                width: 920
                height: 290

                Picture {
                    id: cook
                    x: 22
                    y: 32
                    width: 250
                    height: 250
                    source: "1f469-1f3fb-200d-1f373"
                }
                UiText {
                    id: question
                    x: 290
                    y: 52
                    width: 600
                    px: 50
                    weight: Font.Bold
                }
                UiText {
                    id: reason
                    x: 290
                    y: 126
                    width: 600
                    color: UiPalette.ink2
                }
            }
            UiPopupButton {
                id: keep
                objectName: "keep"
                x: 76
                y: 356
                width: 390
                ramp: UiPalette.cream
            }
            UiPopupButton {
                id: sell
                objectName: "sell"
                x: 494
                y: 356
                width: 390
                px: 56
                ramp: UiPalette.teal
                icon: "1fa99"
                text: "40"
                whyNot: "One cake, one sale"
            }
        }
        UiRibbon {
            x: 170
            y: 40
            width: 740
            height: 116
            px: 62
            ramp: UiPalette.blue
            text: "Are you sure?"
        }
        UiButton {
            id: close
            objectName: "close"
            x: 930
            y: 62
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
