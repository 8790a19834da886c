import QtQuick
import Vantorel
import "."

UIPanel_Match_Jigsaw {
    id: panel
    mainGroup: room
    maskGroup: wall
    autoChangeMaskAlphaWhenCovered: false // the easel stays to be seen behind what is opened from here
    counters: counters
    clock: time.clock
    btn_7day: pass
    t_7day: days
    go_redTip: news
    t_Title: title
    t_turn: turn
    slide: slide
    trans_Group: pictures
    btn_leftPage: previous
    btn_rightPage: next
    small: small
    sign: sign
    t_Collect: count
    complete: complete
    go_TipFinger: hand
    chest: chest
    btn_Start: play
    btn_Hurry: hurry
    t_later: later
    uiType: UIPanelBase.BASE // the easel comes back after the panel of a piece or of the pass
    anchors.fill: parent

    TouchItem {
        id: wall
        anchors.fill: parent

        StudioRoom {
            anchors.fill: parent
            floor: page.y + 1560 * page.fit
        }
    }
    Item {
        id: room
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        BelowCounters {
            id: page
            above: 0
            height: 2160

            EaselWood {
                x: 500
                y: 210
                width: 80
                height: 1500
                radius: 18
            }
            EaselWood {
                x: 150
                y: 1000
                width: 60
                height: 800
                rotation: 12
            }
            EaselWood {
                x: 870
                y: 1000
                width: 60
                height: 800
                rotation: -12
            }
            Flickable {
                id: view
                objectName: "pictures"
                anchors.horizontalCenter: parent.horizontalCenter
                y: 318
                width: panel.width / page.fit
                height: 1170

                SlideScrollView {
                    id: slide
                    totalItemNum: 3
                }
                Item {
                    id: pictures
                    Repeater {
                        model: slide.totalItemNum
                        UI_Match_JigsawGroup {
                            required property int index
                            x: index * view.width
                            width: view.width
                            visible: Math.abs(view.contentX - x) < width // pages out of sight cost no time
                        }
                    }
                }
            }
            Picture {
                x: -52
                y: 1176
                width: 330
                height: 330
                source: "Figures[Benjamin_0]"
            }
            EaselWood {
                x: 40
                y: 1476
                radius: 22
                paints: true
            }
            UiCard {
                id: sign
                x: 380
                y: 1446
                width: 320
                height: 100
                bright: true
                ramp: UiPalette.honey

                Picture {
                    x: 28
                    y: 8
                    width: 78
                    height: 78
                    source: "1f9e9"
                }
                UiTitle {
                    id: count
                    x: 104
                    width: 200
                    height: 90
                    px: 54
                    edge: UiPalette.honey.edge
                    alignment: Qt.AlignCenter
                }
                UiDot {
                    id: complete
                    x: 282
                    y: -20
                    height: 66
                    ramp: UiPalette.green
                    icon: "tick"
                }
            }

            Row {
                id: small
                x: 166
                y: 1622
                spacing: 26
                Repeater {
                    model: slide.totalItemNum
                    EaselPicture {}
                }
            }
            UI_MatchCollectChestItem {
                id: chest
                x: 796
                y: 1650
                width: 140
            }
            UiButton {
                id: previous
                objectName: "previous"
                x: 24
                y: 1686
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.blue
                icon: "back"
                quick: true
            }
            UiButton {
                id: next
                objectName: "next"
                x: 944
                y: 1686
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.blue
                icon: "next"
                quick: true
            }
            UiButton {
                id: play
                objectName: "play"
                x: 230
                y: 1908
                width: 620
                height: 184
                radius: 76
                px: 88
                ramp: UiPalette.honey
                pulse: true
            }
            UiCard { // all three pictures are finished
                x: 60
                y: 1900
                width: 960
                height: 184
                visible: !play.visible
                UiText {
                    id: later
                    x: 40
                    width: parent.width - 80
                    height: parent.height - 8
                    px: 42
                    alignment: Qt.AlignCenter
                }
            }
            UiCard { // the turn's theme hangs from the title
                x: 340
                y: 258
                width: 400
                height: 84
                radius: 30
                UiText {
                    id: turn
                    x: 24
                    y: 26
                    width: 352
                    height: 48
                    px: 36
                    weight: Font.DemiBold
                    lines: 1
                    shrinks: true
                    alignment: Qt.AlignCenter
                }
            }
            UiRibbon {
                id: title
                x: 186
                y: 148
                width: 708
                height: 136
                px: 70
                ramp: UiPalette.teal
            }
            UiButton {
                id: pass
                objectName: "pass"
                x: 900
                y: 166
                width: 150
                height: 150
                radius: 44
                ramp: UiPalette.cream

                Picture {
                    x: 19
                    y: 4
                    width: 112
                    height: 112
                    source: "1f4c5"
                }
                UiTitle {
                    id: days
                    y: 94
                    width: parent.width
                    px: 36
                    alignment: Qt.AlignHCenter
                }
                UiDot {
                    x: 112
                    y: -14
                    height: 56
                    RedPoint { id: news }
                }
            }
            Picture {
                id: hand
                width: 200
                height: 200
                rotation: -18
                source: "1f446"
                LightingAnimation {}
            }
            TouchItem {
                id: hurry
                anchors {
                    fill: parent
                    margins: -1000
                }
            }
            Item {
                id: counters
                width: parent.width

                MatchLives {
                    objectName: "lives"
                    enabled: !hurry.visible // the panel of a finished picture would replace the one for lives
                    x: 84
                    y: 30
                    width: 240
                }
                ClockPlate {
                    id: time
                    x: 400
                    y: 28
                    width: 300
                    height: 78
                    color: UiPalette.berry.edge
                }
                UiButton {
                    objectName: "close"
                    x: 944
                    y: 18
                    width: 112
                    height: 112
                    radius: 56
                    ramp: UiPalette.coral
                    icon: "cross"
                }
            }
        }
    }
}
