import QtQuick
import Vantorel
import "."

UIPanel_WidgetSheet {
    room: room
    tabs: tabs
    pages: pages
    controls: controls
    shop: shop
    home: home
    bar: bar
    prizes: prizes
    stars: stars
    twice: twice
    collect: collect
    farewell: farewell
    stay: stay
    leave: leave
    anchors.fill: parent

    Item {
        id: screen
        anchors.fill: parent

        UiBackdrop { anchors.fill: parent }
        Item {
            id: room

            Item {
                id: board
                anchors.centerIn: parent
                width: 1080
                height: Math.min(parent.height, 2160)

                SheetQuestion { objectName: "question" }
                UiFrame {
                    id: frame
                    x: 30
                    y: 656
                    width: 1020
                    height: parent.height - y - 30

                    UiTabs {
                        id: tabs
                        objectName: "tabs"
                        x: 55
                        y: 52
                        width: 910
                        labels: ["Controls", "Board", "Shop", "Fair", "Home"]
                        badges: ["", "!", "2", "", ""]
                    }
                    Item {
                        id: pages
                        x: 19
                        y: 176
                        width: 982
                        height: parent.height - y - 20
                        clip: true
                        SheetControls {
                            id: controls
                            objectName: "controls"
                            width: parent.width
                            height: parent.height
                        }
                        SheetBoard {
                            objectName: "board"
                            visible: false
                            width: parent.width
                            height: parent.height
                        }
                        SheetShop {
                            id: shop
                            objectName: "shop"
                            visible: false
                            width: parent.width
                            height: parent.height
                        }
                        SheetFair {
                            objectName: "fair"
                            visible: false
                            width: parent.width
                            height: parent.height
                        }
                        SheetHome {
                            id: home
                            objectName: "home"
                            visible: false
                            width: parent.width
                            height: parent.height
                        }
                    }
                }
            }
        }
        UiTabBar {
            id: bar
            objectName: "bar"
            width: parent.width
            chosen: 2
            labels: ["Shop", "Book", "Home", "Team", "Events"]
            icons: ["1f6cd-fe0f", "1f4da", "1f3e1", "1f91d", "1f389"]
            badges: ["!", "", "", "2", "!"]
        }
    }
    UiPopup {
        id: prizes
        objectName: "prizes"
        behind: screen
        prizes: [coins, gems, box]
        title: "Level complete!"
        hero: "1f381"
        closable: false
        crown: [
            Picture {
                x: 240
                y: 130
                width: 170
                height: 170
                rotation: -16
                source: "2b50"
            },
            Picture {
                x: 670
                y: 130
                width: 170
                height: 170
                rotation: 16
                source: "2b50"
            },
            Picture {
                x: 450
                y: -10
                width: 180
                height: 180
                source: "2b50"
            }
        ]
        UiText {
            anchors.horizontalCenter: parent.horizontalCenter
            weight: Font.Bold
            color: UiPalette.ink2
            text: "The market square is open again!"
        }
        UiTray {
            width: parent.width
            height: 312
            radius: 40
            Row {
                anchors.centerIn: parent
                spacing: 34
                UiPlate {
                    id: coins
                    icon: "1fa99"
                }
                UiPlate {
                    id: gems
                    ramp: UiPalette.blue
                    icon: "1f48e"
                }
                UiPlate {
                    id: box
                    ramp: UiPalette.berry
                    icon: "1f9f0"
                }
            }
        }
        buttons: [
            UiButton {
                id: twice
                objectName: "twice"
                width: 350
                height: 150
                radius: 60
                px: 56
                ramp: UiPalette.blue
                icon: "1f3ac"
                text: "x2"
                whyNot: "Twice is enough"
            },
            UiButton {
                id: collect
                objectName: "collect"
                width: 406
                height: 150
                radius: 60
                px: 62
                text: "Collect"
            }
        ]
    }
    Burst {
        id: stars
        x: parent.width / 2
        y: parent.height * .32
        size: 64
        speed: 800
        life: 1.4
    }
    UiPopup {
        id: farewell
        objectName: "farewell"
        behind: screen
        ramp: UiPalette.blue
        title: "Leaving already?"
        Row {
            spacing: 24
            Picture {
                width: 230
                height: 230
                source: "1f468-1f3fd-200d-1f33e"
            }
            UiText {
                width: 560
                anchors.verticalCenter: parent.verticalCenter
                px: 42
                color: UiPalette.ink2
                text: "The kettle is on, and Barnaby has just sat down. Stay for one more cup?"
            }
        }
        buttons: [
            UiPopupButton {
                id: leave
                objectName: "leave"
                width: 350
                ramp: UiPalette.coral
                text: "Leave"
            },
            UiPopupButton {
                id: stay
                objectName: "stay"
                text: "One more"
            }
        ]
    }
}
