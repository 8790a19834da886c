import QtQuick
import Vantorel
import "."

CycleGiftPanel {
    id: panel
    mainGroup: all
    maskGroup: wall
    autoChangeMaskAlphaWhenCovered: false // the panel stays in sight behind the tip that tells what a gift is
    tmp_title: ribbon
    clock: clock
    tmp_desc: words
    cardItems: crates
    uiType: UIPanelBase.BASE // popups don't close the panel: the player comes back to it for the next gift
    anchors.fill: parent

    property var ramp: UiPalette.teal // the machine's colour
    property string way // the belt's way from corner to corner: "262 326, 262 722"
    default property alias works: works.data // what lies on the belt, or turns beside it

    TouchItem {
        id: wall
        anchors.fill: parent
        GiftWorkshop {
            anchors.fill: parent
            floorY: page.y + 1886 * page.scale
        }
    }
    Item {
        id: all
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        BelowCounters {
            id: page

            GiftBelt {
                width: parent.width + page.x / page.scale
                height: (panel.height - page.y) / page.scale
                way: panel.way
            }
            Item {
                id: works
                anchors.fill: parent
            }
            GiftMachine {
                x: 36
                y: 176
                ramp: panel.ramp
            }
            Picture {
                x: 66
                y: -4
                width: 120
                height: 120
                source: "1f4a8"
                rotation: 60
                opacity: .8
            }
            Picture {
                x: 110
                y: 248
                width: 92
                height: 92
                source: "23f0"
            }
            UiText {
                x: 218
                y: 232
                width: 230
                height: 124
                px: 60
                weight: Font.Bold
                alignment: Qt.AlignLeft | Qt.AlignVCenter
                shrinks: true
                text: clock.text
                ClockItem { id: clock }
            }
            MaskedPicture {
                x: 580
                y: 230
                width: 260
                height: 200
                radius: 30
                source: "Figures[Alex_0]"
            }
            TapShield {
                id: crates
                anchors.fill: parent
            }
            UiShadow {
                x: 20
                y: 1972
                width: 180
                height: 44
            }
            Picture {
                x: 14
                y: 1810
                width: 190
                height: 190
                source: "1f9f0"
            }
            UiShadow {
                x: 886
                y: 1972
                width: 170
                height: 44
            }
            Picture {
                x: 872
                y: 1800
                width: 200
                height: 200
                source: "1f408"
            }
            UiCard {
                x: 236
                y: 1896
                width: 620
                height: 104
                radius: 40

                UiText {
                    id: words
                    anchors {
                        fill: parent
                        margins: 20
                    }
                    px: 42
                    weight: Font.Bold
                    lines: 1
                    shrinks: true
                    alignment: Qt.AlignCenter
                }
            }
            UiRibbon {
                id: ribbon
                x: 190
                y: 10
                width: 700
                height: 140
                px: 70
                ramp: UiPalette.honey
            }
            UiButton {
                objectName: "close"
                x: 936
                y: 24
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.coral
                icon: "cross"
            }
        }
    }
}
