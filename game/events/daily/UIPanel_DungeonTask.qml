import QtQuick
import Vantorel
import "."

UIPanel_DungeonTask {
    id: panel
    mainGroup: calendar
    maskGroup: mask
    t_Title: title
    leaf: leaf
    host: host
    needItemRoot: wants
    t_Rewards: heading
    rewardsRoot: line
    btn_Close: cross
    btn_Complete: handIn
    tomorrow: next
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    Item {
        id: calendar
        anchors.centerIn: parent
        width: 1020
        height: 1470

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        TouchItem { anchors.fill: parent }
        DailyCalendar {
            y: 60
            height: 1410
        }
        Picture {
            id: next
            visible: !morrow.visible
            x: 908
            y: 1330
            width: 92
            height: 92
            rotation: 10
        }
        Item { // tomorrow's page, once today's is torn off
            id: morrow
            visible: leaf.y > 60
            Picture {
                x: 110
                y: 360
                width: 800
                height: 800
                source: "glow"
            }
            Picture {
                x: 300
                y: 550
                width: 420
                height: 420
                source: next.source
            }
        }
        Item {
            id: leaf
            y: 60
            width: 1020
            height: 1410
            transformOrigin: Item.Top

            DailyCalendar {
                piece: DailyCalendar.Leaf
                anchors.fill: parent
            }
            DailyPlace {
                id: place
                board: panel.board
                x: 44
                y: 98
            }
            Picture {
                id: host
                x: wants.children.length > 1 ? 315 : 120
                y: 130
                width: 390
                height: 390
            }
            DailyPlace {
                x: place.x
                y: place.y
                board: place.board
                isFront: true
            }
            Item {
                id: wants
                x: wants.children.length > 1 ? 0 : 330
                y: 232
                width: wants.children.length > 1 ? 1020 : 640
                height: 370
            }
            UiText {
                id: heading
                x: 44
                y: 640
                width: 932
                px: 48
                weight: Font.Bold
                alignment: Qt.AlignHCenter
            }
            DailyCalendar {
                piece: DailyCalendar.Line
                x: 10
                y: 712
                width: 1000
                height: 90
            }
            Item {
                id: line
                x: 30
                y: 724
                width: 960
                height: 260
            }
            UiButton {
                id: handIn
                objectName: "handIn"
                x: 220
                y: 1060
                width: 580
                height: 190
                radius: 78
                px: 84
            }
        }
        DailyCalendar {
            piece: DailyCalendar.Binding
            ramp: place.ramp
            height: 138
        }
        UiTitle {
            id: title
            x: 150
            y: 22
            width: 720
            height: 92
            px: 76
            outline: 6
            alignment: Qt.AlignCenter
            edge: place.ramp.edge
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
