import QtQuick
import Vantorel
import "."

UIPanel_InviteFriends {
    mainGroup: frame
    maskGroup: mask
    t_title: frame.ribbon
    t_text: words
    t_friend: yourFriend.title
    t_friendGets: yourFriend.words
    t_you: you.title
    t_RewardCount: energy
    t_desc: you.words
    btn_share1: share
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    component Side: UiCard { // what the friend or the player gets
        property alias title: title
        property alias words: words
        width: 404
        height: 392
        UiText {
            id: title
            x: 20
            y: 24
            width: parent.width - 40
            px: 44
            weight: Font.Bold
            lines: 1
            shrinks: true
            alignment: Text.AlignHCenter
        }
        UiText {
            id: words
            x: 24
            y: 272
            width: parent.width - 48
            height: 100
            px: 36
            weight: Font.DemiBold
            color: UiPalette.ink2
            alignment: Qt.AlignCenter
        }
    }

    UiMask {
        id: mask
        rays: .6
        glow: .8
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        LongTable {
            width: parent.width
            Picture { // a letter on the free chair
                x: 358
                y: 268
                width: 120
                height: 120
                source: "1f48c"
                AutoTweenScale { tweenScale: 1.12 }
            }
        }
        UiText {
            id: words
            width: parent.width
            px: 42
            weight: Font.DemiBold
            alignment: Text.AlignHCenter
        }
        Row {
            spacing: parent.width - 808
            Side {
                id: yourFriend
                UiPlate { x: 117; y: 90; width: 170; height: 170; ramp: UiPalette.blue; icon: "1f3e1" }
            }
            Side {
                id: you
                UiPlate { id: energy; x: 117; y: 90; width: 170; height: 170; icon: "26a1" }
            }
        }
        buttons: UiButton {
            id: share
            objectName: "share"
            width: 520
            height: 156
            radius: 60
            px: 62
            icon: "1f48c"
            pulse: true
        }
    }
}
