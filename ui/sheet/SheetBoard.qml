import QtQuick
import Vantorel
import "."

SheetBoard {
    implicitWidth: 982
    implicitHeight: 1278
    energy: energy
    coins: coins
    gems: gems
    serve: serve
    grid: grid
    itemPicture: itemPicture
    itemName: itemName
    itemLine: itemLine
    info: info
    sell: sell

    component Price: Row {
        property string icon
        property string text
        spacing: 4
        Picture {
            width: 52
            height: 52
            source: parent.icon
        }
        UiText {
            anchors.verticalCenter: parent.verticalCenter
            px: 40
            weight: Font.Bold
            text: parent.text
        }
    }
    component Order: Item {
        property string who
        property list<string> wants
        property bool ready
        property alias foot: foot.data
        width: 304
        height: 372

        Picture {
            x: 8
            width: 176
            height: 176
            source: parent.who
        }
        UiCard {
            y: 128
            width: parent.width
            height: 244
            ramp: parent.ready ? UiPalette.green : UiPalette.cream
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 14
                spacing: 12
                Repeater {
                    model: wants
                    UiTray {
                        ramp: ready ? UiPalette.green : UiPalette.cream
                        Picture {
                            anchors.centerIn: parent
                            width: 92
                            height: 92
                            source: modelData
                        }
                        UiDot {
                            visible: ready
                            x: 72
                            y: 72
                            ramp: UiPalette.green
                            icon: "tick"
                        }
                    }
                }
            }
            Item {
                id: foot
                x: 14
                y: 130
                width: parent.width - 28
                height: 104
            }
        }
    }

    Flickable {
        anchors.fill: parent
        contentHeight: ground.height
        interactive: contentHeight > height

        SheetGround {
            id: ground
            width: parent.width
            height: 1264

            Row {
                x: 28
                y: 8
                spacing: 12
                UiCounter {
                    id: energy
                    objectName: "energy"
                    icon: "26a1"
                    timer: "1:24"
                }
                UiCounter {
                    id: coins
                    objectName: "coins"
                    icon: "1fa99"
                }
                UiCounter {
                    id: gems
                    objectName: "gems"
                    width: 286
                    icon: "1f48e"
                }
            }
            Row {
                x: 24
                y: 124
                spacing: 11
                Order {
                    who: "1f469-1f3fb-200d-1f373"
                    wants: ["Items[Desserts_4]", "Items[Bakery_5]"]
                    ready: true
                    foot: UiButton {
                        id: serve
                        objectName: "serve"
                        anchors.fill: parent
                        px: 52
                        text: "Serve"
                        whyNot: "She has gone home with it"
                    }
                }
                Order {
                    who: "1f468-1f3fc-200d-1f33e"
                    wants: ["Items[Tulip_6]", "Items[Fruit_2]"]
                    foot: Row {
                        anchors.centerIn: parent
                        spacing: 20
                        Price { icon: "1fa99"; text: "60" }
                        Price { icon: "2b50"; text: "1" }
                    }
                }
                Order {
                    who: "1f469-1f3fe-200d-1f3a8"
                    wants: ["Items[Drinks_4]", "Items[Tulip_5]"]
                    foot: Row {
                        anchors.centerIn: parent
                        spacing: 20
                        Price { icon: "1fa99"; text: "140" }
                        Price { icon: "2b50"; text: "1" }
                    }
                }
            }
            Rectangle {
                x: 50
                y: 516
                width: 882
                height: 594
                radius: 30
                color: UiPalette.board
                border {
                    width: 6
                    color: UiPalette.bark
                }
                Grid {
                    id: grid
                    anchors.centerIn: parent
                    columns: 6
                    Repeater {
                        model: 24
                        TouchItem {
                            objectName: "cell" + index
                            width: 144
                            height: 144
                            UiCell {
                                anchors.fill: parent
                                odd: (index % 6 + Math.floor(index / 6)) % 2
                            }
                        }
                    }
                }
            }
            UiCard {
                x: 28
                y: 1128
                width: 550
                height: 116
                Picture {
                    id: itemPicture
                    x: 18
                    y: 8
                    width: 94
                    height: 94
                }
                UiText {
                    id: itemName
                    x: 128
                    y: 10
                    width: 396
                    px: 46
                    weight: Font.Bold
                    lines: 1
                    shrinks: true
                }
                UiText {
                    id: itemLine
                    x: 128
                    y: 62
                    width: 396
                    kind: UiText.Second
                }
            }
            UiButton {
                id: info
                objectName: "info"
                x: 596
                y: 1128
                width: 116
                height: 116
                ramp: UiPalette.blue
                text: "i"
                px: 72
            }
            UiButton {
                id: sell
                objectName: "sell"
                x: 730
                y: 1128
                width: 224
                height: 116
                ramp: UiPalette.teal
                icon: "1fa99"
                sub: "Sell"
                whyNot: "It still makes things"
            }
        }
    }
}
