import QtQuick
import Vantorel
import "."

UIPanel_CardGroup {
    id: panel
    mainGroup: page
    maskGroup: square
    t_title: title
    t_LeftTime: time.clock
    btn_shop: shop
    btn_ShowTip: guide
    trans_Grid: pockets
    opened: opened
    t_RewardDesc: prizeName
    slider_Progress: bar
    t_Complete: complete
    rewards: prizes
    btn_Claim: claim
    autoChangeMaskAlphaWhenCovered: false
    anchors.fill: parent

    TouchItem { // the square in front of the post office
        id: square
        anchors.fill: parent

        Rectangle { // so that nothing behind the panel is drawn
            anchors.fill: parent
            color: UiPalette.night
        }
        AutoScreenScale {
            Picture {
                x: -60
                y: -240
                width: 1200
                height: 2400
                source: "chapter02_Skin"
                opacity: .67 // dark, as in the evening
            }
        }
    }
    BelowCounters {
        id: page
        height: 1984

        UI_Base {
            enterActionDescription_: "Comes with its wall"
            outActionDescription_: "Goes with its wall"
        }
        UiFrame { // the stand
            x: 24
            y: 66
            width: 1032
            height: 1560
            radius: 60
            band: 24
        }
        ClockPlate {
            id: time
            x: 96
            y: 156
            width: 280
            height: 80
        }
        UiButton {
            id: shop
            objectName: "shop"
            x: 620
            y: 142
            width: 370
            height: 112
            radius: 44
            ramp: UiPalette.honey
            icon: "2b50"
        }
        Grid {
            id: pockets
            x: 62
            y: 286
            columns: 2
            columnSpacing: 20
            rowSpacing: 32
        }
        Item {
            x: 24
            y: 1672

            UiCard {
                width: 1032
                height: 288
                radius: 52
                ramp: UiPalette.honey
            }
            Picture {
                x: -20
                y: -80
                width: 330
                height: 330
                source: "rays"
                tint: UiPalette.honey.base
            }
            UiChest {
                x: 22
                y: -44
                width: 250
                height: 250
                ramp: UiPalette.berry
                icon: "2b50"
                open: panel.prize === UIPanel_CardGroup.Claimed
                empty: true
                PrizeHop { on: panel.prize === UIPanel_CardGroup.Ready }
            }
            UiText {
                id: prizeName
                x: 300
                y: 32
                width: 270
                height: 60
                px: 48
                weight: Font.Bold
                shrinks: true
            }
            UiBar {
                id: bar
                visible: panel.prize === UIPanel_CardGroup.Ahead
                x: 44
                y: 196
                width: 470
                height: 60
            }
            UiText {
                id: complete
                visible: panel.prize === UIPanel_CardGroup.Claimed
                x: 300
                y: 110
                width: 270
                height: 70
                px: 54
                weight: Font.Bold
                color: UiPalette.tick
                shrinks: true
            }
            UiButton {
                id: claim
                objectName: "claim"
                visible: panel.prize === UIPanel_CardGroup.Ready
                x: 250
                y: 130
                width: 320
                height: 120
                ramp: UiPalette.honey
                pulse: true
            }
            Row {
                x: 600
                y: 36
                spacing: 16
                scale: Math.min(1, 404 / width) // more than two prizes shrink to fit
                transformOrigin: Item.Left
                PrizeRow {
                    id: prizes
                    cell: 194
                }
            }
        }
        UiRibbon {
            id: title
            x: 150
            width: 780
            height: 136
            px: 58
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
        UiButton {
            id: guide
            objectName: "guide"
            x: 24
            y: 12
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.blue
            text: "?"
            px: 66
        }
    }
    CardFace {
        id: opened
        visible: false
        width: 584
        height: 784
    }
}
