import QtQuick
import Vantorel
import "."

UIPanel_Match_JigsawStart {
    mainGroup: piece
    maskGroup: mask
    lifted: lifted
    t_Title: ribbon
    t_number: number
    sketch: sketch
    pencil: pencil
    trans_list: prizes
    btn_start: play
    coin: coin
    t_play: price
    pass: pass
    t_pass: passName
    t_gifts: gifts
    t_lives: lives
    btn_pass: buyPass
    anchors.fill: parent

    UiMask {
        id: mask
        rays: .6
        glow: .9
        lightY: 640
    }
    BelowCounters {
        height: 1984

        Item {
            id: lifted
            width: parent.width
            height: parent.height

            Item {
                id: piece
                width: parent.width
                height: parent.height

                UI_Base {
                    enterActionDescription_: "Popup comes"
                    outActionDescription_: "Popup goes"
                }

                Item { // the piece that sells the pass fits into the foot of the large one
                    id: pass
                    width: parent.width
                    height: parent.height

                    TouchItem {
                        anchors.fill: passSheet
                        anchors.margins: -22
                    }
                    PieceSheet {
                        id: passSheet
                        x: 110
                        y: 1574
                        width: 860
                        height: 276
                        below: true
                    }
                }

                TouchItem {
                    anchors.fill: sheet
                    anchors.margins: -22
                }
                TouchItem { // takes the taps on the knobs: they would close the panel
                    y: 760
                    width: parent.width
                    height: 150
                }
                PieceSheet {
                    id: sheet
                    x: 110
                    y: 110
                }
                BrushStrokes {
                    id: sketch
                    x: 134
                    y: 134
                    width: 812
                    height: 716
                }
                Item {
                    id: pencil
                    Picture {
                        x: -24
                        y: -236
                        width: 260
                        height: 260
                        source: "270f-fe0f"
                    }
                }
                UiStep {
                    id: number
                    x: 483
                    y: 152
                    width: 114
                    height: 114
                    reached: true
                }
                UiRibbon {
                    id: ribbon
                    x: 140
                    width: 800
                    height: 136
                    px: 70
                    ramp: UiPalette.teal
                }
                UiButton {
                    objectName: "close"
                    x: 936
                    y: 24
                    width: 112
                    height: 112
                    radius: 56
                    ramp: UiPalette.coral
                    icon: "cross"
                }

                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 856
                    spacing: 26
                    PrizeRow {
                        id: prizes
                        cell: 174
                    }
                }
                MatchHearts {
                    x: 196
                    y: 1098
                }
                UiButton {
                    id: play
                    objectName: "play"
                    x: 220
                    y: 1228
                    width: 640
                    height: 190
                    radius: 76
                    ramp: UiPalette.honey
                    px: 92
                    pulse: true
                    costs: true // to leave a level that was begun by mistake costs a life
                    BtnOutlineFX {}
                }
                UiCard { // the price is paid once for each piece
                    objectName: "price"
                    x: 706
                    y: 1194
                    width: 216
                    height: 88
                    rotation: 4
                    radius: 44
                    ramp: UiPalette.teal
                    Row {
                        anchors.centerIn: parent
                        spacing: 8
                        Picture {
                            id: coin
                            width: 70
                            height: 70
                            source: "1fa99"
                        }
                        UiText {
                            id: price
                            height: 70
                            px: 50
                            weight: Font.Bold
                            alignment: Qt.AlignVCenter
                        }
                    }
                }

                Item { // what the pass adds
                    visible: pass.visible
                    width: parent.width
                    height: parent.height

                    Picture {
                        x: 100
                        y: 1544
                        width: 330
                        height: 330
                        source: "Figures[Benjamin_0]"
                    }
                    UiTitle {
                        id: passName
                        x: 408
                        y: 1612
                        width: 290
                        px: 54
                        lines: 1
                        edge: UiPalette.berry.edge
                    }
                    Row {
                        x: 400
                        y: 1700
                        spacing: 4
                        Picture {
                            width: 84
                            height: 84
                            source: "1f381"
                        }
                        UiTitle {
                            id: gifts
                            y: 14
                            px: 46
                            edge: UiPalette.berry.edge
                        }
                        Picture {
                            width: 84
                            height: 84
                            source: "2764-fe0f"
                        }
                        UiTitle {
                            id: lives
                            y: 14
                            px: 46
                            edge: UiPalette.berry.edge
                        }
                    }
                    PayButton {
                        id: buyPass
                        objectName: "pass"
                        x: 712
                        y: 1674
                        width: 234
                        height: 122
                        radius: 48
                        px: 50
                    }
                }
            }
        }
    }
}
