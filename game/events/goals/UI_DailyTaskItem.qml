import QtQuick
import Vantorel
import "."

UI_DailyTaskItem {
    id: goal
    type: type
    t_TaskDesc: words
    slider_Progress: progress
    reward: reward
    t_WeeklyScore: points
    btn_Claim: claim
    stroke: stroke
    tick: tick
    width: 1000
    height: isClaimed ? 128 : 188
    z: isClaimed ? 0 : 1 // a claimed goal sinks to the end, and passes behind the others

    SheetLine { height: goal.height }
    Rectangle { // the line of a yellow marker
        visible: goal.isReady
        x: 78
        y: 10
        width: 908
        height: 168
        radius: 34
        color: UiPalette.sunTop
        border {
            width: 5
            color: UiPalette.honey.base
        }
    }
    Item {
        x: 96
        y: goal.isClaimed ? 10 : 32
        opacity: goal.isClaimed ? .6 : 1

        Rectangle {
            width: 108
            height: 108
            radius: 54
            color: UiPalette.sky
        }
        Picture {
            id: type
            x: 12
            y: 12
            width: 84
            height: 84
        }
    }
    UiText {
        id: words
        x: 222
        y: goal.isClaimed ? 34 : 28
        width: 390
        height: 60
        px: 42
        weight: Font.Bold
        alignment: Qt.AlignLeft | Qt.AlignVCenter
        shrinks: true
        color: goal.isClaimed ? UiPalette.hint : UiPalette.ink
    }
    RedPen {
        id: stroke
        visible: goal.isClaimed
        x: 212
        y: 40
    }
    RedPen {
        id: tick
        visible: goal.isClaimed
        tick: true
        x: 860
        y: 4
        width: 120
        height: 120
    }
    Item {
        visible: !goal.isClaimed

        UiBar {
            id: progress
            x: 222
            y: 92
            width: 370
            height: 52
            ramp: goal.isReady ? UiPalette.honey : UiPalette.green
        }
        UiDot {
            id: points
            x: 152
            y: 112
            height: 50
            ramp: UiPalette.berry
        }
        Picture {
            x: 596
            y: -2
            width: 180
            height: 180
            source: "glow"
        }
        SimpleItem {
            id: reward
            x: 614
            y: 18
            width: 138
            height: 138
            PrizeHop { on: goal.isReady }
        }
        UiButton {
            id: claim
            objectName: "claim"
            x: 764
            y: 40
            width: 212
            height: 108
            radius: 42
            px: 42
        }
    }
}
