import QtQuick
import Vantorel
import "."

PackagePanel {
    id: panel
    mainGroup: page
    maskGroup: mask
    text_des: words
    text_originalPrice: oldPrice
    text_gemNum: gems
    text_discount: discount
    text_countDown: clock
    btn_Buy: buy
    lid: lid
    clasps: clasps
    rewardGrid: things
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    property bool hasTag: true // with the time that is left
    readonly property double swing: Math.sin((opened - .5) * Math.PI) // of the lid: -1 shut, 0 upright, 1 open

    UiMask {
        id: mask
        rays: .8
        glow: 1
        lightY: 640
    }
    Item {
        id: page
        anchors.centerIn: parent
        width: 1080
        height: 2160

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        TouchItem { x: 40; y: 852; width: 1000; height: 1254 } // a touch on it is none beside it

        PackageCase { x: 40; y: 852; width: 1000; height: 780; kind: panel.kind; part: PackageCase.Tray }
        Item {
            id: things
            x: 104
            y: 912
            width: 872
            height: 536
        }
        Item {
            visible: panel.swing > 0
            x: 52
            y: 176
            width: 976
            height: 670
            transform: Scale { origin.y: 676; yScale: panel.swing }

            PackageCase { id: lid; anchors.fill: parent; kind: panel.kind; part: PackageCase.Lid }
            UiTitle {
                id: gems
                x: 478
                y: 500
                width: 350
                px: 120
                outline: 8
                alignment: Qt.AlignHCenter
                edge: UiPalette.blue.edge
            }
        }
        PackageCase {
            visible: panel.swing < 0
            x: 52
            y: 852
            width: 976
            height: 670
            transform: Scale { yScale: -panel.swing }
            kind: panel.kind
            part: PackageCase.Cover
        }
        PackageCase { id: clasps; x: 222; y: 1482; width: 636; height: 112; kind: panel.kind; part: PackageCase.Clasps }

        // What it costs.
        UiFrame { x: 50; y: 1716; width: 980; height: 390 }
        UiText {
            id: words
            x: 316
            y: 1752
            width: 660
            height: 112
            px: 38
            weight: Font.DemiBold
            alignment: Qt.AlignCenter
        }
        Picture { x: -16; y: 1786; width: 340; height: 340; source: panel.figure }
        UiText {
            id: oldPrice
            x: 300
            y: 1932
            width: 160
            px: 50
            weight: Font.Bold
            color: UiPalette.ink2
            alignment: Qt.AlignHCenter
            Rectangle {
                visible: oldPrice.text !== ""
                anchors.centerIn: parent
                width: 164
                height: 8
                radius: 4
                rotation: -8
                color: UiPalette.coral.base
            }
        }
        PayButton {
            id: buy
            objectName: "buy"
            x: 470
            y: 1884
            width: 500
            height: 172
            radius: 72
            px: 92
            pulse: true
        }

        // Time left, on the luggage tag.
        Item {
            visible: panel.hasTag
            x: 790
            y: 1566
            rotation: 8
            transformOrigin: Item.TopLeft
            UiCard { y: 20; width: 250; height: 112; radius: 26 }
            Picture { x: 18; y: 42; width: 66; height: 66; source: "23f0" }
            UiText {
                x: 90
                y: 20
                width: 146
                height: 108
                px: 40
                lines: 1
                weight: Font.Bold
                alignment: Qt.AlignVCenter
                text: clock.text
                ClockItem { id: clock }
            }
        }

        Item {
            opacity: Math.max(0, panel.swing)
            anchors.fill: parent
            UiRibbon { x: 150; y: 84; width: 780; height: 144; px: 72; ramp: UiPalette.honey; text: panel.title }
            DiscountSeal { id: discount; x: 8; y: 176 }
        }
        UiButton {
            objectName: "close"
            x: 944
            y: 96
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
