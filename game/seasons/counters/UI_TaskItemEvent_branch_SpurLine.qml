import QtQuick
import Vantorel
import "."

// The counter of a season's board: how far it is to the next gift, and that gift.
UI_TaskItemEvent {
    id: root
    taskItemNPCAnim: host
    speech: speech
    btn_OpenTask: more
    btn_Rewards: gift
    rect_BG: counter
    itemRoot: way
    breathRoot: breath
    btn_Complete: claim
    prizes: prizes
    cells: ["", "TaskItemWay", "TaskItemWay"]
    doneText: "Obj/Eliminate/InfoBar/Button5" // "Open": the button leads to the track of gifts
    width: 1080
    height: 470

    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 1080
        height: parent.height

        TouchItem {
            id: more
            anchors.fill: parent
        }
        TaskItemNPCAnim {
            id: host
            x: 4
            y: -26
            width: 330
            height: 330
            figure: person
            heart: love
            Picture {
                id: person
                width: 330
                height: 330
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
        UiCard {
            id: counter
            x: 16
            y: 262
            width: 1048
            height: 178
        }
        Item {
            id: way
            x: 16
            y: 262
            width: 700
            height: 178
        }
        UiButton {
            id: gift
            objectName: "gift"
            x: 722
            y: 274
            width: 324
            height: 146
            radius: 34
            ramp: UiPalette.honey
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: claim.visible ? -62 : 4
                spacing: 10
                PrizeHop { on: claim.visible }
                PrizeRow {
                    id: prizes
                    cell: 134
                }
            }
        }
        TapShield {
            id: breath
            x: 734
            y: 340
            width: 300
            height: 88
            UiButton {
                id: claim
                objectName: "claim"
                anchors.fill: parent
            }
        }
        TaskSpeech {
            id: speech
            x: 300
            y: 20
        }
    }
}
