import QtQuick
import Vantorel
import "."

UI_DailyTask_WeekItem {
    id: prize
    reward: reward
    btn_Claim: claim
    t_NeedScore: score
    width: 180
    height: 240
    transformOrigin: Item.Bottom

    Picture {
        visible: prize.isReady
        x: -60
        y: -80
        width: 300
        height: 300
        source: "glow"
        tint: UiPalette.sunTop
    }
    UiShadow {
        x: 30
        y: 112
        width: 120
        height: 30
    }
    SimpleItem {
        id: reward
        x: 14
        y: -16
        width: 152
        height: 152
        opacity: prize.isClaimed ? .5 : 1
        PrizeHop { on: prize.isReady }
    }
    UiDot {
        visible: prize.isClaimed
        x: 106
        y: 76
        height: 58
        ramp: UiPalette.green
        icon: "tick"
    }
    UiClickable {
        id: claim
        objectName: "claimWeek"
        visible: prize.isReady
        width: parent.width
        height: 180
    }
    UiText {
        id: score
        y: 180
        width: parent.width
        height: 56
        px: 42
        weight: Font.Bold
        color: UiPalette.honey.edge
        alignment: Qt.AlignCenter
    }
}
