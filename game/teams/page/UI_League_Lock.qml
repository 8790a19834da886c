import QtQuick
import Vantorel
import "."

LeagueLock {
    txtTitle: house.sign
    txtRewardTip: tip
    txtReward: reward
    txtUnLockTip: level
    btnJoin: join
    btnLevel: padlock
    txtLevel: number
    anchors.fill: parent

    ClubLane {
        anchors.fill: parent
        horizon: 1180 + ScreenInsets.notch
        path: 640
    }
    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        y: ScreenInsets.notch
        width: 1080

        ClubHouse {
            id: house
            y: 320
            isOpen: false

            Picture {
                x: 250
                y: 752
                width: 170
                height: 130
                source: "1f408"
            }
            Item {
                id: padlock
                x: 420
                y: 590
                width: 240
                height: 240
                Picture {
                    anchors.fill: parent
                    source: "1f512"
                }
                UiTitle {
                    id: number
                    y: 118
                    width: 240
                    px: 84
                    outline: 6
                    alignment: Qt.AlignHCenter
                    edge: UiPalette.honey.edge
                }
            }
        }
        UiCard {
            x: 110
            y: 1330
            width: 860
            height: level.visible ? 300 : 204
            radius: 44
        }
        UiText {
            id: tip
            x: 150
            y: 1358
            width: 780
            height: 70
            px: 50
            weight: Font.Bold
            lines: 1
            shrinks: true
            alignment: Qt.AlignCenter
        }
        UiText {
            id: reward
            x: 150
            y: 1432
            width: 780
            height: 60
            kind: UiText.Second
            px: 42
            lines: 1
            shrinks: true
            alignment: Qt.AlignCenter
        }
        UiText {
            id: level
            x: 150
            y: 1510
            width: 780
            height: 90
            px: 50
            weight: Font.Bold
            color: UiPalette.coral.lip
            lines: 1
            shrinks: true
            alignment: Qt.AlignCenter
        }
        UiButton {
            id: join
            objectName: "joinTeams"
            x: 190
            y: 1700
            width: 700
            height: 176
            radius: 68
            px: 76
            ramp: UiPalette.honey
            pulse: true
        }
    }
}
