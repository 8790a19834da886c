import QtQuick
import Vantorel

TaskReward {
    t_Coins: coins
    extraReward: extra
    width: row.width
    height: row.height

    component Amount: UiText {
        height: 54
        alignment: Qt.AlignVCenter
        px: 38
        weight: Font.Bold
    }

    Row {
        id: row
        spacing: 8
        Picture {
            width: 54
            height: 54
            source: "1fa99"
        }
        Amount { id: coins }
        Item {
            width: 6
            height: 1
        }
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
}
