import QtQuick
import Vantorel
import "."

UIPanel_Match_ExitGame {
    id: panel
    mainGroup: frame
    maskGroup: mask
    title: frame.ribbon
    note: note
    btn_Home: home
    btn_Retry: again
    go_pass: pass
    offer: offer
    btn_BuyPass: buy
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask {
        id: mask
        glow: .7
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "1f9fa"
        ramp: UiPalette.blue
        MatchHearts { anchors.horizontalCenter: parent.horizontalCenter }
        UiText { id: note; width: parent.width; px: 42; alignment: Text.AlignHCenter }
        Item { // the pass: who buys it goes on with a lost level
            id: pass
            width: parent.width
            height: 230
            UiCard { anchors.fill: parent; ramp: UiPalette.honey }
            Picture { x: 24; y: 30; width: 160; height: 160; source: "1f3a8" }
            UiText {
                id: offer
                x: 200
                y: 20
                width: 330
                height: 184
                px: 36
                weight: Font.DemiBold
                alignment: Qt.AlignVCenter
            }
            PayButton {
                id: buy
                objectName: "buy"
                x: 550
                y: 48
                width: 262
                height: 128
            }
        }
        buttons: [
            UiPopupButton {
                id: home
                objectName: "home"
                ramp: UiPalette.cream
                costs: true
                LifePrice { x: parent.width - 104; y: -42 }
            },
            UiPopupButton {
                id: again
                objectName: "again"
                costs: true
                LifePrice { x: parent.width - 104; y: -42 }
            }
        ]
    }
}
