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
    width: 190
    height: 464

    SmoothTweenItem { id: slide; pinLeft: true }
    UiClickable {
        id: open
        objectName: "dailyGoals"
        y: 176
        width: parent.width
        height: 288

        UiFrame {
            y: 14
            width: 190
            height: 236
            radius: 30
            band: 12
            paper: UiPalette.slate
        }
        SimpleItem {
            id: inside
            x: 34
            y: 38
            width: 122
            height: 122
        }
        UiBar {
            id: bar
            x: 24
            y: 172
            width: 142
            height: 44
            ramp: UiPalette.honey
        }
        UiText {
            id: finish
            x: 20
            y: 166
            width: 150
            height: 56
            px: 36
            weight: Font.Bold
            color: UiPalette.chalk
            alignment: Qt.AlignCenter
            shrinks: true
            least: 22
        }
        Picture {
            x: -8
            y: -18
            width: 70
            height: 70
            source: "1f34e"
        }
        UiDot {
            x: 154
            y: -6
            RedPoint { id: news }
        }
    }
    UiTag {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 416
        height: 48
        turn: 0
        ramp: UiPalette.cream
        text: clock.text
        ClockItem { id: clock }
    }
}
