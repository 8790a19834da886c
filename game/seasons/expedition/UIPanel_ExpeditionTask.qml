import QtQuick
import Vantorel

// A wooden board that hangs at an expedition's entrance. The board comes off its chains once all is handed in.
UIPanel_DungeonTask {
    id: panel
    mainGroup: entrance
    maskGroup: mask
    t_Title: title
    leaf: board
    host: host
    needItemRoot: wants
    t_Desc: story
    t_Rewards: heading
    rewardsRoot: line
    btn_Close: cross
    btn_Complete: handIn
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    component Chain: Rectangle {
        y: -400
        width: 22
        height: 440
        radius: 11
        color: UiPalette.bark
        border { width: 5; color: UiPalette.shadow }
    }

    UiMask { id: mask }
    Item {
        id: entrance
        anchors.centerIn: parent
        width: 1020
        height: 1470

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        TouchItem { anchors.fill: parent }
        Item {
            id: board
            y: 60
            width: 1020
            height: 1410
            transformOrigin: Item.Top

            Chain { x: 120 }
            Chain { x: 878 }
            FairWood {
                width: 1020
                height: 1400
            }
            FairPlace {
                board: panel.board
                radius: 24
                x: 22
                y: 40
                width: 976
                height: 560
            }
            Picture {
                id: host
                x: wants.children.length > 1 ? 315 : 100
                y: 130
                width: 390
                height: 390
            }
            Item {
                id: wants
                x: wants.children.length > 1 ? 0 : 330
                y: 212
                width: wants.children.length > 1 ? 1020 : 640
                height: 370
            }
            FairWood {
                piece: FairWood.Ledge
                y: 590
                width: 1020
                height: 810
            }
            UiCard {
                x: 40
                y: 620
                width: 940
                height: 176
                radius: 34
                UiText {
                    id: story
                    anchors {
                        fill: parent
                        leftMargin: 32
                        rightMargin: 32
                        topMargin: 12
                        bottomMargin: 20
                    }
                    px: 38
                    weight: Font.DemiBold
                    alignment: Qt.AlignCenter
                }
            }
            UiText {
                id: heading
                x: 44
                y: 806
                width: 932
                px: 42
                weight: Font.Bold
                color: UiPalette.lamp
                alignment: Qt.AlignHCenter
            }
            DailyCalendar {
                piece: DailyCalendar.Line
                x: 10
                y: 862
                width: 1000
                height: 90
            }
            Item {
                id: line
                x: 30
                y: 874
                width: 960
                height: 260
            }
            UiButton {
                id: handIn
                objectName: "handIn"
                x: 220
                y: 1176
                width: 580
                height: 180
                radius: 78
                px: 84
            }
            FairWood {
                piece: FairWood.Beam
                x: -12
                width: 1044
                height: 96
            }
            FairWood {
                piece: FairWood.Sign
                ramp: UiPalette.honey
                x: 150
                y: -22
                width: 720
                height: 124
            }
            UiTitle {
                id: title
                x: 170
                y: -14
                width: 680
                height: 100
                px: 70
                outline: 6
                alignment: Qt.AlignCenter
                edge: UiPalette.honey.edge
            }
        }
        UiButton {
            id: cross
            objectName: "close"
            x: 920
            y: 14
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
