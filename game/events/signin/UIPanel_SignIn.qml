import QtQuick
import Vantorel
import "."

UIPanel_SignIn {
    id: panel
    mainGroup: page
    maskGroup: wall
    autoChangeMaskAlphaWhenCovered: false // the panel stays in sight behind the store's questions
    t_title: page.title
    window: window
    trans_skinBanner: figure
    btn_PreviewSkin: magnifier
    t_outfit: outfit
    t_offer: offer
    btn_buy: buy
    t_bought: bought
    trans_content: drawers
    uiType: UIPanelBase.BASE // the popup with a reward doesn't close the panel
    anchors.fill: parent

    TouchItem {
        id: wall
        anchors.fill: parent

        UiBackdrop {
            anchors.fill: parent
            color: UiPalette.berry.lip
            foot: UiPalette.berry.edge
        }
        UiAwning {
            width: parent.width
            height: plain + 34
            plain: ScreenInsets.notch + 150
            color: UiPalette.berry.base
            stripes: 2 * Math.round(width / 196) + 1
        }
    }
    TailorPage {
        id: page
        readonly property real card: height - 1464 // where the card with the outfit's name and price begins

        TailorWindow {
            id: window
            x: 40
            y: 30
            height: page.card + 24
            TailorFigure { id: figure }
            Picture {
                x: 242
                y: parent.height * .36
                width: 92
                height: 92
                source: "2728"
            }
            Picture {
                x: 640
                y: parent.height * .3
                width: 76
                height: 76
                source: "2728"
            }
        }
        UiButton {
            id: magnifier
            objectName: "preview"
            x: 886
            y: page.card - 98
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.blue
            icon: "1f50d"
            iconPx: 72
        }
        UiCard {
            x: 60
            y: page.card
            width: 960
            height: 148
            radius: 50

            Picture {
                x: 22
                y: 16
                width: 108
                height: 108
                source: "1f451"
            }
            UiText {
                id: outfit
                x: 144
                y: 20
                width: 480
                height: 60
                px: 48
                weight: Font.Bold
                shrinks: true
            }
            UiText {
                id: offer
                x: 144
                y: 80
                width: 480
                height: 46
                kind: UiText.Second
                shrinks: true
            }
            PayButton {
                id: buy
                objectName: "buy"
                x: 650
                y: 16
                width: 288
                height: 112
                radius: 46
                px: 56
            }
            UiTitle {
                id: bought
                x: 640
                y: 16
                width: 300
                height: 112
                px: 52
                alignment: Qt.AlignCenter
                edge: UiPalette.green.edge
                shrinks: true
            }
        }

        Item { // the week's thread
            id: thread
            readonly property real step: 143
            x: 76
            y: page.card + 158

            Rectangle {
                x: 36
                y: 28
                width: 6 * thread.step
                height: 16
                radius: 8
                color: UiPalette.berry.edge
            }
            Rectangle {
                x: 36
                y: 31
                width: Math.max(0, panel.progress_day - 1) * thread.step
                height: 9
                radius: 4
                color: UiPalette.coral.light
            }
            Repeater {
                model: 7
                TailorButton {
                    x: index * thread.step
                    sewn: index + 1 <= panel.progress_day
                }
            }
            Picture {
                x: (panel.progress_day - 1) * thread.step - 4
                y: -50
                width: 104
                height: 104
                rotation: 40
                source: "1faa1"
            }
        }
        TailorDresser {
            x: 20
            y: page.card + 240
            height: 1218
        }
        Column {
            id: drawers
            x: 50
            y: page.card + 260
            spacing: 4
        }
    }
}
