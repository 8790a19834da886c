import QtQuick
import Vantorel
import "."

SelectedItemBar {
    id: root
    showItemBox: itemBox
    showItem: itemPicture
    showTip_ItemName: itemName
    showTip_ItemDescribe: itemLine
    swallowLayout: wishes
    btn_MergeTutorial: help
    btn_needleTutor: needles
    btn_ItemTips: info
    btn_Sell: sell
    btn_RevokeSell: revoke
    btn_Unlock: unlock
    btn_Needle: needle
    btn_Speed: use
    btn_ClearCDbyGem: hurry
    btn_ClearCDbyAD: hurryAd
    btn_OpenBox: openBox
    width: 1080
    height: 118

    component Action: UiButton {
        width: 176
        height: 118
        px: 42
    }

    UiCard {
        x: 14
        width: actions.x - x - 14
        height: 118
        UiTray {
            id: itemBox
            x: 12
            y: 12
            width: 102
            height: 90
        }
        IconRoot {
            id: itemPicture
            x: 19
            y: 14
            width: 88
            height: 88
        }
        Row {
            anchors.horizontalCenter: itemPicture.horizontalCenter
            y: 77
            spacing: -4
            Repeater {
                model: root.rarity
                Picture {
                    width: 28
                    height: 28
                    source: "2b50"
                }
            }
        }
        Column {
            anchors {
                verticalCenter: parent.verticalCenter
                verticalCenterOffset: -4 // the card has a thicker lower edge
            }
            x: itemName.visible ? 126 : 30
            width: parent.width - x - 36 - wishes.width * wishes.scale
            spacing: -4
            UiText {
                id: itemName
                width: parent.width
                px: 38
                weight: Font.Bold
                lines: 1
                shrinks: true
            }
            UiText {
                id: itemLine
                width: parent.width
                alignment: itemName.visible ? Qt.AlignLeft : Qt.AlignHCenter
                kind: UiText.Second
                px: itemName.visible ? 32 : 36
                lines: 2
                shrinks: true
            }
        }
        Row {
            id: wishes
            x: parent.width - width - 30
            y: 10
            spacing: 40
            transformOrigin: Item.TopRight
            scale: .6
        }
    }
    Row {
        id: actions
        x: 1066 - width
        spacing: 12
        // Players who sell several items quickly may hit a bubble by mistake: no price must appear where "Sell" was.
        readonly property bool isTurned: (unlock.visible || hurry.visible) && !sell.visible
        layoutDirection: isTurned ? Qt.RightToLeft : Qt.LeftToRight
        Action {
            id: needles
            objectName: "needles"
            ramp: UiPalette.cream
        }
        Action {
            id: help
            objectName: "howTo"
            width: 118
            ramp: UiPalette.blue
            text: "?"
            px: 64
        }
        Action {
            id: info
            objectName: "info"
            width: actions.isTurned ? sell.width : 118
            ramp: UiPalette.blue
            text: "i"
            px: 64
        }
        Action {
            id: openBox
            objectName: "openBox"
            ramp: UiPalette.honey
        }
        Action {
            id: hurryAd
            objectName: "hurryAd"
            ramp: UiPalette.blue
        }
        Action {
            id: hurry
            objectName: "hurry"
            ramp: UiPalette.berry
            costs: true
            icon: "1f48e"
        }
        Action {
            id: needle
            objectName: "needle"
            ramp: UiPalette.honey
            costs: true
        }
        Action {
            id: unlock
            objectName: "unlock"
            ramp: UiPalette.berry
            costs: true
            icon: "1f48e"
        }
        Action {
            id: use
            objectName: "booster"
            ramp: UiPalette.green
            costs: true
        }
        Action {
            id: sell
            objectName: "sell"
            ramp: UiPalette.teal
            costs: true
            icon: "1fa99"
        }
        Action {
            id: revoke
            objectName: "revoke"
            ramp: UiPalette.cream
            icon: "1fa99"
        }
    }
}
