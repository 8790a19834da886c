import QtQuick
import Vantorel
import "."

// The counter of an expedition's board: a place for each find, and below them what brings the prizes.
UI_TaskItemEvent {
    id: root
    taskItemNPCAnim: host
    speech: speech
    btn_OpenTask: more
    itemRoot: finds
    breathRoot: breath
    btn_Complete: handIn
    prizes: prizes
    cart: breath
    cells: ["TaskItemFind", "TaskItemWay", "TaskItemWay"]
    width: 1080
    height: 470

    Item {
        id: page
        anchors.horizontalCenter: parent.horizontalCenter
        width: 1080
        height: parent.height

        TouchItem {
            id: more
            anchors.fill: parent
        }
        TaskItemNPCAnim {
            id: host
            x: 8
            y: 46
            width: 326
            height: 326
            figure: person
            heart: love
            Picture {
                id: person
                width: 326
                height: 326
                transformOrigin: Item.Bottom
            }
            Picture {
                id: love
                x: 250
                width: 60
                height: 60
                source: "2764-fe0f"
            }
        }
        Item {
            id: finds
            x: 334
            y: -22
            width: 726
            height: 264
        }
        TapShield {
            id: breath
            x: 324
            y: 252
            width: 720
            height: 214
            PrizeCart {
                board: root.board
                anchors.fill: parent
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 34
                spacing: 16
                opacity: handIn.visible ? 0 : 1
                PrizeRow {
                    id: prizes
                    cell: 128
                }
            }
            UiButton {
                id: handIn
                objectName: "handIn"
                x: 60
                y: 26
                width: 600
                height: 136
                radius: 46
                px: 62
            }
        }
        TaskSpeech {
            id: speech
            x: 300
            y: 20
        }
    }
}
