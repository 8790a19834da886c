import QtQuick
import Vantorel

TaskReward {
    id: pay
    property bool isTight // the button below leaves less room
    readonly property bool isRoomy: !coins.text && !isTight // a festival's points have the whole room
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
            width: pay.isRoomy ? 84 : 54
            height: width
            source: "2b50"
        }
        Amount {
            id: stars
            height: star.height
            px: pay.isRoomy ? 56 : 38
        }
        IconRoot {
            id: extra
            width: 60
            height: 60
        }
    }
}
