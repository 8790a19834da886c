import QtQuick
import Vantorel
import "."

UIPanel_Match_Complation_Active {
    mainGroup: page
    maskGroup: room
    t_Title: ribbon
    view: view
    t_Collect: count
    counter: counter
    chest: chest
    trans_reward: prizes
    btn_Continue: go
    confetti: confetti
    opensQuietly: true
    autoChangeMaskAlphaWhenCovered: false // the studio stays to be seen behind the prizes of a chest
    anchors.fill: parent

    TouchItem {
        id: room
        anchors.fill: parent

        StudioRoom {
            id: studio
            anchors.fill: parent
            lightY: scene.y + 820
            floor: scene.y + 1500
        }
        Item {
            width: parent.width
            height: studio.floor
            clip: true
            Picture {
                anchors.horizontalCenter: parent.horizontalCenter
                y: studio.lightY - height / 2
                width: 1100
                height: 1100
                scale: 2
                source: "rays"
                tint: UiPalette.lamp
            }
        }
    }
    Item {
        id: page
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Comes with its wall"
            outActionDescription_: "Goes with its wall"
        }
        Item {
            id: scene
            anchors.centerIn: parent
            width: 1080
            height: 2160

            EaselWood {
                x: 500
                y: 150
                width: 80
                height: 300
            }
            EaselWood {
                x: 110
                y: 1100
                width: 64
                height: 860
                rotation: 12
            }
            EaselWood {
                x: 906
                y: 1100
                width: 64
                height: 860
                rotation: -12
            }
            UiGoldFrame {
                x: 50
                y: 330
                width: 980
                height: 976
                band: 32
                JigsawCloseUp {
                    id: view
                    x: 32
                    y: 32
                }
            }
            Picture {
                x: -40
                y: 1010
                width: 350
                height: 350
                source: "Figures[Benjamin_0]"
            }
            EaselWood {
                x: 24
                y: 1322
                width: 1032
                height: 70
                radius: 22
            }
            UiCard {
                id: counter
                x: 380
                y: 1286
                width: 320
                height: 106
                ramp: UiPalette.honey
                bright: true
                Picture {
                    x: 26
                    y: 10
                    width: 80
                    height: 80
                    source: "1f9e9"
                }
                UiTitle {
                    id: count
                    x: 104
                    y: 16
                    width: 200
                    px: 58
                    alignment: Qt.AlignHCenter
                    edge: UiPalette.honey.edge
                }
            }
            UI_MatchCollectChestItem {
                id: chest
                x: 800
                y: 1110
                width: 250
                height: 250
            }
            UiRibbon {
                id: ribbon
                x: 130
                y: 150
                width: 820
                height: 150
                px: 84
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 1466
                spacing: 34
                PrizeRow {
                    id: prizes
                    cell: 216
                }
            }
            UiButton {
                id: go
                objectName: "continue"
                x: 190
                y: 1812
                width: 700
                height: 190
                radius: 76
                ramp: UiPalette.honey
                px: 84
                pulse: true
                BtnOutlineFX {}
            }
            Confetti {
                id: confetti
                x: 540
                y: 800
                ring: 260
            }
        }
    }
}
