import QtQuick
import Vantorel
import "."

Item_Mail {
    stamp: stamp
    t_title: title
    endTime: clock
    go_gift: gift
    unread: dot
    width: 900
    height: 194

    Item {
        y: 16

        PostStamp {
            id: stamp
            x: 33
            y: 16
            width: 129
            height: 146
            rotation: -4
        }
        UiText {
            id: title
            x: 176
            y: 30
            width: gift.visible ? 550 : 680
            height: 60
            px: 44
            weight: Font.Bold
            shrinks: true
        }
        Picture {
            x: 176
            y: 97
            width: 44
            height: 44
            source: "23f0"
        }
        UiText {
            x: 230
            y: 96
            width: title.width - 54
            px: 36
            weight: Font.DemiBold
            color: UiPalette.ink2
            lines: 1
            shrinks: true
            text: clock.text
            ClockItem { id: clock }
        }
        Picture {
            id: gift
            x: 742
            y: 20
            width: 130
            height: 130
            source: "1f381"
            rotation: 6
        }
        UiDot {
            id: dot
            x: 862
            y: -14
            height: 58
            text: "!"
        }
    }
}
