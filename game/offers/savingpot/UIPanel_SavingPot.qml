import QtQuick
import Vantorel
import "."

UIPanel_SavingPot {
    id: panel
    mainGroup: page
    maskGroup: mask
    t_Title: title
    btn_tutor: help
    jar: jar
    glass: glass
    lid: lid
    spill: spill
    t_MyCount: count
    clockitem: clock
    t_Desc: story
    progress_value: bar
    t_Count1: enough
    t_Count2: most
    go_full: full
    btn_Buy: buy
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask {
        id: mask
        rays: .8
        glow: 1
        lightY: page.y + 760
    }
    Item {
        id: page
        anchors.horizontalCenter: parent.horizontalCenter
        y: Math.max((parent.height - height) / 2, ScreenInsets.notch) + 84 // below the counters, to which prizes fly
        width: 1080
        height: 2160

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        PotShelf { x: 30; y: 1176; width: 1020; height: 70 }
        TouchItem {
            id: jar
            x: 190
            y: 330
            width: 700
            height: 860

            AutoTweenScale { tweenScale: glass.pieces ? 1.015 : 1 }
            PotGlass { id: glass; y: 124 }
            Repeater { // the scale on the glass
                model: 7
                Rectangle {
                    x: 640 - width
                    y: 800 - 590 * index / 6
                    width: index % 2 ? 36 : 62
                    height: 8
                    radius: 4
                    opacity: .9
                }
            }
            PotLid {
                id: lid
                x: -10
                y: -30
                LidRattle { isFull: panel.isFull }
            }
            Burst { id: spill; x: 350; y: 150; source: panel.content; size: 120; ring: 90; speed: 1100 }
            JamLabel { id: count; x: 150; y: 486; icon: panel.content; turn: -2 }
            UiTag { id: full; x: 440; y: 450; turn: 6; visible: panel.isFull }
        }
        Item { // the time that is left, on a tag that hangs from the string
            x: 792
            y: 470
            rotation: 6
            transformOrigin: Item.TopLeft
            Rectangle { x: 22; y: -20; width: 6; height: 50; radius: 3; color: UiPalette.sunLow }
            UiCard { y: 20; width: 252; height: 112; radius: 26; ramp: UiPalette.honey }
            Picture { x: 20; y: 42; width: 62; height: 62; source: "23f0" }
            UiText {
                x: 88
                y: 26
                width: 152
                height: 94
                px: 40
                lines: 1
                shrinks: true
                weight: Font.Bold
                alignment: Qt.AlignLeft | Qt.AlignVCenter
                text: clock.text
                ClockItem { id: clock }
            }
        }
        Picture { x: -20; y: 912; width: 290; height: 290; source: "Figures[Max_0]" }
        Picture { x: 880; y: 1058; width: 136; height: 136; source: "1f36f" }
        Picture { x: 760; y: 250; width: 80; height: 80; source: "2728" }
        Picture { x: 236; y: 540; width: 90; height: 90; source: "2728" }
        Picture { x: 920; y: 860; width: 70; height: 70; source: "2728" }

        TouchItem { anchors.fill: frame }
        UiFrame { id: frame; x: 50; y: 1290; width: 980; height: 720 }
        UiText {
            id: story
            x: 110
            y: 1330
            width: 860
            height: 130
            px: 42
            weight: Font.DemiBold
            alignment: Qt.AlignCenter
        }
        Item {
            x: 165
            y: 1556
            width: 750
            UiBar { id: bar; width: 750; height: 66 }
            Rectangle { x: 496; y: -14; width: 8; height: 84; radius: 4; color: UiPalette.bark }
            UiTag {
                id: enough
                x: 500 - width / 2
                y: -76
                turn: 0
                ramp: panel.canBuy ? UiPalette.green : UiPalette.grey
                Picture { x: -38; y: -4; width: 60; height: 60; source: "1f512"; visible: !panel.canBuy }
                UiSign { x: -32; y: 2; width: 52; height: 52; visible: panel.canBuy; outline: 5; edge: UiPalette.green.edge }
            }
            UiTitle { id: most; x: 660; y: -66; px: 42; edge: UiPalette.bark }
            Picture { x: -54; y: -22; width: 106; height: 106; source: panel.content }
            Picture { x: 700; y: -14; width: 96; height: 96; source: "1f36f" }
        }
        PayButton { id: buy; objectName: "buyPot"; x: 250; y: 1716; width: 580; height: 190; radius: 76; px: 88 }

        UiRibbon { id: title; x: 170; y: 90; width: 740; height: 140; px: 76 }
        UiButton {
            id: help
            objectName: "help"
            x: 40
            y: 104
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.blue
            text: "?"
            px: 64
        }
        UiButton {
            objectName: "close"
            x: 928
            y: 104
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
