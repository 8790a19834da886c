import QtQuick
import Vantorel
import "."

UIPanel_Merge {
    id: root
    mainGroup: page
    mergeController: board
    btn_Close: home
    smoothTweenScroll: orders
    completeAllTaskRoot: done
    btn_OpenTask: next
    t_CompleteAllTask: doneText
    showItem: itemPicture
    showTip_ItemName: itemName
    showTip_ItemDescribe: itemLine
    btn_ItemTips: info
    btn_Sell: sell
    btn_RevokeSell: revoke
    btn_Unlock: unlock
    btn_Needle: needle
    btn_Speed: use
    btn_ClearCDbyGem: hurry
    btn_OpenBox: openBox
    swallowLayout: wishes
    grid_Store: store
    btn_spawn: bag
    bagItem: bagItem
    spawnTipAnim: hand
    needCycle: true
    anchors.fill: parent

    component Action: UiButton {
        width: 200
        height: 118
        px: 42
    }

    Item {
        id: page
        anchors.fill: parent

        TouchItem { anchors.fill: parent }
        UiBackdrop {
            width: parent.width
            height: table.y + 660
            color: UiPalette.glade
            foot: UiPalette.sky
        }
        UiAwning {
            width: parent.width
            height: 190 + ScreenInsets.notch
        }
        Rectangle {
            anchors {
                fill: parent
                topMargin: table.y + 650
            }
            gradient: Gradient {
                GradientStop { position: 0; color: UiPalette.wood }
                GradientStop { position: 1; color: Qt.lighter(UiPalette.bark, 1.25) }
            }
        }

        Item {
            id: table
            anchors {
                horizontalCenter: parent.horizontalCenter
                bottom: parent.bottom
                bottomMargin: ScreenInsets.banner
            }
            width: 1080
            height: 2160

            Flickable {
                id: strip
                x: -table.x
                y: 204
                width: page.width
                height: 470
                contentWidth: orders.width
                flickableDirection: Flickable.HorizontalFlick
                SmoothTweenScrollRectExtend {
                    id: orders
                    viewWidth: strip.width
                    spacing: 16
                    leftPadding: 20
                    rightPadding: 20
                    height: strip.height
                }
            }
            UiCard {
                id: done
                x: 120
                y: 330
                width: 840
                height: 310
                ramp: UiPalette.green
                UiText {
                    id: doneText
                    x: 40
                    y: 28
                    width: parent.width - 80
                    height: 120
                    alignment: Qt.AlignCenter
                    px: 46
                    weight: Font.Bold
                }
                UiButton {
                    id: next
                    objectName: "next"
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 156
                    width: 480
                    height: 128
                    ramp: UiPalette.honey
                    px: 54
                    pulse: true
                }
            }

            Rectangle {
                anchors {
                    fill: board
                    margins: -12
                }
                radius: 34
                color: UiPalette.board
                border {
                    width: 6
                    color: UiPalette.bark
                }
            }

            UiCard {
                x: 14
                y: 1908
                width: actions.x - x - 14
                height: 118
                IconRoot {
                    id: itemPicture
                    x: 16
                    y: 9
                    width: 96
                    height: 96
                }
                UiText {
                    id: itemName
                    x: itemLine.x
                    y: 4
                    width: itemLine.width
                    px: 40
                    weight: Font.Bold
                    lines: 1
                    shrinks: true
                }
                UiText {
                    id: itemLine
                    x: itemName.visible ? 126 : 30
                    y: itemName.visible ? 50 : 18
                    width: parent.width - x - 20 - wishes.width
                    height: itemName.visible ? 60 : 82
                    alignment: (itemName.visible ? Qt.AlignLeft : Qt.AlignHCenter) | Qt.AlignVCenter
                    kind: UiText.Second
                    px: itemName.visible ? 26 : 36
                }
                Row {
                    id: wishes
                    x: parent.width - width - 30
                    y: 8
                    spacing: 40
                    transformOrigin: Item.TopRight
                    scale: .68
                }
            }
            Row {
                id: actions
                x: 1066 - width
                y: 1908
                spacing: 12
                Action {
                    id: info
                    objectName: "info"
                    width: 118
                    ramp: UiPalette.blue
                    text: "i"
                    px: 64
                }
                Action {
                    id: openBox
                    objectName: "openBox"
                    ramp: UiPalette.honey
                }
                Action {
                    id: hurry
                    objectName: "hurry"
                    ramp: UiPalette.berry
                    icon: "1f48e"
                }
                Action {
                    id: unlock
                    objectName: "unlock"
                    ramp: UiPalette.berry
                    icon: "1f48e"
                }
                Action {
                    id: needle
                    ramp: UiPalette.honey
                }
                Action {
                    id: use
                    ramp: UiPalette.green
                }
                Action {
                    id: sell
                    objectName: "sell"
                    ramp: UiPalette.teal
                    icon: "1fa99"
                }
                Action {
                    id: revoke
                    objectName: "revoke"
                    ramp: UiPalette.cream
                    icon: "1fa99"
                }
            }

            UiButton {
                id: home
                objectName: "home"
                x: 14
                y: 2036
                width: 116
                height: 112
                ramp: UiPalette.cream
                icon: "1f3e1"
                iconPx: 82
            }
            Rectangle {
                id: shelf
                objectName: "storage"
                x: 140
                y: 2036
                width: 790
                height: 112
                radius: 34
                color: UiPalette.bark
                Rectangle {
                    anchors {
                        fill: parent
                        margins: 3
                        topMargin: 7
                    }
                    radius: 30
                    color: UiPalette.groove
                }
                Flickable {
                    anchors {
                        fill: parent
                        margins: 8
                    }
                    clip: true
                    contentWidth: store.width + store.wide - 96
                    flickableDirection: Flickable.HorizontalFlick
                    Row {
                        id: store
                        readonly property real wide: Math.max(120, 774 / Math.max(1, root.storePlaces) - 9)
                        x: wide / 2 - 48
                        spacing: wide - 87
                        Repeater {
                            model: root.storePlaces
                            StoreItem {
                                width: 96
                                height: 96
                                Rectangle {
                                    anchors {
                                        fill: parent
                                        leftMargin: 48 - store.wide / 2
                                        rightMargin: 48 - store.wide / 2
                                    }
                                    radius: 24
                                    color: UiPalette.bark
                                    Rectangle {
                                        anchors {
                                            fill: parent
                                            topMargin: 5
                                        }
                                        radius: 22
                                        color: UiPalette.wood
                                    }
                                }
                            }
                        }
                    }
                }
            }
            UiButton {
                id: bag
                objectName: "bag"
                x: 940
                y: 2036
                width: 126
                height: 112
                ramp: UiPalette.cream
                icon: "1f392"
                iconPx: 88
                UiTray {
                    objectName: "waiting"
                    x: -16
                    y: 38
                    width: 80
                    height: 80
                    radius: 24
                    IconRoot {
                        id: bagItem
                        anchors {
                            fill: parent
                            margins: 8
                        }
                    }
                    UiDot {
                        x: 104
                        y: -50
                        height: 50
                        text: "!"
                    }
                }
            }

            Picture {
                id: hand
                visible: false
                x: 946
                y: 1926
                z: 1
                width: 110
                height: 110
                rotation: 180
                source: "1f446"
                LightingAnimation {}
            }
            MergeController {
                id: board
                x: (1080 - width) / 2
                y: 686
                storeTrans: shelf
                rewardBoxTrans: bag
            }
        }
    }
}
