import QtQuick
import Vantorel
import "."

UIPanel_FestivalRedeem {
    id: panel
    mainGroup: all
    maskGroup: wall
    img_top: host
    t_title: title
    progress: progress
    tmp_Time: time.clock
    t_free: forAll
    t_luxury: luxury
    column: column
    scrollView: list
    btn_buy: buy
    go_buyED: bought
    t_bought: yours
    btn_EnterGame: enter
    go_noEnoughLevel: shut
    tmp_noEnoughLv: level
    uiType: UIPanelBase.BASE // popups don't close the panel: the player comes back from a gift's details
    anchors.fill: parent

    TouchItem {
        id: wall
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            color: sky.horizon
        }
        FestivalHouse {
            id: sky
            width: parent.width
            height: 860
            board: panel.board
            piece: FestivalHouse.Sky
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

            TapShield {
                id: column
                y: 606
                width: 1080
                height: foot.y + 40 - y

                RecyclingList {
                    id: list
                    anchors.fill: parent
                    view: scroll
                    cell: Component { FestivalRewardItem {} }

                    Flickable {
                        id: scroll
                        objectName: "scroll"
                        anchors.fill: parent
                        boundsBehavior: Flickable.StopAtBounds // nobody can pull the floors away from the roof
                        clip: true
                    }
                }
            }
            Picture {
                id: host
                x: 370
                y: -80
                width: 340
                height: 340
            }
            FestivalHouse {
                id: roof
                x: -30
                y: 168
                width: 1140
                height: 444
                board: panel.board
                piece: FestivalHouse.Roof
            }
            Picture {
                x: 190
                y: 92
                width: 130
                height: 130
                source: roof.onRoof[0]
            }
            Picture {
                x: 756
                y: 88
                width: 136
                height: 136
                source: roof.onRoof[1]
            }
            UiFrame {
                x: 60
                y: 392
                width: 960
                height: 146
                radius: 46
                band: 4
            }
            FestivalSlider {
                id: progress
                x: 76
                y: 398
                width: 584
            }
            ClockPlate {
                id: time
                x: 684
                y: 424
                width: 300
                height: 80
            }
            UiRibbon {
                id: title
                x: 150
                y: 246
                width: 780
                height: 146
                px: 80
                ramp: roof.ribbon
            }
            Rectangle {
                x: 120
                y: 552
                width: 260
                height: 62
                radius: 31
                color: UiPalette.night
                Rectangle {
                    x: 4
                    y: 3
                    width: 252
                    height: 53
                    radius: 27
                    color: UiPalette.cream.base
                }
                UiText {
                    id: forAll
                    x: 16
                    width: 228
                    height: 58
                    px: 42
                    weight: Font.Bold
                    lines: 1
                    shrinks: true
                    alignment: Qt.AlignCenter
                }
            }
            Rectangle {
                x: 690
                y: 552
                width: 280
                height: 62
                radius: 31
                color: UiPalette.honey.edge
                Rectangle {
                    x: 4
                    y: 3
                    width: 272
                    height: 53
                    radius: 27
                    color: UiPalette.honey.light
                }
                Picture {
                    x: 6
                    y: -14
                    width: 78
                    height: 78
                    source: "1f451"
                }
                UiText {
                    id: luxury
                    x: 86
                    width: 180
                    height: 58
                    px: 42
                    weight: Font.Bold
                    lines: 1
                    shrinks: true
                    alignment: Qt.AlignCenter
                }
            }
            Item {
                id: foot
                y: page.height - height
                width: 1080
                height: 240

                FestivalHouse {
                    x: -page.x
                    y: -50
                    width: panel.width
                    height: parent.height + 50 + ScreenInsets.foot
                    board: panel.board
                    piece: FestivalHouse.Garden
                }
                UiButton {
                    id: buy
                    objectName: "buy"
                    costs: true
                    x: 36
                    y: 46
                    width: 420
                    height: 160
                    radius: 64
                    ramp: UiPalette.berry
                    px: 54
                    icon: "1f48e"
                }
                Row {
                    id: bought
                    x: 246 - width / 2
                    y: 78
                    spacing: 16
                    UiDot {
                        height: 92
                        ramp: UiPalette.green
                        icon: "tick"
                    }
                    UiTitle {
                        id: yours
                        y: 6
                        px: 64
                        edge: UiPalette.night
                    }
                }
                UiButton {
                    id: enter
                    objectName: "enter"
                    x: 484
                    y: 32
                    width: 560
                    height: 180
                    radius: 72
                    ramp: UiPalette.honey
                    px: 72
                }
                Rectangle {
                    id: shut
                    x: 484
                    y: 54
                    width: 560
                    height: 136
                    radius: 68
                    color: UiPalette.bark
                    Picture {
                        x: 26
                        y: 18
                        width: 100
                        height: 100
                        source: "1f512"
                    }
                    UiText {
                        id: level
                        x: 136
                        width: 396
                        height: 136
                        px: 50
                        weight: Font.Bold
                        lines: 1
                        shrinks: true
                        alignment: Qt.AlignCenter
                        color: UiPalette.lamp
                    }
                }
            }
            UiButton {
                objectName: "close"
                x: 948
                y: 4
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.coral
                icon: "cross"
            }
        }
    }
}
