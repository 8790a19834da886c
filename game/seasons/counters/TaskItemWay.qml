import QtQuick
import Vantorel

// How many hearts there are, or how far a season's points are on their way to the next gift.
TaskItemNeed {
    id: way
    property int board
    icon: icon
    t_ItemNum: count
    bar: bar
    completeTag: tick
    info: info
    width: 700
    height: 178

    UiBar {
        id: bar
        x: 150
        y: 48
        width: 530
        height: 80
        text: count.text
    }
    Picture {
        y: -94
        width: 170
        height: 170
        rotation: 4 * Math.sin(x / 16)
        FairRider {
            bar: bar
            board: way.board
        }
    }
    IconRoot {
        id: icon
        x: 14
        y: 18
        width: 132
        height: 132
    }
    UiText {
        id: count
        visible: false
    }
    UiDot {
        id: tick
        x: 96
        y: 98
        height: 62
        ramp: UiPalette.green
        icon: "tick"
    }
    ShowItemInfo {
        id: info
        anchors.fill: icon
    }
}
