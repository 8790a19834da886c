import QtQuick
import Vantorel
import "."

UIPanel_BattlePass {
    id: panel
    mainGroup: all
    maskGroup: wall
    autoChangeMaskAlphaWhenCovered: false // the panel stays in sight behind the pass's offer
    t_Title: title
    t_CountDownTime: time.clock
    t_free: forAll
    t_vip: golden
    m_topProgress: progress
    column: column
    wrapContent: list
    m_middleProgress: line
    eff_Line: sparks
    btn_GrandPrize: grandPrize
    go_AnimMask: cover
    btn_ShowTutor: help
    btn_Buy: buy
    price: price
    go_bought: bought
    t_bought: yours
    uiType: UIPanelBase.BASE // popups don't close the panel: the player comes back from the offer or a gift's details
    anchors.fill: parent

    TouchItem {
        id: wall
        anchors.fill: parent
        MonthSky {
            id: sky
            anchors.fill: parent
            look: panel.look
            fair: true
            above: page.y - 110
        }
        MonthFair {
            y: sky.above
            width: parent.width
            look: panel.look
        }
        PassLights {
            y: ScreenInsets.notch + 80
            width: parent.width
        }
    }
    Item {
        id: all
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        BelowCounters {
            id: page
            height: free

            UiRibbon {
                id: title
                x: 130
                y: 300
                width: 820
                height: 130
                px: 72
                ramp: panel.look.ribbon
            }
            UI_TopProgress {
                id: progress
                x: 20
                y: 462
            }
            ClockPlate {
                id: time
                x: 662
                y: 484
                height: 62
            }
            PassLanes {
                x: 20
                y: 658
                height: page.height - y
            }
            UiTitle {
                id: forAll
                x: 64
                y: 676
                width: 360
                height: 84
                px: 48
                alignment: Qt.AlignCenter
                shrinks: true
            }
            Picture {
                x: 656
                y: 684
                width: 66
                height: 66
                source: "1f451"
            }
            UiTitle {
                id: golden
                x: 730
                y: 676
                width: 290
                height: 84
                px: 48
                color: UiPalette.honey.light
                edge: UiPalette.berry.edge
                alignment: Qt.AlignCenter
                shrinks: true
            }
            TapShield {
                id: column
                x: 20
                y: 770
                width: 1040
                height: page.height - foot.height - y

                RecyclingList {
                    id: list
                    anchors.fill: parent
                    view: scroll
                    cell: Component { BattlePassRankRewardItem {} }

                    Flickable {
                        id: scroll
                        objectName: "scroll"
                        anchors.fill: parent
                        clip: true

                        UI_MiddleProgress {
                            id: line
                            x: 504
                            f_cellTop: -106
                            f_cellBottom: 146 // the line goes on below the last stage, to the grand prize
                            f_cellH: 212
                            valueOffset: 212 // the row of the gift, which is there for everybody
                            valueZero: 212
                        }
                        Picture { // runs ahead of the line
                            visible: cover.visible
                            x: 420
                            y: line.height * line.value - 100
                            z: 1
                            width: 200
                            height: 200
                            source: "glow"
                        }
                        Burst {
                            id: sparks
                            x: 520
                            y: line.height * line.value
                            z: 1
                            size: 36
                            speed: 260
                            pull: 600
                            life: .6
                        }
                        PassGrandPrize {
                            id: grandPrize
                            objectName: "grandPrize"
                            x: 40
                            y: scroll.contentHeight - 440
                            z: 2
                        }
                    }
                }
            }
            Item {
                id: foot
                y: page.height - height
                width: 1080
                height: 200

                Rectangle {
                    x: -page.x
                    width: panel.width
                    height: parent.height + ScreenInsets.foot
                    gradient: Gradient {
                        GradientStop {
                            position: 0
                            color: UiPalette.bark
                        }
                        GradientStop {
                            position: 1
                            color: UiPalette.shadow
                        }
                    }
                }
                UiButton {
                    id: buy
                    objectName: "buy"
                    x: 40
                    y: 20
                    width: 1000
                    height: 156
                    px: 66
                    iconPx: 96
                    radius: 56
                    ramp: UiPalette.honey
                    icon: "1f451"
                    sub: price.text
                    pulse: true
                    PriceLabel { id: price }
                }
                Row {
                    id: bought
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 50
                    spacing: 20
                    UiDot {
                        height: 96
                        ramp: UiPalette.green
                        icon: "tick"
                    }
                    UiTitle {
                        id: yours
                        y: 2
                        px: 76
                        edge: UiPalette.bark
                    }
                }
            }
            TouchItem { // covers all but the buttons that follow
                id: cover
                anchors.fill: parent
            }
            UiButton {
                objectName: "close"
                x: 20
                y: 4
                width: 112
                height: 112
                ramp: UiPalette.cream
                icon: "back"
            }
            UiButton {
                id: help
                objectName: "help"
                x: 948
                y: 4
                width: 112
                height: 112
                px: 64
                ramp: UiPalette.blue
                text: "?"
            }
        }
    }
}
