import QtQuick
import Vantorel
import "."

UIPanel_CompleteCardGroup {
    mainGroup: page
    maskGroup: place
    img_Group: picture
    t_Wonderful: wonderful
    t_GroupName: name
    cards: cards
    t_Complete: stamp
    confetti: confetti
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
            id: picture
            anchors.centerIn: parent
            width: Math.max(parent.width, parent.height / 2)
            height: 2 * width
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

            UiTitle {
                id: wonderful
                y: 40
                width: parent.width
                px: 110
                outline: 9
                alignment: Qt.AlignHCenter
            }
            UiTitle {
                id: name
                y: 174
                width: parent.width
                px: 58
                alignment: Qt.AlignHCenter
                color: UiPalette.sunTop
            }
            Item {
                id: cards
                x: 130
                y: 284
                width: 820
                height: 1080
            }
            CelebrationFoot { id: foot }
            Postmark {
                id: stamp
                x: 310
                y: 604
                width: 460
                height: 460
                rotation: -12
            }
            Confetti {
                id: confetti
                x: 540
                y: 824
                ring: 200
            }
        }
    }
}
