import QtQuick
import Vantorel
import "."

UIPanel_InAppMessage {
    mainGroup: all
    maskGroup: mask
    paperName: name
    readers: readers
    cry: cry
    text_title: headline
    text_des: words
    countDownGO: time
    text_countDown: clock
    photo: photo
    picture: picture
    loadingIcon: hourglass
    coupon: coupon
    text_discount: tag
    rewardGrid: prizes
    moreRewards: more
    btn_Buy: buy
    btn_Read: read
    anchors.fill: parent

    UiMask {
        id: mask
        rays: .6
        glow: .9
        lightY: page.y + 160
    }
    Item {
        id: all
        anchors.fill: parent

        Item { // between the bar at the top and the foot, as large as the window allows
            id: page
            readonly property real above: ScreenInsets.notch + 146
            readonly property real free: parent.height - above - ScreenInsets.foot
            x: (parent.width - width) / 2
            y: above + Math.max(0, free - height * scale) / 2
            width: 1080
            height: paper.y + paper.height + 40
            scale: Math.min(1, free / height)
            transformOrigin: Item.Top

            Item {
                width: parent.width
                height: 340

                UI_Base {
                    enterActionDescription_: "Looks over it"
                    outActionDescription_: "Popup goes"
                }
                Picture { x: 90; width: 380; height: 380; source: "Figures[Max_0]" }
                SpeechBubble {
                    x: 476
                    y: 74
                    width: 400
                    height: 116
                    UiText {
                        id: cry
                        anchors { fill: parent; margins: 16 }
                        px: 50
                        weight: Font.Bold
                        alignment: Qt.AlignCenter
                        shrinks: true
                    }
                }
            }
            Item {
                id: paper
                x: 80
                y: 300
                width: 920
                height: sheet.height + (coupon.visible ? coupon.height : 0)

                UI_Base {
                    enterActionDescription_: "Hot off the press"
                    outActionDescription_: "Popup goes"
                }
                TouchItem { anchors.fill: parent } // a tap on the paper doesn't close the panel, as one beside it does

                NewsPaper {
                    id: sheet
                    width: parent.width
                    height: column.height + 60
                    hasCoupon: coupon.visible
                }
                Column {
                    id: column
                    x: 52
                    y: 22
                    width: 816
                    spacing: 22

                    Item {
                        width: parent.width
                        height: 188
                        UiTitle {
                            id: name
                            x: 20
                            width: parent.width - 70
                            height: 106
                            px: 82
                            outline: 7
                            edge: UiPalette.coral.edge
                            alignment: Qt.AlignCenter
                            shrinks: true
                        }
                        UiText {
                            id: readers
                            y: 126
                            width: time.visible ? 540 : parent.width
                            height: 50
                            px: 32
                            lines: 1
                            color: UiPalette.ink2
                            alignment: time.visible ? Qt.AlignLeft | Qt.AlignVCenter : Qt.AlignCenter
                        }
                        Row {
                            id: time
                            anchors.right: parent.right
                            y: 126
                            spacing: 8
                            Picture { width: 48; height: 48; source: "23f0" }
                            UiText {
                                height: 48
                                px: 38
                                lines: 1
                                weight: Font.Bold
                                alignment: Qt.AlignVCenter
                                text: clock.text
                                ClockItem { id: clock }
                            }
                        }
                    }
                    UiText {
                        id: headline
                        visible: text !== ""
                        width: parent.width
                        px: 66
                        lines: 2
                        shrinks: true
                        weight: Font.Bold
                        alignment: Qt.AlignHCenter
                    }
                    Item {
                        id: photo
                        width: parent.width
                        height: 420
                        clip: true
                        Rectangle { anchors.fill: parent; color: UiPalette.oddCell }
                        Picture { id: hourglass; anchors.centerIn: parent; width: 110; height: 110; source: "231b" }
                        Picture { id: picture }
                        Rectangle { anchors.fill: parent; color: "transparent"; border { width: 5; color: UiPalette.ink } }
                    }
                    Item {
                        visible: words.text !== ""
                        width: parent.width
                        height: Math.min(words.height, photo.visible ? 300 : 560)
                        Flickable {
                            id: story
                            objectName: "story"
                            anchors.fill: parent
                            contentHeight: words.height
                            interactive: contentHeight > height
                            clip: true
                            UiText {
                                id: words
                                width: parent.width
                                px: 42
                                alignment: implicitHeight < 180 ? Qt.AlignHCenter : Qt.AlignLeft
                            }
                        }
                        Rectangle { // a shade at the foot: the text goes on below
                            visible: story.interactive && !story.atYEnd
                            width: parent.width
                            height: 70
                            anchors.bottom: parent.bottom
                            gradient: Gradient {
                                GradientStop { position: 0; color: "transparent" }
                                GradientStop { position: 1; color: UiPalette.cell }
                            }
                        }
                    }
                    Item {
                        visible: !coupon.visible
                        width: parent.width
                        height: 176
                        UiButton {
                            id: read
                            objectName: "read"
                            x: 178
                            y: 20
                            width: 460
                            height: 140
                            radius: 54
                            px: 56
                            pulse: true
                        }
                    }
                }
                Item {
                    id: coupon
                    y: sheet.height
                    width: parent.width
                    height: rows.height + 286

                    NewsPaper { anchors.fill: parent; isCoupon: true }
                    Column {
                        id: rows
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: 62
                        scale: Math.min(1, 800 / width)
                        spacing: 20
                        Row {
                            id: prizes
                            anchors.horizontalCenter: parent.horizontalCenter
                            spacing: 20
                        }
                        Row {
                            id: more
                            anchors.horizontalCenter: parent.horizontalCenter
                            spacing: 20
                        }
                    }
                    PayButton {
                        id: buy
                        objectName: "buy"
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: coupon.height - height - 48
                        width: 480
                        height: 150
                        radius: 60
                        px: 74
                        pulse: true
                    }
                    Picture { x: 60; y: 4; width: 70; height: 70; rotation: 90; source: "2702-fe0f" }
                    UiTag { id: tag; x: parent.width - width - 40; y: -24; ramp: UiPalette.honey; turn: 4 }
                }
                UiButton {
                    objectName: "close"
                    x: parent.width - 80
                    y: -40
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
