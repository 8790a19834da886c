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

    property bool hasTag: true // the luggage tag with the time that is left
    readonly property double swing: Math.sin((opened - .5) * Math.PI) // the lid: -1 shut, 0 upright, 1 open

    UiMask {
        id: mask
        rays: .8
        glow: 1
        lightY: 640
    }
    Item {
        id: page
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        Item { // between the bar at the top and the foot, as large as the window allows
            readonly property real above: ScreenInsets.notch + 146
            readonly property real free: parent.height - above - ScreenInsets.foot
            x: (parent.width - width) / 2
            y: above + Math.max(0, free - height) / 2
            width: 1080
            height: 2040
            scale: Math.min(1, free / height)
            transformOrigin: Item.Top

            TouchItem { anchors.fill: parent } // a tap on the case doesn't close the panel, as one beside it does

            PackageCase { x: 40; y: 768; width: 1000; height: 780; kind: panel.kind; part: PackageCase.Tray }
            Item {
                id: things
                x: 104
                y: 828
                width: 872
                height: 536
            }
            Item {
                x: 52
                y: 92
                width: 976
                height: 670
                // Never 0: the lid is painted before it moves.
                transform: Scale { origin.y: 676; yScale: Math.max(.001, panel.swing) }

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
                y: 768
                width: 976
                height: 670
                transform: Scale { yScale: -panel.swing }
                kind: panel.kind
                part: PackageCase.Cover
            }
            PackageCase { id: clasps; x: 222; y: 1398; width: 636; height: 112; kind: panel.kind; part: PackageCase.Clasps }

            // The price.
            UiFrame { x: 50; y: 1632; width: 980; height: 390 }
            UiText {
                id: words
                x: 316
                y: 1668
                width: 660
                height: 112
                px: 38
                weight: Font.DemiBold
                alignment: Qt.AlignCenter
            }
            Picture { x: -10; y: 1700; width: 340; height: 340; source: panel.figure }
            UiText {
                id: oldPrice
                x: 310
                y: 1850
                width: 152
                px: 46
                weight: Font.Bold
                color: UiPalette.ink2
                alignment: Qt.AlignHCenter
                Rectangle {
                    visible: oldPrice.text !== ""
                    anchors.centerIn: parent
                    width: 156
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
                y: 1800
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
                y: 1482
                rotation: 8
                transformOrigin: Item.TopLeft
                Rectangle { x: 26; y: -36; width: 7; height: 72; radius: 3; rotation: 12; color: UiPalette.sunLow }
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
                UiRibbon { x: 150; y: 0; width: 780; height: 144; px: 72; ramp: UiPalette.honey; text: panel.title }
                DiscountSeal { id: discount; x: 8; y: 92 }
            }
            UiButton {
                objectName: "close"
                x: 944
                y: 12
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.coral
                icon: "cross"
            }
        }
    }
}
