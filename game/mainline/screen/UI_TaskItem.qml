import QtQuick
import Vantorel
import "."

UI_TaskItem {
    smoothTweenItem: slide
    taskItemNPCAnim: npc
    btn_OpenTask: more
    rect_BG: card
    itemRoot: wants
    successLight: light
    btn_Complete: serve
    reward: pays
    bubble: bubble
    wish: wish
    t_Pay: pay
    speech: speech
    width: 336
    height: 464

    SmoothTweenItem { id: slide }
    Picture {
        id: light
        x: -37
        y: -70
        width: 280
        height: 280
        source: "rays"
    }
    TouchItem {
        id: more
        anchors.fill: parent
    }
    TaskItemNPCAnim {
        id: npc
        y: -21
        figure: person
        heart: heart
        Picture {
            id: person
            width: 210
            height: 210
            transformOrigin: Item.Bottom
        }
        Picture {
            id: heart
            x: 150
            width: 50
            height: 50
            source: "2764-fe0f"
        }
    }
    UiCard {
        id: card
        y: 158
        width: parent.width
        height: 306
    }
    SpeechBubble {
        id: bubble
        x: 200
        y: 68
        width: 132
        height: 76
        Row {
            anchors.centerIn: parent
            spacing: 4
            IconRoot {
                id: wish
                width: 60
                height: 60
            }
            UiText {
                id: pay
                visible: text
                height: 60
                alignment: Qt.AlignVCenter
                px: 38
                weight: Font.Bold
            }
        }
    }
    Row {
        id: wants
        anchors.horizontalCenter: parent.horizontalCenter
        y: 172
        spacing: 8
    }
    Rectangle {
        x: 28
        y: 348
        width: parent.width - 56
        height: 3
        color: UiPalette.line
        opacity: .5
        visible: pays.visible
    }
    TaskReward {
        id: pays
        opacity: speech.visible ? 0 : 1
        anchors.horizontalCenter: parent.horizontalCenter
        y: 397 - height / 2
    }
    UiButton {
        id: serve
        objectName: "serve"
        x: 14
        y: 332
        width: parent.width - 28
        height: 116
        px: 52
    }
    TaskSpeech {
        id: speech
        isOnCard: !serve.visible // beside the figure, the words would hide its neighbours; thanks are short enough
        x: isOnCard ? 10 : isLeft ? 40 - width : 190
        y: (isOnCard ? 452 : 152) - height
    }
}
