import QtQuick
import Vantorel
import "."

UIPanel_WidgetSheet {
    id: sheet
    room: room
    tabs: tabs
    pages: pages
    controls: controls
    prizes: prizes
    collect: collect
    twice: twice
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
                        labels: ["Controls", "Board", "Shop", "Home"]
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
                    }
                }
            }
        }
    }
    UiPopup {
        id: prizes
        objectName: "prizes"
        behind: screen
        title: "Level complete!"
        hero: "1f381"
        closable: false
        UiText {
            anchors.horizontalCenter: parent.horizontalCenter
            weight: Font.Bold
            color: UiPalette.ink2
            text: "The market square is open again!"
        }
        buttons: [
            UiButton {
                id: twice
                width: 350
                height: 150
                radius: 60
                px: 56
                ramp: UiPalette.blue
                icon: "1f3ac"
                text: "x2"
            },
            UiButton {
                id: collect
                width: 406
                height: 150
                radius: 60
                px: 62
                text: "Collect"
            }
        ]
    }
}
