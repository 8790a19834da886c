import QtQuick
import Vantorel
import "."

// The counter of the day's event: a shelf with a place for each piece, what the next one is made of, and the gifts.
UI_TaskItemEvent {
    id: root
    taskItemNPCAnim: host
    speech: speech
    btn_OpenTask: more
    btn_Rewards: gifts
    btn_Explain: why
    t_Pieces: pieces
    info: info
    itemRoot: wants
    breathRoot: breath
    btn_Complete: handIn
    prizes: prizes
    cells: ["DailyPiece", "TaskItemStand", "DailyHearts"]
    width: 1080
    height: 470

    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 1080
        height: parent.height

        TouchItem {
            id: more
            width: 306
            height: parent.height
        }
        TaskItemNPCAnim {
            id: host
            x: 4
            y: 170
            width: 300
            height: 300
            figure: person
            heart: love
            Picture {
                id: person
                width: 300
                height: 300
                transformOrigin: Item.Bottom
            }
            Picture {
                id: love
                x: 230
                width: 60
                height: 60
                source: "2764-fe0f"
            }
        }
        UiCard {
            visible: root.lastStep
            x: 10
            y: 30
            width: 286
            height: 110
            IconRoot {
                x: 12
                y: 16
                width: 78
                height: 78
                shown: root.lastStep
            }
            IconRoot {
                x: 76
                y: 16
                width: 78
                height: 78
                shown: root.lastStep
            }
            UiSign {
                x: 158
                y: 38
                width: 32
                height: 32
                sign: "next"
                color: UiPalette.ink
            }
            IconRoot {
                x: 190
                y: 10
                width: 88
                height: 88
                shown: root.lacking
            }
            ShowItemInfo {
                id: info
                anchors.fill: parent
            }
        }
        TouchItem {
            id: why
            x: 306
            width: 530
            height: parent.height
        }
        DailyShelf {
            board: root.board
            x: 306
            y: -4
            width: 530
            height: 474
        }
        Item {
            id: wants
            x: 340
            y: 60
            width: 462
            height: 338
        }
        UiDot {
            id: pieces
            visible: root.lastStep
            anchors.horizontalCenter: wants.horizontalCenter
            y: 404
            height: 64
            ramp: UiPalette.honey
        }
        UiButton {
            id: gifts
            objectName: "gifts"
            x: 852
            y: 60
            width: 214
            height: 390
            radius: 40
            ramp: UiPalette.cream
            Grid {
                x: 3
                y: 24
                columns: 2
                PrizeRow {
                    id: prizes
                    cell: 104
                }
            }
        }
        TapShield {
            id: breath
            x: 322
            y: 344
            width: 498
            height: 116
            UiButton {
                id: handIn
                objectName: "handIn"
                anchors.fill: parent
                radius: 46
                px: 62
            }
        }
        TaskSpeech {
            id: speech
            x: 316
            y: -6
        }
    }
}
