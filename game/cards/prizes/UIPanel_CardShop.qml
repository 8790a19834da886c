import QtQuick
import Vantorel
import "."

UIPanel_CardShop {
    id: panel
    mainGroup: page
    maskGroup: kiosk
    t_title: title
    t_ShopPoint: stars
    t_hint: hint
    trans_ShopGroup: goods
    autoChangeMaskAlphaWhenCovered: false
    anchors.fill: parent

    TouchItem {
        id: kiosk
        readonly property real counter: page.y + 596 * page.scale
        anchors.fill: parent

        Rectangle { // so that nothing behind the panel is drawn
            anchors.fill: parent
            color: UiPalette.bark
        }
        KioskWall {
            y: ScreenInsets.notch + 150
            width: parent.width
            height: parent.counter + 40 - y
        }
        UiAwning {
            width: parent.width
            height: plain + 34
            plain: ScreenInsets.notch + 150
            color: UiPalette.honey.base
        }
        Picture {
            x: parent.width / 2 + 60
            y: parent.counter - height + 34
            width: 400
            height: 400
            source: "Figures[Mirel_0]"
        }
        KioskCounter {
            y: parent.counter
            width: parent.width
            height: parent.height - y
        }
    }
    BelowCounters {
        id: page

        UI_Base {
            enterActionDescription_: "Comes with its wall"
            outActionDescription_: "Goes with its wall"
        }
        SpeechBubble {
            isLeft: true
            x: 60
            y: 190
            width: 560
            height: 200
            UiText {
                id: hint
                anchors {
                    fill: parent
                    margins: 26
                }
                px: 42
                weight: Font.DemiBold
                alignment: Qt.AlignCenter
            }
        }
        UiCounter {
            id: stars
            x: 160
            y: 440
            icon: "2b50"
            plus: false
            scale: 1.3
        }
        Grid {
            id: goods
            x: 18
            y: 694
            columns: 3
            columnSpacing: 18
            rowSpacing: 54
        }
        Item { // postcards behind a rail, only to look at
            x: 40
            y: 1580

            Repeater {
                model: 5
                SeasonCard {
                    x: 30 + 192 * index
                    y: 24 + 14 * (index % 2)
                    width: 172
                    height: 232
                    rotation: [-6, 4, -2, 5, -4][index]
                    stars: [3, 2, 4, 1, 3][index]
                    number: 5 * index + 2
                }
            }
            PostcardRail { y: 196 }
        }
        UiRibbon {
            id: title
            x: 150
            width: 740
            height: 136
            px: 72
        }
        UiButton {
            objectName: "close"
            x: 940
            y: 12
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
