import QtQuick
import Vantorel

TaskReward {
    t_Coins: coins
    star: star
    t_Stars: stars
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
            visible: coins.text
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
            id: star
            visible: stars.text
            width: 54
            height: 54
            source: "2b50"
        }
        Amount { id: stars }
        IconRoot {
            id: extra
            width: 60
            height: 60
        }
    }
}
