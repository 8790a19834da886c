import QtQuick
import Vantorel
import "."

Item_Task {
    id: row
    readonly property real more: Math.max(0, words.height - 78) // height that the words need beyond two lines
    completeBg: card
    headIcon: head
    t_Text: words
    itemRoot: wants
    btn_Complete: serve
    reward: pays
    width: 836
    height: 275 + more

    UiCard {
        id: card
        width: parent.width
        height: 264 + row.more
    }
    Picture {
        id: head
        x: 6
        y: card.height - 182 // the portrait stands on the card's lower edge
        width: 180
        height: 180
    }
    UiText {
        id: words
        x: 190
        y: 12
        width: 628
        kind: UiText.Second
        px: 30
    }
    Row {
        id: wants
        x: 190
        y: 94 + row.more
        spacing: 8
    }
    TaskReward {
        id: pays
        x: 520
        y: row.more + (serve.visible ? 84 : 134)
        isTight: serve.visible
    }
    UiButton {
        id: serve
        objectName: "serve"
        quick: true // the player may serve several orders quickly; rows take no tap while they move up
        x: 516
        y: 140 + row.more
        width: 300
        height: 104
        px: 48
    }
}
