import QtQuick
import Vantorel
import "."

TopResourceManager {
    id: root
    mainGroup: bar
    gO_Exp: level
    gO_Energy: energy
    gO_Coin: coins
    gO_Gem: gems
    btn_setting: settings
    newMail: newMail
    teamEnergy: teamEnergy
    btn_DoubleEnergy: twice
    anchors.fill: parent

    Item {
        id: bar
        readonly property real spare: Math.min(width - 1080, 240) / 3 // what a wider screen has left for each counter
        y: ScreenInsets.notch
        width: root.width
        height: 160

        UI_Main_Experience {
            id: level
            objectName: "level"
            x: 16
            y: 18
            width: 124
            height: 124
            lbl_exp: number
            slider_exp: progress
            star: star
            sparks: sparks
            gift: gift
            z: 1 // the star swells over its neighbours

            Picture {
                x: -48
                y: -48
                width: 220
                height: 220
                source: "glow"
                tint: UiPalette.sunTop
                visible: waiting.opacity > 0
                AutoTweenScale {}
            }
            Burst {
                id: sparks
                x: 62
                y: 62
                size: 44
            }
            Item {
                id: star
                anchors.fill: parent
                z: scale > 1 ? 1 : 0 // the swollen star is in front of the bar, which would cross out its number
                transformOrigin: Item.TopLeft
                Picture {
                    anchors.fill: parent
                    source: "2b50"
                }
                UiTitle {
                    id: number
                    anchors.centerIn: parent
                    anchors.verticalCenterOffset: 6
                    width: 80
                    alignment: Qt.AlignCenter
                    px: 44
                    edge: UiPalette.honey.edge
                }
            }
            UiBar {
                id: progress
                y: 104
                x: 8
                width: 108
                height: 26
                ramp: UiPalette.honey
            }
            UiDot {
                id: waiting
                x: 82
                y: -6
                RedPoint { id: gift; bounces: false }
            }
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            anchors.horizontalCenterOffset: 16
            y: 18
            spacing: 8

            UI_Currency_Item {
                id: energy
                objectName: "energy"
                currency: UI_Currency_Item.Energy
                width: 254 + bar.spare
                icon: "26a1"

                UiDot {
                    x: 44 // further left, the dot would seem to belong to the level's star
                    y: -10
                    RedPoint { id: teamEnergy; bounces: false }
                }
            }
            UI_Currency_Item {
                id: coins
                objectName: "coins"
                currency: UI_Currency_Item.Coins
                width: 282 + bar.spare
                icon: "1fa99"
            }
            UI_Currency_Item {
                id: gems
                objectName: "gems"
                currency: UI_Currency_Item.Gems
                width: 254 + bar.spare
                icon: "1f48e"
            }
        }
        UiButton {
            id: settings
            objectName: "settings"
            anchors.right: parent.right
            anchors.rightMargin: 16
            y: 26
            width: 88
            height: 88
            radius: 44
            ramp: UiPalette.cream
            icon: "2699-fe0f"

            UiDot {
                x: 54
                y: -12
                RedPoint { id: newMail; bounces: false }
            }
        }
        UiButton {
            id: twice
            objectName: "twice"
            x: energy.parent.x + 198 // beside the timer, and out of a finger's way to the plus
            y: 122
            width: 92
            height: 56
            radius: 28
            px: 32
            ramp: UiPalette.honey
        }
    }
}
