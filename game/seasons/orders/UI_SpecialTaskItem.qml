import QtQuick
import Vantorel
import "."

UI_SpecialTaskItem {
    id: card
    smoothTweenItem: slide
    taskItemNPCAnim: npc
    rect_BG: stamp
    itemRoot: wants
    successLight: light
    btn_Complete: serve
    speech: speech
    trans_CollectCard: pay
    trans_CollectCardRoot: pack
    t_CollectCount: count
    group_Album: album
    t_Album: words
    btn_Refresh: another
    t_timer: clock
    width: 336
    height: 464

    SmoothTweenItem { id: slide }
    Item { // the part of the card that a lesson lights
        objectName: "collector"
        y: -30
        width: parent.width
        height: 494
    }
    Picture {
        x: -70
        y: -130
        width: 480
        height: 480
        source: "rays"
        tint: UiPalette.berry.light
    }
    Picture {
        id: light
        x: -37
        y: -70
        width: 280
        height: 280
        source: "rays"
    }
    TaskItemNPCAnim {
        id: npc
        y: -21
        figure: person
        heart: heart
        Picture {
            id: person
            width: 210
            height: 210
            transformOrigin: Item.Bottom
            Picture {
                x: 112
                y: 99
                width: 100
                height: 100
                rotation: -8
                source: "1f50d"
            }
        }
        Picture {
            id: heart
            x: 130
            width: 50
            height: 50
            source: "2764-fe0f"
        }
    }
    Item {
        id: pay
        x: 172
        y: -24
        width: 176
        height: 176
        Picture {
            x: -22
            y: -26
            width: 240
            height: 240
            source: "glow"
            tint: UiPalette.lamp
        }
        IconRoot {
            id: pack
            anchors.fill: parent
        }
        PrizeHop { on: light.visible } // the order can be served
    }
    StampCard {
        id: stamp
        y: 158
        width: parent.width
        height: 302
        ramp: UiPalette.berry
    }
    UiDot {
        id: count
        x: 262
        y: 116
        height: 62
        visible: pay.visible
        ramp: UiPalette.berry
    }
    Row {
        id: wants
        anchors.horizontalCenter: parent.horizontalCenter
        y: 190
        spacing: 10
    }
    Item {
        id: album
        width: parent.width
        Rectangle {
            x: 40
            y: 350
            width: 256
            height: 3
            color: UiPalette.berry.base
            opacity: .4
        }
        Picture {
            x: 30
            y: 361
            width: 68
            height: 68
            rotation: -6
            source: "1f4d4"
        }
        UiText {
            id: words
            x: 99
            y: 357
            width: card.isWeek ? 206 : 130
            height: 76
            px: 28
            least: 22
            shrinks: card.isWeek // the weekend's order has a clock below these words
            weight: Font.Bold
            alignment: Qt.AlignVCenter | Qt.AlignLeft
            color: UiPalette.berry.edge
        }
        UiButton {
            id: another
            objectName: "another"
            visible: !card.isWeek
            x: 230
            y: 355
            width: 78
            height: 78
            radius: 39
            ramp: UiPalette.cream
            icon: "1f504"
            iconPx: 52
            costs: true // so that a player who taps on after serving an order doesn't ask for another by mistake
        }
    }
    UiButton {
        id: serve
        objectName: "serve"
        x: 26
        y: 344
        width: parent.width - 52
        height: 96
        px: 50
    }
    UiTag {
        visible: card.isWeek
        anchors.horizontalCenter: parent.horizontalCenter
        y: 428
        height: 48
        turn: 0
        ramp: UiPalette.cream
        text: clock.text
        ClockItem { id: clock }
    }
    TaskSpeech {
        id: speech
        x: isLeft ? 40 - width : 190
        y: 116 - height
    }
}
