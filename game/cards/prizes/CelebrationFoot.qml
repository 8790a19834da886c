import QtQuick
import Vantorel
import "."

// What a celebration pays, and the button that pays it.
Item {
    property alias t_Reward: caption
    property alias rewards: prizes
    property alias btn_Claim: claim
    x: 90
    y: 1404
    width: 900
    height: 500

    UiCard {
        width: parent.width
        height: 300
        radius: 48

        UiText {
            id: caption
            y: 24
            width: parent.width
            px: 46
            weight: Font.Bold
            alignment: Qt.AlignHCenter
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 98
            spacing: 28
            PrizeRow {
                id: prizes
                cell: 170
            }
        }
    }
    UiButton {
        id: claim
        objectName: "claim"
        x: 210
        y: 330
        width: 480
        height: 150
        radius: 62
        px: 66
        pulse: true
    }
}
