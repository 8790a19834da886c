import QtQuick
import Vantorel
import "."

UIPanel_CheckPointGrowthFund {
    mainGroup: room
    maskGroup: wall
    autoChangeMaskAlphaWhenCovered: false // the panel stays in sight behind the tip that tells what a gift is
    t_title: room.title
    t_level: level
    t_tips: tips
    scrollManager: list
    t_buyTitle: room.offer
    t_levels: room.levels
    btn_buy: room.buy
    go_bought: room.bought
    t_bought: room.yours
    anchors.fill: parent

    TouchItem {
        id: wall
        anchors.fill: parent
        GreenhouseWall { anchors.fill: parent }
    }
    GreenhouseRoom {
        id: room

        FundTrellis {
            x: 14
            y: list.y - 16
            width: 1052
            height: room.foot + 60 - y
        }
        RecyclingList {
            id: list
            y: room.head + 350
            width: 1080
            height: room.foot - y
            view: scroll
            cell: Component { Item_CheckPointGrowthFund {} }

            Flickable {
                id: scroll
                objectName: "scroll"
                anchors.fill: parent
                clip: true
            }
        }
        UiFrame {
            x: 250
            y: room.head + 146
            width: 800
            height: 180
            radius: 52
            band: 12
        }
        UiText {
            id: level
            x: 330
            y: room.head + 160
            width: 680
            height: 60
            px: 50
            weight: Font.Bold
            shrinks: true
        }
        UiText {
            id: tips
            x: 330
            y: room.head + 220
            width: 680
            height: 90
            kind: UiText.Second
        }
        UiShadow {
            x: 20
            y: room.head + 318
            width: 270
            height: 56
        }
        Picture {
            x: 6
            y: room.head + 76
            width: 290
            height: 290
            source: "Figures[Rozez_0]"
        }
    }
}
