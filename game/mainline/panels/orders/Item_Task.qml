import QtQuick
import Vantorel
import "."

Item_Task {
    id: row
    readonly property real more: Math.max(0, words.height - 72) // than two lines
    completeBg: card
    headIcon: head
    t_Text: words
    itemRoot: wants
    btn_Complete: serve
    reward: pays
    width: 836
    height: 270 + more

    UiCard {
        id: card
        width: parent.width
        height: 258 + row.more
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
        kind: UiText.Second
        px: 28
    }
    Row {
        id: wants
        x: 184
        y: 90 + row.more
        spacing: 8
    }
    TaskReward {
        id: pays
        x: 520
        y: row.more + (serve.visible ? 80 : 130)
    }
    UiButton {
        id: serve
        objectName: "serve"
        quick: true // one after the other; while they move up, none takes a tap
        x: 516
        y: 134 + row.more
        width: 300
        height: 104
        px: 48
    }
}
