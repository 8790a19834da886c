import QtQuick
import Vantorel
import "."

UIPanel_ChangeDoubleEnergy {
    mainGroup: page
    maskGroup: mask
    t_title: title
    t_content2: text
    go_x1Page: once.light
    go_x2Page: twice.light
    go_text_x1: once.level
    go_text_x2: twice.level
    lever: lever
    btn_changeState: turn
    btn_close: close
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    // What a tap spends and what it gives.
    component Bargain: Item {
        id: bargain
        property alias light: light
        property alias level: level
        property int bolts
        property string gives
        x: 64
        width: 520
        height: 260

        UiCard {
            anchors.fill: parent
            radius: 48
            ramp: UiPalette.steel
            opacity: .45
        }
        UiCard {
            id: light
            anchors.fill: parent
            radius: 48
            ramp: UiPalette.honey
            bright: true
        }
        Row {
            x: (232 - width) / 2 + 4
            y: 48
            spacing: -86
            Repeater {
                model: bargain.bolts
                Picture { width: 164; height: 164; source: "26a1" }
            }
        }
        UiSign { x: 240; y: 100; width: 60; height: 60; sign: "next"; outline: 6; edge: UiPalette.steel.edge }
        Picture { x: 318; y: 28; width: 172; height: 172; source: bargain.gives }
        UiTitle {
            id: level
            x: 304
            y: 184
            width: 200
            px: 46
            alignment: Qt.AlignHCenter
        }
    }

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
            id: box
            anchors {
                centerIn: parent
                verticalCenterOffset: 96
            }
            width: 648
            height: 1720

            FuseBox { anchors.fill: parent }
            Bargain {
                id: twice
                y: 168
                bolts: 2
                gives: "1f369"
            }
            Picture { x: 24; y: 410; width: 600; height: 600; source: "glow"; opacity: .6 }
            EnergyLever {
                id: lever
                objectName: "lever"
                x: 150
                y: 446
            }
            Bargain {
                id: once
                y: 1024
                bolts: 1
                gives: "1f36a"
            }
            UiText {
                id: text
                x: 64
                y: 1304
                width: 520
                height: 150
                px: 46
                weight: Font.DemiBold
                color: UiPalette.milk
                alignment: Qt.AlignCenter
            }
            UiButton {
                id: turn
                objectName: "turn"
                x: 90
                y: 1476
                width: 468
                height: 164
                radius: 68
                px: 66
            }
            UiCard {
                x: 20
                y: -48
                width: 608
                height: 164
                radius: 46
                ramp: UiPalette.honey
                bright: true
            }
            UiTitle {
                id: title
                x: 40
                y: -48
                width: 568
                height: 156
                px: 76
                outline: 6
                alignment: Qt.AlignCenter
                edge: UiPalette.honey.edge
            }
            UiButton {
                id: close
                objectName: "close"
                x: 574
                y: -120
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.coral
                icon: "cross"
            }
        }
    }
}
