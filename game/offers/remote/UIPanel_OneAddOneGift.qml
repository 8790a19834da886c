import QtQuick
import Vantorel
import "."

UIPanel_OneAddOneGift {
    mainGroup: all
    maskGroup: room
    autoChangeMaskAlphaWhenCovered: false // the room stays in sight behind the store's questions
    t_title: page.ribbon
    t_desc: words
    clock: page.clock
    trans_buyPart: paid
    trans_freePart: free
    go_lockfree: cover
    placeCard: note
    t_free: noteText
    freeItems: noteItems
    btn_free: collect
    uiType: UIPanelBase.BASE // popups don't close the panel: the buyer of the first half comes back for the second
    anchors.fill: parent

    TouchItem {
        id: room
        anchors.fill: parent
        TeaRoom {
            anchors.fill: parent
            lightY: page.y + 900 * page.scale
            table: page.y + 1300 * page.scale
        }
    }
    Item {
        id: all
        anchors.fill: parent

        TeaPage {
            id: page
            ledge { width: 190; height: 190; source: "1f6ce-fe0f" }

            UiCard {
                x: 330
                y: 206
                width: 700
                height: 240
                radius: 60

                UiText {
                    id: words
                    anchors {
                        fill: parent
                        margins: 36
                    }
                    px: 48
                    weight: Font.Bold
                    alignment: Qt.AlignCenter
                }
            }
            Item {
                y: 90
                width: 1080
                height: 1800

                UI_Base {
                    enterActionDescription_: "Is carried in"
                    outActionDescription_: "Is carried off"
                }
                Picture {
                    x: 220
                    y: 544
                    width: 640
                    height: 640
                    source: "Figures[William_0]"
                }
                TeaTray {
                    x: 20
                    y: 1130
                }
                TeaDish {
                    id: paid
                    x: 62
                    y: 1046
                    width: 470
                    button { y: 420; width: 440; height: 180; radius: 74; px: 84; pulse: true }
                }
                TeaDish {
                    id: free
                    x: 548
                    y: 1046
                    width: 470
                    ramp: UiPalette.blue
                    // The things on the plate are wider than the cover, so they are hidden while it is shut.
                    things.opacity: cover.visible && cover.opacity == 1 ? 0 : 1
                }
                Item {
                    id: cover
                    x: 573
                    y: 900
                    width: 420
                    height: 350

                    TeaCover { anchors.fill: parent }
                    Picture {
                        anchors.centerIn: parent
                        anchors.verticalCenterOffset: 30
                        width: 150
                        height: 150
                        source: "1f512"
                    }
                }
                UiCard {
                    id: note
                    x: 563
                    y: 1446
                    width: 440
                    height: 240

                    UiText {
                        id: noteText
                        x: 20
                        y: 20
                        width: 400
                        height: 56
                        px: 44
                        weight: Font.Bold
                        alignment: Qt.AlignCenter
                        shrinks: true
                    }
                    Row {
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: 90
                        spacing: 20
                        PrizeRow {
                            id: noteItems
                            cell: 126
                        }
                    }
                }
                UiButton {
                    id: collect
                    objectName: "collectFree"
                    x: 563
                    y: 1466
                    width: 440
                    height: 180
                    radius: 74
                    px: 76
                    pulse: true
                }
            }
        }
    }
}
