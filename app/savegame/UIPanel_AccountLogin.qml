import QtQuick
import Vantorel
import "."

UIPanel_AccountLogin {
    mainGroup: page
    maskGroup: sky
    autoChangeMaskAlphaWhenCovered: false // the page can still be seen behind its questions
    lbl_Title: title
    btn_Email: email
    btn_Google: games
    btn_Facebook: friends
    lbl_AccountTitle: account.title
    lbl_Account: account.text
    btn_Copy: copy
    lbl_StateTitle: saved.title
    lbl_LoginState: saved.text
    btn_Save: save
    btn_Recovery: recovery
    cat: cat
    stars: stars
    anchors.fill: parent

    component Balloon: SignInBalloon {
        basket: Qt.point(540 + knot - x, 1330 - y)
        property double knot // where the string is tied, from the basket's middle
    }
    component Card: Item {
        property alias title: title
        property alias text: text
        property double room: 312
        y: 1262
        width: 372
        height: 176
        UiCard { anchors.fill: parent; radius: 36 }
        UiText { id: title; x: 30; y: 24; px: 34; weight: Font.DemiBold; color: UiPalette.ink2 }
        UiText {
            id: text
            x: 30
            y: title.text ? 68 : 20
            width: parent.room
            height: title.text ? 64 : 128
            px: 46
            weight: Font.Bold
            alignment: Qt.AlignLeft | Qt.AlignVCenter
            shrinks: true
            transformOrigin: Item.Left // the text grows for a moment when the game has been saved
        }
    }

    TouchItem { anchors.fill: parent } // outside of the page, which takes no touches while it comes
    BalloonSky { id: sky; anchors.fill: parent }
    Item {
        id: page
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        Item {
            anchors.centerIn: parent
            width: 1080
            height: 2160

            Balloon { id: email; objectName: "email"; x: 70; y: 420; knot: -100; lean: -5; icon: "2709-fe0f" }
            Balloon { id: games; objectName: "games"; x: 402; y: 350; ramp: UiPalette.berry; icon: "1f3ae" }
            Balloon { id: friends; objectName: "friends"; x: 734; y: 420; knot: 100; lean: 5; ramp: UiPalette.blue; icon: "1f465" }

            Picture { id: cat; x: 424; y: 1088; width: 232; height: 232; source: "1f431" }
            Picture { x: 390; y: 1276; width: 300; height: 300; source: "catbasket" }
            Burst { id: stars; x: 540; y: 1250; size: 64; speed: 900; life: 1.2 }

            Card {
                id: account
                x: 30
                room: copy.visible ? 230 : 312
                UiButton {
                    id: copy
                    objectName: "copy"
                    x: 268
                    y: 36
                    width: 88
                    height: 92
                    radius: 34
                    ramp: UiPalette.blue
                    icon: "1f4cb"
                    iconPx: 56
                }
            }
            Card { id: saved; x: 678 }

            UiButton { id: save; objectName: "save"; x: 92; y: 1560; width: 420; height: 146; radius: 58; px: 60 }
            UiButton {
                id: recovery
                objectName: "recovery"
                x: 568
                y: 1560
                width: 420
                height: 146
                radius: 58
                px: 60
                ramp: UiPalette.cream
            }
            UiRibbon { id: title; x: 190; y: 130; width: 700; height: 134; px: 68; ramp: UiPalette.blue }
            UiButton {
                objectName: "close"
                x: 936
                y: 140
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.coral
                icon: "cross"
            }
        }
    }
}
