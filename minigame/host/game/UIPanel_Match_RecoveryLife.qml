import QtQuick
import Vantorel
import "."

UIPanel_Match_RecoveryLife {
    mainGroup: frame
    maskGroup: mask
    text_Title: frame.ribbon
    heart: heart
    text_Forever: count
    clock: clock
    t_clock: time
    go_max: full
    refill: gems.plate
    btn_Pay: gems.button
    btn_AD: advert.button
    uiType: UIPanelBase.BASE // the panel comes back after the gem shop or an advert
    anchors.fill: parent

    component Offer: Item {
        property alias plate: plate
        property alias button: button
        height: 424

        UiCard {
            anchors.fill: parent
            radius: 40
        }
        UiPlate {
            id: plate
            x: 18
            y: 18
            width: parent.width - 36
            height: 230
            icon: "2764-fe0f"
            ramp: UiPalette.teal
        }
        UiButton {
            id: button
            x: 18
            y: 264
            width: parent.width - 36
            height: 136
            px: 54
            costs: true
        }
    }

    UiMask {
        id: mask
        rays: .6
        glow: .9
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "Figures[Benjamin_0]"
        ramp: UiPalette.teal

        Item { // Benjamin has painted a heart on his easel
            width: parent.width
            height: 366
            UiGoldFrame {
                x: 208
                width: 420
                height: 326
                band: 32
                Rectangle {
                    anchors {
                        fill: parent
                        margins: 32
                    }
                    radius: 6
                    color: UiPalette.milk
                }
                Picture {
                    id: heart
                    x: 90
                    y: 28
                    width: 240
                    height: 240
                    source: "2764-fe0f"
                    DelayAutoTweenScale {}
                }
                UiTitle {
                    id: count
                    x: 110
                    y: 70
                    width: 200
                    height: 140
                    px: 120
                    outline: 8
                    lines: 1
                    shrinks: true
                    alignment: Qt.AlignCenter
                    edge: UiPalette.coral.edge
                }
            }
            EaselWood {
                y: 298
                width: parent.width
                height: 58
                paints: true
            }
            Rectangle {
                x: 303
                y: 290
                width: 230
                height: 72
                radius: 36
                color: UiPalette.bark
                Item {
                    id: clock
                    anchors.fill: parent
                    Picture {
                        x: 10
                        y: 7
                        width: 58
                        height: 58
                        source: "23f0"
                    }
                    UiText {
                        id: time
                        x: 70
                        width: 150
                        height: 72
                        px: 42
                        lines: 1
                        shrinks: true
                        weight: Font.Bold
                        alignment: Qt.AlignCenter
                        color: UiPalette.lamp
                    }
                }
                UiText {
                    id: full
                    x: 10
                    width: 210
                    height: 72
                    px: 42
                    lines: 1
                    shrinks: true
                    weight: Font.Bold
                    alignment: Qt.AlignCenter
                    color: UiPalette.lamp
                }
            }
        }
        Row {
            spacing: 36
            Offer {
                id: gems
                width: 480
                button { objectName: "buy"; ramp: UiPalette.berry; icon: "1f48e" }
                Repeater {
                    model: 2
                    Picture {
                        x: 74 + index * 226
                        y: 70
                        width: 106
                        height: 106
                        rotation: index ? 16 : -16
                        source: "2764-fe0f"
                    }
                }
            }
            Offer {
                id: advert
                width: 320
                plate { ramp: UiPalette.blue; text: "+1" }
                button { objectName: "watch" }
            }
        }
        UI_Match_Refillpack { width: parent.width }
    }
}
