import QtQuick
import Vantorel
import "."

UIPanel_BranchRedeem {
    id: panel
    mainGroup: all
    maskGroup: wall
    textTitle: title
    host: host
    textPointdes: caption
    textPoint: points
    textLeftTime: time.clock
    column: column
    scrollController: list
    btnEnterGame: enter
    t_CanNotEnter: level
    fireworks: fireworks
    uiType: UIPanelBase.BASE // popups don't close the panel: the player comes back from a gift's details
    anchors.fill: parent

    TouchItem {
        id: wall
        anchors.fill: parent
        FairPlace {
            width: parent.width
            height: ground.y
            board: panel.board
        }
        SeasonTrack {
            id: ground
            y: page.y + 290
            width: parent.width
            height: parent.height - y
            board: panel.board
            piece: SeasonTrack.Ground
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

            Picture {
                id: host
                x: 20
                y: -60
                width: 370
                height: 370
            }
            UiFrame {
                x: 60
                y: 376
                width: 960
                height: 138
                radius: 46
                band: 4
            }
            Picture {
                x: 74
                y: 342
                width: 168
                height: 168
                source: panel.look.picture
            }
            UiText {
                id: caption
                x: 250
                y: 376
                width: 180
                height: 132
                px: 46
                weight: Font.Bold
                lines: 1
                shrinks: true
                alignment: Qt.AlignLeft | Qt.AlignVCenter
            }
            UiTitle {
                id: points
                x: 432
                y: 376
                width: 236
                height: 132
                px: 78
                outline: 6
                shrinks: true
                alignment: Qt.AlignCenter
                edge: UiPalette.honey.edge
                color: UiPalette.lamp
            }
            ClockPlate {
                id: time
                x: 690
                y: 402
                width: 300
                height: 80
            }
            UiRibbon {
                id: title
                x: 140
                y: 236
                width: 800
                height: 140
                px: 76
                ramp: panel.look.ramp
            }
            TapShield {
                id: column
                y: 530
                width: 1080
                height: foot.y - y

                BranchRedeemScrollController {
                    id: list
                    anchors.fill: parent
                    view: scroll
                    cell: Component { BranchRedeemCell {} }

                    Flickable {
                        id: scroll
                        objectName: "scroll"
                        anchors.fill: parent
                        clip: true
                    }
                }
            }
            Item {
                id: foot
                y: page.height - height
                width: 1080
                height: 240

                UiFrame {
                    x: -page.x - 40
                    width: panel.width + 80
                    height: parent.height + ScreenInsets.foot + 80
                    band: 10
                }
                Picture {
                    x: 16
                    y: 56
                    width: 150
                    height: 150
                    rotation: -14
                    source: panel.look.things[0]
                }
                Picture {
                    x: 914
                    y: 56
                    width: 150
                    height: 150
                    rotation: 8
                    source: panel.look.things[1]
                }
                UiButton {
                    id: enter
                    objectName: "enter"
                    x: 200
                    y: 34
                    width: 680
                    height: 176
                    radius: 72
                    px: 76
                    ramp: UiPalette.honey
                    pulse: true
                }
                Rectangle {
                    x: 200
                    y: 54
                    width: 680
                    height: 136
                    radius: 68
                    color: UiPalette.bark
                    Picture {
                        x: 30
                        y: 18
                        width: 100
                        height: 100
                        source: "1f512"
                    }
                    UiText {
                        id: level
                        x: 140
                        width: 510
                        height: 136
                        px: 54
                        weight: Font.Bold
                        lines: 1
                        shrinks: true
                        alignment: Qt.AlignCenter
                        color: UiPalette.lamp
                    }
                }
            }
            Fireworks {
                id: fireworks
                width: 1080
                height: 1300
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
