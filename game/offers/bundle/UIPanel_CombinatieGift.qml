import QtQuick
import Vantorel
import "."

UIPanel_CombinatieGift {
    mainGroup: all
    maskGroup: room
    autoChangeMaskAlphaWhenCovered: false // the room stays in sight behind the store's questions
    t_title: page.ribbon
    t_time: page.clock
    trans_gift1: small
    trans_gift2: middle
    trans_gift3: large
    t_all: words
    btn_buyAll: buyAll
    t_costParts: oldPrice
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    TouchItem {
        id: room
        anchors.fill: parent
        TeaRoom {
            anchors.fill: parent
            lightY: page.y + 600 * page.scale
            table: page.y + 1424 * page.scale
        }
    }
    Item {
        id: all
        anchors.fill: parent

        TeaPage {
            id: page

            TeaLedge {
                x: 838
                y: 476
                width: 226
                height: 50
            }
            Picture {
                x: 842
                y: 304
                width: 196
                height: 196
                source: "1fad6"
            }
            Picture {
                x: 920
                y: 226
                width: 92
                height: 92
                rotation: 90
                opacity: .7
                source: "1f4a8"
            }
            Item {
                id: stand
                width: 1080
                height: 1520
                transformOrigin: Item.Top

                UI_Base {
                    enterActionDescription_: "Comes down on a ring"
                    outActionDescription_: "Is lifted away"
                }
                TeaStand {
                    x: 370
                    y: 140
                    height: 1360
                }
                Column {
                    anchors {
                        bottom: parent.bottom
                        bottomMargin: 104
                    }
                    width: parent.width
                    spacing: 38

                    TeaDish {
                        id: small
                        anchors.horizontalCenter: parent.horizontalCenter
                        width: 560
                    }
                    TeaDish {
                        id: middle
                        anchors.horizontalCenter: parent.horizontalCenter
                        width: 760
                        ramp: UiPalette.blue
                    }
                    TeaDish {
                        id: large
                        anchors.horizontalCenter: parent.horizontalCenter
                        width: 980
                        ramp: UiPalette.berry
                    }
                }
            }
            UiFrame {
                x: 40
                y: 1590
                width: 1000
                height: 390

                UiText {
                    id: words
                    x: 40
                    y: 28
                    width: 920
                    height: 104
                    px: 44
                    weight: Font.Bold
                    alignment: Qt.AlignCenter
                }
                Row {
                    x: 50
                    y: oldPrice.text ? 150 : 190
                    spacing: 4
                    Picture { width: 96; height: 96; source: "1f370" }
                    Picture { width: 96; height: 96; source: "1f9c1" }
                    Picture { width: 96; height: 96; source: "1f950" }
                }
                UiText {
                    id: oldPrice
                    x: 50
                    y: 256
                    width: 296
                    height: 64
                    px: 48
                    weight: Font.Bold
                    color: UiPalette.ink2
                    alignment: Qt.AlignCenter
                }
                Rectangle {
                    visible: oldPrice.text
                    anchors.centerIn: oldPrice
                    width: Math.min(oldPrice.implicitWidth, 240) + 30
                    height: 8
                    radius: 4
                    rotation: -7
                    color: UiPalette.coral.base
                }
                PayButton {
                    id: buyAll
                    objectName: "buyAll"
                    x: 390
                    y: 140
                    width: 560
                    height: 186
                    radius: 76
                    px: 88
                    pulse: true
                }
            }
        }
    }
}
