import QtQuick
import Vantorel
import "."

Match_InGame {
    id: root
    mainGroup: page
    board: board
    counters: counters
    gems: gems
    btn_Option: options
    limitTime_BG: clock
    text_time: time
    collect: ice
    text_IceCubeValue: iceCount
    turn: progress
    btn_Recycle: recycle
    btn_Rollback: rollback
    btn_Shuffle: shuffle
    confetti: confetti
    isUndisturbed: true
    anchors.fill: parent

    Item {
        id: page
        readonly property real head: ScreenInsets.notch
        readonly property real bench: ground.bench
        anchors.fill: parent

        PicnicGround {
            id: ground
            anchors.fill: parent
        }

        Item {
            id: middle
            anchors.horizontalCenter: parent.horizontalCenter
            width: 1080
            height: page.height

            Repeater { // ants on their way to the basket
                model: 3
                Picture {
                    x: 1090
                    y: basket.y + 120 + index % 2 * 24
                    width: 72 - index * 8
                    height: width
                    source: "1f41c"
                    AntWalk { behind: index * 90 }
                }
            }
            Picture {
                id: basket
                x: -56
                y: page.bench - 604
                width: 230
                height: 230
                rotation: -10
                source: "1f9fa"
            }
            Row {
                id: aside
                x: 550
                y: page.bench - 438
                Repeater {
                    model: 3
                    Item {
                        width: 152
                        height: 152
                        Rectangle {
                            x: 6
                            width: 140
                            height: 152
                            radius: 28
                            color: UiPalette.seaFoot
                            opacity: .3
                        }
                        Rectangle {
                            x: 12
                            y: 6
                            width: 128
                            height: 140
                            radius: 24
                            color: "transparent"
                            border {
                                width: 4
                                color: UiPalette.milk
                            }
                            opacity: .75
                        }
                    }
                }
            }
            PicnicWood {
                x: 22
                y: page.bench - 272
                places: 7
                Item {
                    id: places
                    x: 26
                    y: 22
                    width: 984
                    height: 170
                }
            }
            Item {
                id: pile
                x: 57
                y: page.head + 250
                width: 966
                height: aside.y - y - 16
            }
            MatchBoardView {
                id: board
                objectName: "board"
                anchors.fill: parent
                pile: pile
                tray: places
                aside: aside
                basket: basket
                iceCounter: iceCube
            }

            Row {
                x: 70
                y: page.bench + 72
                spacing: 95
                PropButton {
                    id: recycle
                    objectName: "aside"
                    prop: PropButton.Recycle
                }
                PropButton {
                    id: rollback
                    objectName: "undo"
                    prop: PropButton.Rollback
                }
                PropButton {
                    id: shuffle
                    objectName: "shuffle"
                    prop: PropButton.Shuffle
                }
            }

            Item {
                id: counters
                y: page.head
                z: 1 // the first time, the ice counter flies here over the bar below
                width: parent.width
                UI_Currency_Item {
                    id: gems
                    objectName: "gems"
                    x: 28
                    y: 14
                    width: 254
                    currency: UI_Currency_Item.Gems
                    icon: "1f48e"
                }
                PicnicWood {
                    id: clock
                    x: 310
                    y: 22
                    width: 300
                    height: 92
                    Picture {
                        x: 10
                        y: -8
                        width: 98
                        height: 98
                        source: "23f0"
                    }
                    UiTitle {
                        id: time
                        x: 104
                        width: 180
                        height: 88
                        px: 56
                        outline: 5
                        alignment: Qt.AlignCenter
                        edge: UiPalette.bark
                    }
                }
                UiButton {
                    id: options
                    objectName: "options"
                    x: 944
                    y: 10
                    width: 112
                    height: 112
                    radius: 32
                    ramp: UiPalette.cream
                    icon: "2699-fe0f"
                }
                UiCard {
                    id: ice
                    x: 694
                    y: 32
                    width: 212
                    height: 74
                    radius: 37
                    Picture {
                        id: iceCube
                        x: -44
                        y: -14
                        width: 98
                        height: 98
                        source: "1f9ca"
                    }
                    UiText {
                        id: iceCount
                        x: 56
                        width: 142
                        height: 68
                        px: 44
                        lines: 1
                        shrinks: true
                        weight: Font.Bold
                        alignment: Qt.AlignCenter
                    }
                }
            }
            UiBar {
                id: progress
                x: 60
                y: page.head + 148
                width: 900
                height: 58
                ramp: UiPalette.honey
            }
            UiCard { // the piece of the jigsaw that waits at the bar's end
                x: 900
                y: page.head + 122
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.honey
                Picture {
                    x: 12
                    y: 10
                    width: 88
                    height: 88
                    rotation: 8
                    source: "1f9e9"
                }
            }
            Confetti {
                id: confetti
                x: 540
                y: page.height * .45
            }
        }
    }
}
