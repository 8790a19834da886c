import QtQuick
import Vantorel
import "."

UI_TaskItem {
    id: root
    smoothTweenItem: slide
    taskItemNPCAnim: npc
    btn_OpenTask: more
    rect_BG: card
    itemRoot: wants
    successLight: light
    btn_Complete: serve
    reward: pays
    payBubble: bubble
    t_Pay: pay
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
        RotationAnimation on rotation {
            from: 0
            to: 360
            duration: 4000
            loops: Animation.Infinite
            running: light.visible
        }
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
    UiTray {
        id: bubble
        x: 194
        y: 70
        width: 138
        height: 74
        Picture {
            x: 10
            y: 12
            width: 48
            height: 48
            source: "1fa99"
        }
        UiText {
            id: pay
            x: 62
            y: 9
            height: 54
            alignment: Qt.AlignVCenter
            px: 38
            weight: Font.Bold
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
        anchors.horizontalCenter: parent.horizontalCenter
        y: 370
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
}
