import QtQuick
import Vantorel
import "."

UI_TopRotateMergeItem {
    id: entry
    smoothTweenItem: slide
    btn_OpenMerge: open
    t_name: name
    clockItem: clock
    width: 164
    height: 232

    SmoothTweenItem { id: slide; pinLeft: true }
    UiClickable {
        id: open
        objectName: "belt"
        anchors.fill: parent

        BeltOven { cold: entry.rests }
        UiText {
            id: name
            x: 12
            y: 6
            width: 140
            height: 58
            px: 34
            least: 22
            weight: Font.Bold
            color: entry.rests ? UiPalette.ink : UiPalette.milk
            alignment: Qt.AlignCenter
            shrinks: true
        }
        Picture {
            x: 116
            y: -38
            width: 64
            height: 64
            source: "1f6ce-fe0f"
            visible: !entry.rests
            RedPointAnimation {}
        }
    }
    UiTag {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 184
        height: 46
        turn: 0
        ramp: UiPalette.cream
        text: clock.text
        visible: entry.rests
        ClockItem { id: clock }
    }
}
