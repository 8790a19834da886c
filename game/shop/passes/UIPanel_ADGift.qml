import QtQuick
import Vantorel
import "."

UIPanel_ADGift {
    id: panel
    mainGroup: page
    maskGroup: mask
    text_title: title
    text_des: days
    text_free: free
    text_story: story
    btn_buyAD: buy
    text_thanks: thanks
    clock: clock
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask {
        id: mask
        glow: .9
        lightY: 1080
    }
    Item {
        id: page
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        TouchItem {
            id: hanger
            anchors {
                centerIn: parent
                verticalCenterOffset: 24
            }
            width: 650
            height: 1860
            transform: [
                Scale {
                    origin.x: card.knob.x
                    xScale: Math.max(.02, Math.abs(1 - 2 * panel.turned))
                },
                Rotation {
                    origin { x: card.knob.x; y: card.knob.y }
                    angle: panel.swing
                }
            ]

            DoorHanger { id: card; anchors.fill: parent }
            Item {
                id: front
                visible: panel.turned < .5
                anchors.fill: parent

                Picture { y: 316; width: 650; height: 650; source: "glow"; opacity: .8 }
                NoAdvertsSign { x: 95; y: 420; width: 460; height: 460 }
                UiTitle {
                    id: title
                    x: 50
                    y: 896
                    width: 550
                    height: 104
                    px: 86
                    outline: 7
                    alignment: Qt.AlignCenter
                    edge: UiPalette.berry.edge
                }
                UiTitle {
                    id: days
                    x: 50
                    y: 1000
                    width: 550
                    height: 70
                    px: 58
                    outline: 5
                    alignment: Qt.AlignCenter
                    color: UiPalette.sunTop
                    edge: UiPalette.berry.edge
                }
                UiCard { x: 52; y: 1108; width: 546; height: 430; radius: 52; ramp: UiPalette.berry }
                Picture { x: 74; y: 1140; width: 140; height: 140; source: "1f381" }
                UiText {
                    id: free
                    x: 228
                    y: 1146
                    width: 346
                    height: 128
                    px: 50
                    weight: Font.Bold
                    alignment: Qt.AlignLeft | Qt.AlignVCenter
                }
                UiText {
                    id: story
                    x: 84
                    y: 1304
                    width: 270
                    height: 214
                    px: 42
                    color: UiPalette.ink2
                }
                Picture { x: 352; y: 1286; width: 240; height: 240; source: "Figures[William_0]" }
                PayButton {
                    id: buy
                    objectName: "buyPass"
                    x: 78
                    y: 1584
                    width: 494
                    height: 190
                    radius: 78
                    px: 90
                    pulse: true
                }
            }
            Item {
                visible: !front.visible
                anchors.fill: parent

                Picture { y: 460; width: 650; height: 650; source: "glow"; opacity: .8 }
                Picture { x: 115; y: 560; width: 420; height: 420; source: "Figures[William_0]" }
                Picture { x: 195; y: 1360; width: 260; height: 260; source: "1f37f" }
                UiTitle {
                    id: thanks
                    x: 50
                    y: 1010
                    width: 550
                    height: 110
                    px: 86
                    outline: 7
                    alignment: Qt.AlignCenter
                    edge: UiPalette.berry.edge
                }
                UiTitle {
                    x: 50
                    y: 1130
                    width: 550
                    height: 90
                    px: 72
                    outline: 6
                    alignment: Qt.AlignCenter
                    color: UiPalette.sunTop
                    edge: UiPalette.berry.edge
                    text: clock.text
                    ClockItem { id: clock }
                }
            }
        }
        UiButton {
            objectName: "close"
            x: hanger.x + 574
            y: hanger.y - 46
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
