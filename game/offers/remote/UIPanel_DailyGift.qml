import QtQuick
import Vantorel
import "."

UIPanel_DailyGift {
    id: panel
    mainGroup: all
    maskGroup: room
    autoChangeMaskAlphaWhenCovered: false // the room stays in sight behind the store's questions
    t_title: page.ribbon
    clock: page.clock
    trans_RewardList: dish
    t_desc: words
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    TouchItem {
        id: room
        anchors.fill: parent
        TeaRoom {
            anchors.fill: parent
            lightY: page.y + 560 * page.scale
            table: page.y + 1480 * page.scale
            bare: true
        }
    }
    Item {
        id: all
        anchors.fill: parent

        TeaPage {
            id: page
            ledge { width: 190; height: 190; source: "1f6ce-fe0f" }

            Item {
                width: 1080
                height: 1700

                UI_Base {
                    enterActionDescription_: "Is carried in"
                    outActionDescription_: "Is carried off"
                }
                Picture {
                    x: 250
                    y: 290
                    width: 580
                    height: 580
                    source: "Figures[William_0]"
                }
                TeaTrolley {
                    id: trolley
                    x: 60
                    y: 860
                    height: 800
                    shelf: 480
                }
                TeaDish {
                    id: dish
                    x: 110
                    y: 650
                    width: 860
                    button { y: 240; width: 480; height: 170; radius: 70; px: 84; pulse: true }
                }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: trolley.y + trolley.shelf - 146
                    spacing: 40
                    Repeater {
                        model: panel.stepsToCome
                        TeaCover {
                            width: 200
                            height: 160
                        }
                    }
                }
            }
            UiFrame {
                x: 40
                y: 1730
                width: 1000
                height: 240

                UiText {
                    id: words
                    x: 50
                    y: 40
                    width: 900
                    height: 160
                    px: 48
                    weight: Font.Bold
                    alignment: Qt.AlignCenter
                }
            }
        }
    }
}
