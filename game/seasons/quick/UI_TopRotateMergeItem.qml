import QtQuick
import Vantorel
import "."

UI_TopRotateMergeItem {
    id: entry
    smoothTweenItem: slide
    btn_OpenMerge: open
    t_name: name
    clockItem: clock
    width: 176
    height: 464

    SmoothTweenItem { id: slide; pinLeft: true }
    UiClickable {
        id: open
        objectName: "belt"
        anchors.fill: parent

        Picture {
            x: -12
            y: -16
            width: 200
            height: 200
            source: "Figures[Andrew_0]"
            opacity: entry.rests ? .6 : 1
        }
        BeltOven {
            y: 168
            cold: entry.rests
        }
        UiText {
            id: name
            x: 12
            y: 180
            width: 152
            height: 68
            px: 34
            least: 22
            weight: Font.Bold
            color: entry.rests ? UiPalette.ink : UiPalette.milk
            alignment: Qt.AlignCenter
            shrinks: true
        }
        Picture {
            x: 124
            y: 118
            width: 72
            height: 72
            source: "1f6ce-fe0f"
            visible: !entry.rests
            RedPointAnimation {}
        }
    }
    UiTag {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 416
        height: 48
        turn: 0
        ramp: UiPalette.cream
        text: clock.text
        visible: entry.rests
        ClockItem { id: clock }
    }
}
