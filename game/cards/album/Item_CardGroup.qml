import QtQuick
import Vantorel
import "."

Item_CardGroup {
    id: group
    btn_OpenCardPanel: touch
    img_GroupCard: middle
    leftCard: left
    rightCard: right
    pocket: pocket
    t_GroupName: name
    slider_CollectProgress: bar
    t_Complete: all
    redPoint: news
    width: 468
    height: 404

    UiClickable {
        id: touch
        anchors.fill: parent

        Picture {
            visible: group.isComplete
            x: -60
            y: -90
            width: 588
            height: 480
            source: "glow"
            tint: UiPalette.sunLow
        }
        CardFace {
            id: left
            x: 129 - 99 * group.fanned
            y: 16 + 30 * group.fanned
            width: 210
            height: 282
            rotation: -13 * group.fanned
        }
        CardFace {
            id: right
            x: 129 + 99 * group.fanned
            y: 16 + 30 * group.fanned
            width: 210
            height: 282
            rotation: 13 * group.fanned
        }
        CardFace {
            id: middle
            x: 129
            y: 16
            width: 210
            height: 282
        }
        PostcardPocket {
            id: pocket
            x: 6
            y: 212

            UiTitle {
                id: name
                x: 24
                y: 26
                width: 408
                px: 50
                alignment: Qt.AlignHCenter
                shrinks: true
                lines: 1
            }
            UiBar {
                id: bar
                visible: !group.isComplete
                x: 68
                y: 96
                width: 320
                height: 54
                ramp: UiPalette.honey
            }
            Row {
                visible: group.isComplete
                anchors.horizontalCenter: parent.horizontalCenter
                y: 90
                spacing: 10
                UiDot {
                    height: 66
                    ramp: UiPalette.green
                    icon: "tick"
                }
                UiTitle {
                    id: all
                    y: 8
                    px: 44
                }
            }
        }
        UiDot {
            x: 416
            y: 186
            height: 64
            RedPoint { id: news }
        }
    }
}
