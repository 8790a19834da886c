import QtQuick
import Vantorel
import "."

Item_Task {
    completeBg: card
    headIcon: head
    t_Text: words
    itemRoot: wants
    btn_Complete: serve
    reward: pays
    width: 836
    height: 270

    UiCard {
        id: card
        width: parent.width
        height: 258
    }
    Picture {
        id: head
        x: 14
        y: 22
        width: 150
        height: 150
    }
    UiText {
        id: words
        x: 184
        y: 14
        width: 630
        height: 72
        kind: UiText.Second
        px: 28
    }
    Row {
        id: wants
        x: 184
        y: 90
        spacing: 8
    }
    TaskReward {
        id: pays
        x: 520
        y: serve.visible ? 80 : 130
    }
    UiButton {
        id: serve
        objectName: "serve"
        quick: true // one after the other; while they move up, none takes a tap
        x: 516
        y: 134
        width: 300
        height: 104
        px: 48
    }
}
