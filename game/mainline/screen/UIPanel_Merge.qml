import QtQuick
import Vantorel
import "."

UIPanel_Merge {
    id: root
    mainGroup: page
    mergeController: board
    btn_Close: home
    btn_openShop: shop
    taskBgRoot: sky
    tableBgRoot: wood
    mapBgRoot: mat
    t_EventTitle: eventTitle
    txtDailyTime: day
    taskViewScrollView: strip
    smoothTweenScroll: orders
    targetItemParent: counter
    nextGiftRoot: nextGift
    completeAllTaskRoot: doneSlide
    btn_OpenTask: next
    t_CompleteAllTask: doneText
    trans_ShowCompleteTask: ready
    taskHeadIcon: readyHead
    t_ShowTaskDesc: readyLine
    group_TaskReward: readyPay
    btn_CompleteTask: readyServe
    group_ShowCommonInfo: common
    grid_Store: store
    btn_OpenStore: openStore
    storeRedTip: topStore
    btn_spawn: bag
    bagItem: bagItem
    bagCount: bagCount
    spawnTipAnim: hand
    needCycle: true
    anchors.fill: parent

    Item {
        id: page
        anchors.fill: parent

        TouchItem { anchors.fill: parent }
        IconRoot {
            id: sky
            width: parent.width
            height: table.y + 660
            UiBackdrop {
                anchors.fill: parent
                color: UiPalette.glade
                foot: UiPalette.sky
            }
            UiAwning {
                width: parent.width
                height: 190 + ScreenInsets.notch
            }
        }
        IconRoot {
            id: wood
            anchors {
                fill: parent
                topMargin: table.y + 650
            }
            Rectangle {
                anchors.fill: parent
                gradient: Gradient {
                    GradientStop { position: 0; color: UiPalette.wood }
                    GradientStop { position: 1; color: Qt.lighter(UiPalette.bark, 1.25) }
                }
            }
            Repeater {
                model: 8
                Rectangle {
                    y: 160 + 200 * index
                    width: parent.width
                    height: 5
                    color: UiPalette.bark
                    opacity: .4
                }
            }
            Item { // on a tablet there is room beside the board
                opacity: table.x > 260 ? 1 : 0 // not "visible", which SetMergeBg() sets
                x: parent.width - table.x / 2 - width / 2
                y: 960
                width: 250
                height: 250
                UiShadow {
                    x: 14
                    y: 204
                    width: 222
                    height: 40
                }
                Picture {
                    anchors.fill: parent
                    source: "1f408"
                }
            }
        }

        Item {
            id: table
            anchors {
                horizontalCenter: parent.horizontalCenter
                bottom: parent.bottom
                bottomMargin: ScreenInsets.foot
            }
            width: 1080
            height: 2160

            Flickable {
                id: strip
                readonly property bool hasNeighbour: nextGift.children.length > 0
                x: -table.x
                y: 104 // a figure behind a card looks out above the strip
                width: hasNeighbour ? table.x + nextGift.x + 28 : page.width
                height: 570
                clip: hasNeighbour && contentWidth > width
                contentWidth: orders.width
                flickableDirection: Flickable.HorizontalFlick
                SmoothTweenScrollRectExtend {
                    id: orders
                    viewWidth: strip.width
                    spacing: strip.hasNeighbour ? 8 : 16 // so that a bit of the third card is in sight
                    leftPadding: strip.hasNeighbour ? 8 : 20
                    rightPadding: 20
                    y: 100
                    height: 470
                    Item {
                        visible: false
                        width: 840
                        height: 464
                        SmoothTweenItem {
                            id: doneSlide
                            disableOnRemove: true
                        }
                        Row {
                            anchors.horizontalCenter: parent.horizontalCenter
                            y: -21
                            spacing: -46
                            Repeater {
                                model: root.guests
                                Picture {
                                    width: 210
                                    height: 210
                                    source: modelData
                                    LightingAnimation {}
                                }
                            }
                        }
                        UiCard {
                            y: 158
                            width: parent.width
                            height: 294
                            ramp: UiPalette.green
                            UiText {
                                id: doneText
                                x: 40
                                y: 20
                                width: parent.width - 80
                                height: 112
                                alignment: Qt.AlignCenter
                                px: 46
                                weight: Font.Bold
                            }
                            UiButton {
                                id: next
                                objectName: "next"
                                anchors.horizontalCenter: parent.horizontalCenter
                                y: 140
                                width: 480
                                height: 128
                                ramp: UiPalette.honey
                                px: 54
                                pulse: true
                            }
                        }
                    }
                }
            }
            IconRoot {
                id: counter
                x: strip.x
                y: 204
                width: page.width
                height: 470
            }
            IconRoot {
                id: nextGift
                x: 728
                y: 204
                width: 352
                height: 470
            }

            IconRoot {
                id: mat
                x: 3
                y: 674
                width: 1074
                height: 1224
                Rectangle {
                    anchors.fill: parent
                    radius: 34
                    color: UiPalette.board
                    border {
                        width: 6
                        color: UiPalette.bark
                    }
                }
            }

            SelectedItemBar {
                id: common
                y: 1908
                mergeController: board
            }
            Item {
                id: ready
                x: 1600
                visible: x < 1600 // hidden once it has left: a tablet has room beside the board, where it would be seen
                y: common.y
                width: 1080
                height: 118
                UiCard {
                    x: 14
                    width: 1052
                    height: 118
                    ramp: UiPalette.green
                    Picture {
                        id: readyHead
                        x: 16
                        y: 6
                        width: 100
                        height: 100
                    }
                    UiText {
                        id: readyLine
                        x: 130
                        y: 3
                        width: readyPay.x - x - 16
                        height: 104
                        alignment: Qt.AlignVCenter
                        px: 26
                    }
                    Row {
                        id: readyPay
                        x: readyServe.x - width - 20
                        y: 26
                        height: 62
                        spacing: 6
                    }
                    UiButton {
                        id: readyServe
                        objectName: "readyServe"
                        x: parent.width - width - 8
                        y: 4
                        width: 220
                        height: 104
                    }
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
            UiButton {
                id: shop
                objectName: "shop"
                x: 140
                y: 2036
                width: 116
                height: 112
                ramp: UiPalette.cream
                icon: "1f6cd-fe0f"
                iconPx: 82
            }
            Rectangle {
                id: shelf
                objectName: "storage"
                x: shop.visible ? 266 : 140
                y: 2036
                width: 930 - x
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
                        rightMargin: 116
                    }
                    clip: true
                    contentWidth: store.width + store.wide - 96
                    interactive: contentWidth > width // when all places are seen, a finger only pulls items out
                    flickableDirection: Flickable.HorizontalFlick
                    Row {
                        id: store
                        readonly property int most: parent.parent.width / 108
                        // How many places are shown: all, or half of the last one, as a sign that there are more.
                        readonly property real seen: root.storePlaces > most ? most - .5 : Math.max(1, root.storePlaces)
                        readonly property real wide: parent.parent.width / seen - 9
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
            UiCard { // an event's board has no storage: its name stands here
                x: shelf.x
                y: 2036
                width: shelf.width
                height: 112
                visible: !shelf.visible && eventTitle.text
                UiText {
                    id: eventTitle
                    x: 20
                    width: (time.visible ? time.x : parent.width) - 40
                    height: 102
                    alignment: Qt.AlignCenter
                    px: 46
                    lines: 1
                    shrinks: true
                    weight: Font.Bold
                }
                Rectangle {
                    id: time
                    x: parent.width - width - 20
                    y: 18
                    width: 250
                    height: 68
                    radius: 34
                    visible: day.text
                    color: UiPalette.bark
                    Picture {
                        x: 8
                        y: 4
                        width: 60
                        height: 60
                        source: "23f0"
                    }
                    UiText {
                        id: day
                        x: 72
                        width: 166
                        height: 68
                        alignment: Qt.AlignVCenter
                        px: 38
                        lines: 1
                        shrinks: true
                        weight: Font.Bold
                        color: UiPalette.lamp
                    }
                }
            }
            UiButton {
                id: openStore
                objectName: "store"
                x: shelf.x + shelf.width - 110
                y: 2044
                width: 102
                height: 96
                radius: 26
                ramp: UiPalette.cream
                icon: "1f5c4-fe0f"
                iconPx: 74
                visible: shelf.visible
                UiDot {
                    id: topStore
                    x: 70
                    y: -14
                    height: 46
                    text: "!"
                    visible: false
                }
            }
            UiButton {
                id: bag
                objectName: "bag"
                quick: true // the bag holds many things, which are often taken one after the other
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
                        id: bagCount
                        x: 154 - width
                        y: -50
                        height: 50
                    }
                }
            }

            Picture {
                id: hand
                visible: false
                x: 996 // the hand covers only the bag: buttons above it cost something, and the storage is beside it
                y: 2076
                z: 1
                width: 84
                height: 84
                rotation: -20
                source: "1f446"
                LightingAnimation {}
            }
            MergeController {
                id: board
                objectName: "board"
                x: (1080 - width) / 2
                y: 686 + (1200 - height) / 2 // some boards have fewer rows: they stand in the middle
                storeTrans: shelf
                rewardBoxTrans: bag
            }
        }
    }
}
