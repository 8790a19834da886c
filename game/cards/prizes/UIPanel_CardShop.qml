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
    anchors.fill: parent

    TouchItem {
        id: kiosk
        readonly property real counter: page.y + 596 * page.scale
        anchors.fill: parent

        KioskWall {
            width: parent.width
            height: parent.counter + 40
        }
        UiAwning {
            width: parent.width
            height: plain + 34
            plain: ScreenInsets.notch + 150
            color: UiPalette.honey.base
        }
        Picture {
            x: parent.width / 2 + 60
            y: parent.counter - height + 10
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
        UiCounter {
            id: stars
            x: 90
            y: 440
            icon: "2b50"
            plus: false
            scale: 1.3
        }
        Grid {
            id: goods
            x: 18
            y: 700
            columns: 3
            columnSpacing: 18
            rowSpacing: 44
        }
        PostcardRail {
            x: 40
            y: 1660

            UiText {
                id: hint
                x: 50
                y: 30
                width: 900
                height: 86
                px: 40
                weight: Font.DemiBold
                alignment: Qt.AlignCenter
                shrinks: true
            }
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
