import QtQuick
import Vantorel
import "."

UIPanel_RotateMerge {
    id: root
    mainGroup: page
    mergeController: board
    btn_Close: leaves
    trans_MoveItem: belt
    andrew: andrew
    max: max
    counters: counters
    clock: clock
    clockItem: time
    prize: prize
    t_prize: prizeCount
    trans_Order: dish
    trans_chainTips: steps
    t_thanks: thanks
    confetti: confetti
    go_ItemCount: basket
    btn_addItemCount: more
    t_oven: inOven
    t_toCome: toCome
    t_missed: missed
    t_leftItemCount: left
    t_leftItemCount2: few
    go_startPop: menu
    trans_OrderList: dishes
    trans_RewardList: prizes
    t_rule: rule
    t_forAll: forAll
    btn_start: begin
    btn_leave: quit
    isUndisturbed: true
    anchors.fill: parent

    Item {
        id: page
        // The height that a tall phone has to spare. Negative: a notch or a banner takes more than there is.
        readonly property real spare: height - ScreenInsets.notch - ScreenInsets.foot - 2160
        readonly property real table: head.y + head.height
        anchors.fill: parent

        RotateMergeBelt {
            id: belt
            objectName: "belt"
            anchors.fill: parent
            table: page.table
            oven: oven.y + 90
            mouth: max.y + 140
        }

        Item {
            id: middle
            anchors.horizontalCenter: parent.horizontalCenter
            width: 1080
            height: page.height
            readonly property real end: page.table + 1256 // the board's lower edge
            readonly property real below: height - ScreenInsets.foot - end

            KitchenOven {
                id: oven
                x: -14
                y: Math.max(middle.height - ScreenInsets.foot - 360, middle.end + 10)
                width: 210
                height: middle.height - y + 40
            }
            Picture {
                id: max
                x: 836
                y: Math.max(middle.height - ScreenInsets.foot - 310, middle.end)
                width: 330
                height: 330
                transformOrigin: Item.Bottom
            }

            Item { // how many goods are left in the oven
                id: rest
                readonly property bool isShort: middle.below < 330
                x: 214
                y: middle.end + (middle.below - height - (isShort ? 0 : 84)) / 2
                width: 640
                height: 206
                UiCard {
                    id: basket
                    anchors.fill: parent
                    radius: 44
                    Picture {
                        x: 30
                        y: 16
                        width: 160
                        height: 160
                        source: "1f9fa"
                    }
                    UiText {
                        id: inOven
                        x: 206
                        y: 28
                        width: 236
                        height: 66
                        px: 44
                        lines: 1
                        shrinks: true
                        weight: Font.Bold
                        alignment: Qt.AlignLeft | Qt.AlignBottom
                    }
                    UiText {
                        id: toCome
                        x: 206
                        y: 98
                        width: 236
                        height: 60
                        px: 38
                        lines: 1
                        shrinks: true
                        color: UiPalette.ink2
                    }
                    UiTitle {
                        id: left
                        x: 446
                        y: 20
                        width: 180
                        height: 160
                        px: few.text.length > 2 ? 98 : 124
                        outline: 7
                        alignment: Qt.AlignCenter
                        edge: UiPalette.honey.edge
                        color: UiPalette.sunTop
                    }
                }
                UiButton {
                    id: more
                    objectName: "moreGoods"
                    anchors.fill: parent
                    radius: 44
                    costs: true
                    Picture {
                        x: 30
                        y: 16
                        width: 160
                        height: 160
                        source: "1f9fa"
                    }
                    UiTitle {
                        id: few
                        x: 206
                        y: 20
                        width: 210
                        height: 150
                        px: 124
                        outline: 7
                        alignment: Qt.AlignCenter
                        edge: UiPalette.green.edge
                    }
                    UiSign {
                        x: 462
                        y: 40
                        width: 110
                        height: 110
                        sign: "plus"
                        edge: UiPalette.green.edge
                        outline: 7
                    }
                }
            }
            UiText {
                id: missed
                visible: !rest.isShort
                x: 214
                y: rest.y + 244
                width: 640
                px: 38
                lines: 1
                shrinks: true
                weight: Font.DemiBold
                alignment: Qt.AlignHCenter
                color: UiPalette.lamp
            }

            Item {
                id: head
                y: ScreenInsets.notch + Math.max(0, page.spare) * .3
                width: 1080
                height: 452

                Item {
                    width: 320
                    height: 446
                    clip: true // Andrew stands behind the table
                    Item {
                        x: -30
                        y: 116
                        Picture {
                            id: andrew
                            width: 350
                            height: 350
                        }
                    }
                }
                Item {
                    x: 296
                    y: 146
                    width: 760
                    height: 292
                    Rectangle { // the tip of Andrew's bubble
                        x: -18
                        y: 130
                        width: 48
                        height: 48
                        rotation: 45
                        color: UiPalette.bark
                    }
                    UiCard {
                        anchors.fill: parent
                        radius: 44
                    }
                    Rectangle {
                        x: -9
                        y: 132
                        width: 42
                        height: 42
                        rotation: 45
                        color: UiPalette.cellFoot
                    }
                    Item {
                        visible: root.served < root.orders
                        anchors.fill: parent
                        Picture {
                            x: 10
                            y: -30
                            width: 300
                            height: 300
                            source: "rays"
                            tint: UiPalette.sunFoot
                            opacity: .9
                        }
                        Picture {
                            x: 20
                            y: -20
                            width: 280
                            height: 280
                            source: "glow"
                            tint: UiPalette.honey.light
                        }
                        Picture {
                            id: dish
                            x: 56
                            y: 8
                            width: 208
                            height: 208
                        }
                        OrderTicks {
                            x: 160 - width / 2
                            y: 222
                            scale: Math.min(1, 300 / width)
                            orders: root.orders
                            served: root.served
                        }
                        UiTray {
                            x: 322
                            y: 30
                            width: 410
                            height: 222
                            radius: 34
                            Grid {
                                id: steps
                                x: 13
                                y: 9
                                width: 384
                                height: 204
                            }
                        }
                    }
                    UiText {
                        id: thanks
                        visible: root.served === root.orders
                        x: 40
                        y: 20
                        width: 680
                        height: 240
                        px: 64
                        weight: Font.Bold
                        alignment: Qt.AlignCenter
                    }
                }
                Item {
                    id: counters
                    width: parent.width
                    Item {
                        id: clock
                        x: 372
                        y: 20
                        width: 336
                        height: 106
                        Rectangle {
                            anchors.fill: parent
                            radius: 53
                            color: UiPalette.coral.edge
                        }
                        Rectangle {
                            x: 4
                            y: 4
                            width: 328
                            height: 93
                            radius: 46
                            gradient: Gradient {
                                GradientStop { position: 0; color: UiPalette.coral.light }
                                GradientStop { position: .6; color: UiPalette.coral.base }
                            }
                        }
                        Picture {
                            x: 6
                            y: -18
                            width: 124
                            height: 124
                            source: "23f0"
                        }
                        UiTitle {
                            id: time
                            x: 126
                            width: 196
                            height: 100
                            px: 66
                            outline: 5
                            alignment: Qt.AlignCenter
                            edge: UiPalette.coral.edge
                        }
                    }
                    UiTray { // the prize for all dishes
                        x: 724
                        y: 26
                        width: 204
                        height: 92
                        radius: 46
                        IconRoot {
                            id: prize
                            x: 8
                            y: -4
                            width: 96
                            height: 96
                        }
                        UiText {
                            id: prizeCount
                            x: 108
                            width: 88
                            height: 88
                            px: 46
                            lines: 1
                            shrinks: true
                            weight: Font.Bold
                            alignment: Qt.AlignVCenter
                        }
                    }
                    UiButton {
                        id: leaves
                        objectName: "leaves"
                        x: 944
                        y: 14
                        width: 112
                        height: 112
                        radius: 56
                        ramp: UiPalette.coral
                        icon: "cross"
                    }
                }
            }

            MergeController {
                id: board
                objectName: "board"
                x: 165
                y: page.table + 188
            }
            Confetti {
                id: confetti
                x: 540
                y: page.table + 600
            }
        }
    }

    UiPopup {
        id: menu
        hero: "1f468-1f3fe-200d-1f373"
        UiText {
            id: rule
            width: parent.width
            px: 42
            alignment: Qt.AlignHCenter
        }
        Grid {
            anchors.horizontalCenter: parent.horizontalCenter
            columns: root.orders > 4 ? Math.ceil(root.orders / 2) : 4
            spacing: 26
            PrizeRow { id: dishes }
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 26
            UiText {
                id: forAll
                height: 150
                px: 42
                weight: Font.Bold
                alignment: Qt.AlignVCenter
            }
            PrizeRow { id: prizes }
        }
        buttons: [
            UiPopupButton {
                id: quit
                objectName: "quit"
                width: 350
                ramp: UiPalette.coral
            },
            UiPopupButton {
                id: begin
                objectName: "begin"
                pulse: true
            }
        ]
    }
}
