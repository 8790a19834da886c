import QtQuick
import Vantorel
import "."

UI_TaskItemEvent {
    taskItemNPCAnim: host
    speech: speech
    btn_OpenTask: more
    btn_Rewards: gifts
    rect_BG: counter
    itemRoot: wants
    breathRoot: breath
    btn_Complete: handIn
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
            x: 30
            y: 10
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
            id: counter
            x: 16
            y: 296
            width: 1048
            height: 172
        }
        UiButton {
            id: gifts
            objectName: "gifts"
            x: 36
            y: 320
            width: 300
            height: 116
            ramp: UiPalette.cream
            icon: "1f381"
        }
        Item {
            id: wants
            x: 350
            y: 90
            width: 700
            height: 370
        }
        TapShield {
            id: breath
            x: 370
            y: 316
            width: 660
            height: 124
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
            x: 300
            y: 20
        }
    }
}
