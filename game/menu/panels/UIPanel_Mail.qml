import QtQuick
import Vantorel
import "."

UIPanel_Mail {
    mainGroup: stand
    maskGroup: mask
    t_Title: title
    box: box
    horn: horn
    noMailRoot: none
    t_NoMail: noneText
    hasMailRoot: some
    layoutTrans: list
    letter: letter
    stamp: stamp
    t_mailTitle: heading
    endTime: clock
    scroll_Content: page
    t_mailContent: words
    scroll_rewardItem: strip
    prizes: prizes
    btn_claim: claim
    anchors.fill: parent

    component Plank: Rectangle {
        x: 69
        width: 942
        height: 30
        color: UiPalette.bark
        Rectangle {
            y: 4
            width: parent.width
            height: 16
            color: UiPalette.wood
        }
    }
    component Thing: Picture {
        property real foot
        y: foot - height
        height: width
    }
    component NightWatch: Item {
        Plank { y: 2120 }
        Thing { x: 190; foot: 2128; width: 130; source: "1f9f6" }
        Thing { x: 380; foot: 2134; width: 300; source: "1f408" }
    }

    UiMask {
        id: mask
        glow: .6
        lightY: 400
    }
    Item {
        id: stand
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Rises from the foot"
            outActionDescription_: "Sinks to the foot"
        }
        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            y: ScreenInsets.notch
            width: 1080
            height: parent.height - y

            TouchItem { // without it, a tap on the box would close the panel
                x: 50
                width: 980
                height: parent.height
            }
            PillarBox {
                id: box
                y: 10
                width: parent.width
                height: parent.height - y
            }
            Rectangle {
                x: 186
                y: 100
                width: 140
                height: 140
                radius: 70
                color: UiPalette.coral.edge
                Rectangle {
                    x: 6
                    y: 5
                    width: 128
                    height: 128
                    radius: 64
                    color: UiPalette.cell
                }
                Picture {
                    id: horn
                    x: 20
                    y: 18
                    width: 102
                    height: 102
                    source: "1f4ef"
                }
            }
            UiTitle {
                id: title
                x: 392
                y: 112
                width: 520
                height: 116
                alignment: Qt.AlignLeft | Qt.AlignVCenter
                px: 92
                outline: 7
                edge: UiPalette.coral.edge
                color: UiPalette.cell
                shrinks: true
            }

            Item {
                id: none
                objectName: "none"
                width: parent.width
                height: parent.height

                UiCard {
                    x: 150
                    y: 560
                    width: 780
                    height: 220
                    radius: 60
                    UiText {
                        id: noneText
                        anchors {
                            fill: parent
                            margins: 36
                        }
                        px: 56
                        weight: Font.Bold
                        alignment: Qt.AlignCenter
                        shrinks: true
                    }
                }
                Picture {
                    x: 240
                    y: 912
                    width: 520
                    height: 520
                    source: "Figures[Max_0]"
                }
                Picture { // Max turns out an empty bag
                    x: 690
                    y: 1162
                    width: 250
                    height: 250
                    rotation: 165
                    source: "1f392"
                }
                Item {
                    x: 76
                    y: 1416
                    width: 250
                    height: 250
                    clip: true
                    Picture {
                        width: 360
                        height: 360
                        opacity: .5
                        source: "web"
                    }
                }
                Item { // the light of a candle, beside books and a cup
                    x: 69
                    y: 1424
                    width: 942
                    height: 340
                    clip: true
                    Picture {
                        x: 436
                        y: -134
                        width: 600
                        height: 600
                        opacity: .6
                        source: "glow"
                        tint: UiPalette.honey.light
                    }
                }
                Plank { y: 1764 }
                Thing { x: 370; foot: 1772; width: 150; source: "1f4da" }
                Thing { x: 560; foot: 1772; width: 130; source: "2615" }
                Thing { x: 690; foot: 1772; width: 230; source: "1f56f-fe0f" }
                NightWatch {}
            }

            Item {
                id: some
                width: parent.width
                height: parent.height

                Item { // hides the part of the letter that is still in the slot
                    x: 70
                    y: 402
                    width: 940
                    height: 1000
                    clip: true

                    Item {
                        id: letter
                        width: parent.width
                        height: parent.height

                        LetterPaper {
                            id: paper
                            x: 60

                            UiText {
                                id: heading
                                x: 54
                                y: 76
                                width: 500
                                height: 66
                                px: 56
                                weight: Font.Bold
                                shrinks: true
                            }
                            Picture {
                                x: 54
                                y: 146
                                width: 46
                                height: 46
                                source: "23f0"
                            }
                            UiText {
                                x: 110
                                y: 146
                                width: 420
                                px: 38
                                weight: Font.DemiBold
                                color: UiPalette.ink2
                                lines: 1
                                shrinks: true
                                text: clock.text
                                ClockItem { id: clock }
                            }
                            PostStamp {
                                id: stamp
                                x: 630
                                y: 56
                                rotation: 5
                                cancelled: true
                            }
                            Flickable {
                                id: page
                                objectName: "page"
                                x: 40
                                y: 240
                                width: 740
                                height: (strip.visible ? 520 : 770) - y // 770 even without a button: Max stands below
                                contentHeight: words.height
                                interactive: contentHeight > height
                                clip: true
                                UiText {
                                    id: words
                                    x: 14
                                    width: 712
                                    px: 41
                                }
                            }
                            Rectangle { // a shade shows that the text goes on below
                                visible: page.interactive && !page.atYEnd
                                x: page.x
                                y: page.y + page.height - height
                                width: page.width
                                height: 56
                                gradient: Gradient {
                                    GradientStop { position: 0; color: "transparent" }
                                    GradientStop { position: 1; color: UiPalette.cell }
                                }
                            }
                            UiTray {
                                visible: strip.visible
                                x: 42
                                y: 528
                                width: 736
                                height: 236
                                radius: 38
                            }
                            Flickable {
                                id: strip
                                objectName: "strip"
                                x: 50
                                y: 528
                                width: 720
                                height: 236
                                contentWidth: row.width + 44
                                interactive: contentWidth > width
                                clip: true
                                Row {
                                    id: row
                                    x: Math.max(22, (strip.width - width) / 2)
                                    y: 18
                                    spacing: visibleChildren.length > 3 ? 16 : 36 // a fourth prize is partly seen
                                    PrizeRow {
                                        id: prizes
                                        cell: 200
                                    }
                                }
                            }
                            UiButton {
                                id: claim
                                objectName: "claim"
                                x: 190
                                y: 786
                                width: 440
                                height: 134
                                radius: 54
                                px: 60
                                pulse: true
                            }
                        }
                    }
                    Rectangle { // the shade of the slot
                        x: 60
                        width: 820
                        height: 52
                        opacity: .45
                        gradient: Gradient {
                            GradientStop { position: .6; color: UiPalette.bark }
                            GradientStop { position: 1; color: "transparent" }
                        }
                    }
                }
                NightWatch { visible: shelf.contentHeight < 440 } // only one or two letters leave room for the cat
                RecyclingList {
                    id: list
                    x: 69
                    y: 1420
                    width: 942
                    height: parent.height - y
                    view: shelf
                    cell: Component {
                        Item_Mail { x: 21 }
                    }
                    Flickable {
                        id: shelf
                        objectName: "shelf"
                        anchors.fill: parent
                        clip: true
                    }
                }
                Rectangle {
                    visible: !shelf.atYBeginning
                    x: 80 // the shelf has round corners
                    y: list.y
                    width: 920
                    height: 50
                    gradient: Gradient {
                        GradientStop { position: 0; color: UiPalette.shadow }
                        GradientStop { position: 1; color: "transparent" }
                    }
                }
                Rectangle { // the box gets darker towards the foot
                    x: 69
                    y: parent.height - height
                    width: 942
                    height: 90
                    gradient: Gradient {
                        GradientStop { position: 0; color: "transparent" }
                        GradientStop { position: 1; color: UiPalette.shadow }
                    }
                }
                Picture { // Max, who has brought the letters
                    x: 826
                    y: 1150
                    width: 270
                    height: 270
                    source: "Figures[Max_0]"
                }
            }
            UiButton {
                objectName: "close"
                x: 948
                y: 64
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.coral
                icon: "cross"
            }
        }
    }
}
