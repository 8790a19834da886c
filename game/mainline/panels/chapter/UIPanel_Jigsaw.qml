import QtQuick
import Vantorel
import "."

UIPanel_Jigsaw {
    mainGroup: page
    go_CompeleteNode: banner
    t_Complete: complete
    go_Light: light
    t_Title: title
    scene: scene
    img_skin_now: picture
    jigsawRoot: covers
    jiasawBGRoot: outlines
    t_Episode: episode
    go_Story: story
    t_desc: words
    prizes: prizes
    btn_SkipStory: skip
    btn_Hurry: all
    btn_Continue: next
    stars: stars
    anchors.fill: parent

    component Piece: JigsawPiece {
        width: picture.width / 5
        height: puzzle.height / 5
        x: number % 5 * width
        y: Math.floor(number / 5) * height
    }

    TouchItem { anchors.fill: parent } // the screen behind the coming picture is about to close: no touch gets there
    Item {
        id: page
        anchors.fill: parent

        TouchItem {
            id: all
            anchors.fill: parent
        }
        UiBackdrop { anchors.fill: parent }
        Rectangle {
            anchors {
                fill: parent
                topMargin: room.y + 1790
            }
            gradient: Gradient {
                GradientStop { position: 0; color: UiPalette.wood }
                GradientStop { position: 1; color: UiPalette.bark }
            }
            Repeater {
                model: 3
                Rectangle {
                    y: 84 + index * 110
                    width: parent.width
                    height: 5
                    color: UiPalette.bark
                    opacity: .5
                }
            }
            Rectangle { // the skirting board
                y: -28
                width: parent.width
                height: 32
                color: UiPalette.bark
                Rectangle {
                    y: 5
                    width: parent.width
                    height: 20
                    color: UiPalette.woodLight
                }
            }
        }
        Picture { // Benjamin, who has painted the picture
            anchors {
                bottom: parent.bottom
                horizontalCenter: parent.horizontalCenter
                horizontalCenterOffset: 406
            }
            width: 260
            height: 260
            source: "Figures[Benjamin_0]"
        }
        Item {
            id: room
            anchors.centerIn: parent
            width: 1080
            height: 2160

            UiShadow {
                x: 24
                y: 2040
                width: 236
                height: 50
            }
            Picture {
                x: 10
                y: 1826
                width: 250
                height: 250
                source: "1f408"
            }
            UiTitle {
                id: episode
                x: 40
                y: 112
                width: 1000
                px: 62
                alignment: Text.AlignHCenter
            }
            Item {
                id: scene
                width: 1080
                height: parent.height

                UiFrame {
                    x: 40
                    y: 320
                    width: 1000
                    height: 1376
                    band: 20
                    paper: UiPalette.bark
                }
                Item {
                    id: puzzle
                    x: 70
                    y: 350
                    width: 940
                    height: 1316
                    clip: true

                    Picture { // the picture's sky and foreground are only for the home page
                        id: picture
                        y: -height * .14
                        width: parent.width
                        height: 2 * width
                    }
                    Item {
                        id: covers
                        anchors.fill: parent
                        Repeater {
                            model: 25
                            Piece { number: index }
                        }
                    }
                    Item {
                        id: outlines
                        anchors.fill: parent
                        Repeater {
                            model: 25
                            Piece {
                                number: index
                                outline: true
                                visible: false
                                opacity: 0
                            }
                        }
                    }
                }
                UiRibbon {
                    id: title
                    x: 140
                    y: 218
                }
            }
            Burst {
                id: stars
                x: 540
                size: 60
                speed: 900
                life: 1.3
            }
            UiCard {
                id: story
                visible: false
                x: 50
                y: 1524
                width: 980
                height: 256

                Label {
                    id: words
                    x: 48
                    y: 26
                    width: parent.width - 96
                    px: 40
                    color: UiPalette.ink
                    align: Text.AlignHCenter
                }
                TouchItem {
                    id: skip
                    objectName: "skip"
                    anchors.fill: parent
                }
                Row {
                    id: prizes
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 260
                    spacing: 40
                    transformOrigin: Item.Top
                    scale: .88
                }
            }
            UiButton {
                id: next
                objectName: "continue"
                x: 280
                y: 1930
                width: 520
                height: 160
                radius: 62
                px: 72
                ramp: UiPalette.honey
            }
            Item {
                id: banner
                anchors.centerIn: parent
                visible: false

                Picture {
                    id: light
                    anchors.centerIn: parent
                    width: 1000
                    height: 1000
                    source: "glow"
                    tint: UiPalette.sunTop
                }
                UiTitle {
                    id: complete
                    anchors.centerIn: parent
                    width: 800 // wide enough for a moment when the title is larger
                    px: 112
                    outline: 9
                    edge: UiPalette.honey.edge
                    alignment: Text.AlignHCenter
                }
            }
        }
    }
}
