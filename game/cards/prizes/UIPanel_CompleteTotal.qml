import QtQuick
import Vantorel
import "."

UIPanel_CompleteTotal {
    mainGroup: page
    maskGroup: place
    t_Wonderful: wonderful
    t_Complete: stamp
    img_Book: book
    swirl: swirl
    shine: shine
    neighbours: neighbours
    fireworks: fireworks
    foot: foot
    t_Reward: foot.t_Reward
    rewards: foot.rewards
    btn_Claim: foot.btn_Claim
    opensQuietly: true
    anchors.fill: parent

    TouchItem {
        id: place
        anchors.fill: parent
        clip: true

        Picture {
            anchors.centerIn: parent
            width: Math.max(parent.width, parent.height / 2)
            height: 2 * width
            source: "Season1_Band"
        }
    }
    Item {
        id: page
        width: parent.width
        height: parent.height

        UI_Base { outActionDescription_: "Popup goes" }
        BelowCounters {
            id: below
            height: 1984

            Picture {
                id: shine
                x: -160
                y: 44
                width: 1400
                height: 1400
                source: "rays"
                tint: UiPalette.sunTop
            }
            Fireworks {
                id: fireworks
                width: 1080
                height: 800
            }
            UiTitle {
                id: wonderful
                x: 40
                y: 40
                width: parent.width - 80
                px: 92
                outline: 8
                alignment: Qt.AlignHCenter
            }
            CardSwirl {
                id: swirl
                x: 540
                y: 744
            }
            Picture {
                id: book
                x: 300
                y: 504
                width: 480
                height: 480
            }
            Postmark {
                id: stamp
                x: 420
                y: 724
                width: 360
                height: 360
                rotation: -12
                ramp: UiPalette.honey
            }
            Item {
                id: neighbours
                y: 1184
                width: parent.width
                Repeater {
                    model: ["Alex", "Andrew", "Benjamin", "George", "Lena", "Lily", "Max", "William", "Victoria"]
                    Picture {
                        x: index * 104 + 12
                        y: index % 2 * 40
                        width: 230
                        height: 230
                        source: "Figures[" + modelData + "_0]"
                        RedPointAnimation {}
                    }
                }
            }
            CelebrationFoot { id: foot }
        }
    }
}
