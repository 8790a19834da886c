import QtQuick
import Vantorel
import "."

UIPanel_Match_7DayPass {
    id: panel
    mainGroup: page
    maskGroup: table
    autoChangeMaskAlphaWhenCovered: false // the paint box stays to be seen behind what the store says
    t_title: title
    lid: lid
    t_count: count
    t_lives: lives
    btn_buy: buy
    t_bought: bought
    brush: brush
    trans_content: pans
    uiType: UIPanelBase.BASE // the paint box comes back after a purchase
    anchors.fill: parent

    TouchItem {
        id: table
        anchors.fill: parent

        PaintBoxPart {
            anchors.fill: parent
            piece: PaintBoxPart.Table
        }
        Picture {
            anchors.horizontalCenter: parent.horizontalCenter
            y: -300
            width: 1600
            height: 1500
            source: "glow"
            tint: UiPalette.lamp
            opacity: .7
        }
    }
    BelowCounters {
        id: page

        UI_Base {
            enterActionDescription_: "Comes with its wall"
            outActionDescription_: "Goes with its wall"
        }
        Item {
            id: lid
            width: parent.width
            height: 578

            PaintBoxPart {
                x: 26
                y: 74
                width: 1028
                height: 504
                piece: PaintBoxPart.Lid
            }
            Picture {
                x: 140
                y: 204
                width: 360
                height: 360
                source: "Figures[Benjamin_0]"
            }
            UiRibbon {
                id: title
                x: 150
                width: 780
                height: 140
                px: 78
                ramp: UiPalette.honey
            }
            Picture {
                x: 660
                y: 152
                width: 112
                height: 112
                source: "1f381"
            }
            UiTitle {
                id: count
                x: 782
                y: 174
                px: 66
                edge: UiPalette.berry.edge
            }
            Picture {
                x: 660
                y: 262
                width: 112
                height: 112
                source: "2764-fe0f"
            }
            UiTitle {
                id: lives
                x: 782
                y: 284
                px: 66
                edge: UiPalette.coral.edge
            }
            PayButton {
                id: buy
                objectName: "buy"
                x: 622
                y: 392
                width: 372
                height: 130
                radius: 56
                px: 68
            }
            UiTitle {
                id: bought
                x: 622
                y: 392
                width: 372
                height: 130
                px: 68
                alignment: Qt.AlignCenter
                edge: UiPalette.green.edge
                shrinks: true
            }
        }
        UiButton {
            objectName: "close"
            x: 936
            y: 8
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }

        PaintBoxPart {
            x: 26
            y: 590
            width: 1028
            height: 1420
            piece: PaintBoxPart.Box
        }
        Repeater {
            model: [170, 810]
            PaintBoxPart {
                x: modelData
                y: 560
                width: 100
                height: 48
                piece: PaintBoxPart.Hinge
            }
        }
        Flow {
            id: pans
            x: 55
            y: 718
            width: 980
            spacing: 10
        }
        Item { // the week, painted so far
            // How far the week is painted, from its first dot on.
            id: week
            readonly property real way: 139 * (panel.progress_day - 1)
            x: 70
            y: 628

            PaintBoxPart {
                width: 926
                height: 76
                piece: PaintBoxPart.Trough
            }
            Item {
                width: Math.max(0, 72 + week.way)
                height: 76
                clip: true
                PaintBoxPart {
                    width: 926
                    height: 76
                    piece: PaintBoxPart.Week
                }
            }
            Picture {
                // At the end of the week the brush leans inwards, or it would leave the screen.
                id: brush
                x: week.way - 6
                y: -184
                width: 250
                height: 250
                transformOrigin: Item.BottomLeft
                rotation: 22 - 20 * Math.max(0, panel.progress_day - 5)
                source: "1f58c-fe0f"
            }
        }
    }
}
