import QtQuick
import Vantorel
import "."

UIPanel_DressNpcPage {
    id: panel
    mainGroup: page
    maskGroup: room
    t_title: page.title
    window: mirror
    skinSSV: turner
    t_outfit: outfit
    t_line: line
    btn_left: back
    btn_right: next
    choice: choice
    btn_select: wear
    btn_preview: tailor
    go_worn: worn
    t_worn: wornNow
    people: people
    heads: heads
    trans_Content: row
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    TouchItem {
        id: room
        anchors.fill: parent
        UiBackdrop {
            anchors.fill: parent
            color: UiPalette.rose.base
            foot: UiPalette.rose.lip
        }
    }
    TailorPage {
        id: page
        readonly property real card: height - 900

        TailorWindow {
            id: mirror
            x: 40
            y: 60
            height: page.card
            isInside: true

            Flickable {
                id: view
                anchors.fill: parent

                SlideScrollView {
                    id: turner
                    boxGroup: dots
                }
                Row {
                    Repeater {
                        model: panel.pages
                        Item {
                            width: view.width
                            height: view.height
                            TailorFigure { source: modelData }
                        }
                    }
                }
            }
        }
        UiButton {
            id: back
            objectName: "back"
            x: 14
            y: page.card - 400
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.cream
            icon: "back"
            quick: true
        }
        UiButton {
            id: next
            objectName: "next"
            x: 954
            y: back.y
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.cream
            icon: "next"
            quick: true
        }
        UiCard {
            x: 180
            y: page.card
            width: 720
            height: 130
            radius: 50

            UiText {
                id: outfit
                x: 30
                y: line.text ? 14 : 30
                width: 660
                height: 62
                px: 50
                weight: Font.Bold
                alignment: Qt.AlignCenter
                shrinks: true
            }
            UiText {
                id: line
                x: 30
                y: 72
                width: 660
                height: 42
                kind: UiText.Second
                alignment: Qt.AlignCenter
                shrinks: true
            }
        }
        ToggleView {
            id: dots
            anchors.horizontalCenter: parent.horizontalCenter
            y: page.card + 148
            visible: panel.pages.length > 1
        }
        TapShield {
            id: choice
            x: 270
            y: page.card + 202
            width: 540
            height: 150

            UiButton {
                id: wear
                objectName: "wear"
                anchors.fill: parent
                radius: 64
                px: 72
                pulse: true
            }
            UiButton {
                id: tailor
                objectName: "toTheTailor"
                anchors.fill: parent
                radius: 64
                px: 56
                ramp: UiPalette.honey
                icon: "1faa1"
            }
            Row {
                id: worn
                anchors.centerIn: parent
                spacing: 20
                UiDot {
                    height: 84
                    ramp: UiPalette.green
                    icon: "tick"
                }
                UiTitle {
                    id: wornNow
                    height: 84
                    px: 60
                    alignment: Qt.AlignCenter
                    edge: UiPalette.rose.edge
                }
            }
        }
        TailorDresser {
            x: 20
            y: page.card + 400
            height: 504
        }
        Flickable {
            id: people
            objectName: "people"
            x: 40
            y: page.card + 462
            width: 1000
            height: 340
            clip: true
            contentWidth: row.width

            TapShield {
                id: heads
                width: row.width
                height: parent.height
                Row { id: row }
            }
        }
    }
}
