import QtQuick
import Vantorel
import "."

UI_TopDailyTask {
    smoothTweenItem: slide
    btn_OpenTaskView: open
    stageReward: inside
    slider_Progress: bar
    t_finish: finish
    t_LeftTime: clock
    redPoint: news
    width: 164
    height: 232

    SmoothTweenItem { id: slide; pinLeft: true }
    UiClickable {
        id: open
        objectName: "dailyGoals"
        anchors.fill: parent

        UiFrame {
            y: 12
            width: 164
            height: 190
            radius: 28
            band: 11
            paper: UiPalette.slate
        }
        SimpleItem {
            id: inside
            x: 38
            y: 30
            width: 88
            height: 88
        }
        UiBar {
            id: bar
            x: 20
            y: 124
            width: 124
            height: 42
            ramp: UiPalette.honey
        }
        UiText {
            id: finish
            x: 16
            y: 118
            width: 132
            height: 52
            px: 36
            weight: Font.Bold
            color: UiPalette.chalk
            alignment: Qt.AlignCenter
            shrinks: true
            least: 22
        }
        Picture {
            x: -8
            y: -10
            width: 62
            height: 62
            source: "1f34e"
        }
        UiDot {
            x: 130
            y: -6
            RedPoint { id: news }
        }
    }
    UiTag {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 184
        height: 46
        turn: 0
        ramp: UiPalette.cream
        text: clock.text
        ClockItem { id: clock }
    }
}
