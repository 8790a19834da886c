import QtQuick
import Vantorel

Item_Task {
    completeBg: card
    headIcon: head
    t_Text: words
    itemRoot: wants
    btn_Complete: serve
    t_Coins: coins
    extraReward: extra
    width: 836
    height: 270

    component Amount: UiText {
        height: 54
        alignment: Qt.AlignVCenter
        px: 38
        weight: Font.Bold
    }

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
    Row {
        x: 520
        y: serve.visible ? 80 : 130
        spacing: 8
        Picture {
            width: 54
            height: 54
            source: "1fa99"
        }
        Amount { id: coins }
        Picture {
            width: 54
            height: 54
            source: "2b50"
        }
        Amount { text: "1" }
        IconRoot {
            id: extra
            width: 60
            height: 60
        }
    }
    UiButton {
        id: serve
        objectName: "serve"
        x: 516
        y: 134
        width: 300
        height: 104
        px: 48
    }
}
