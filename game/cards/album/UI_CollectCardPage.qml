import QtQuick
import Vantorel
import "."

UI_CollectCardPage {
    id: page
    readonly property real more: height - 1810 // height beyond that on the shortest phone
    img_GroupHead: original
    content: content
    itemGroup: cards
    rays: rays
    notCompleteRoot: prize
    t_RewardDesc: title
    rewards: prizes
    slider_Progress: progress
    btn_claim: claim
    completeRoot: complete
    t_CompleteGroup: allHere
    width: 952
    height: parent.height

    AlbumPaper {
        width: parent.width / 2
        height: parent.height / 2
        scale: 2
        transformOrigin: Item.TopLeft
        place: original.source
        Picture { id: original } // has no size, so it isn't seen: it only tells which picture has been loaded
    }
    Item {
        id: content
        anchors.fill: parent
        opacity: 0 // until all cards are there

        Picture {
            id: rays
            visible: false
            width: 1040
            height: 1040
            source: "rays"
            tint: UiPalette.honey.light
            opacity: .8
        }
        Grid {
            id: cards
            x: 16
            y: 70 + page.more * .25
            columns: 3
            columnSpacing: 22
            rowSpacing: 24 + page.more * .15
        }
        Item {
            x: 20
            y: 1374 + page.more * .7
            width: 912
            height: 236

            UiCard {
                anchors.fill: parent
                radius: 40
                ramp: complete.visible ? UiPalette.green : UiPalette.honey
                bright: true
            }
            Item {
                id: prize
                anchors.fill: parent

                Picture {
                    x: -34
                    y: -66
                    width: 240
                    height: 240
                    rotation: -7
                    source: "1f381"
                }
                UiText {
                    id: title
                    x: 212
                    y: 34
                    width: 230
                    height: 56
                    px: 44
                    weight: Font.Bold
                    lines: 1
                    shrinks: true
                }
                UiBar {
                    id: progress
                    x: 44
                    y: 154
                    width: 380
                    height: 56
                }
                UiButton {
                    id: claim
                    objectName: "claim"
                    x: 150
                    y: 104
                    width: 280
                    height: 110
                    pulse: visible
                }
                Row {
                    anchors {
                        right: parent.right
                        rightMargin: 26
                        verticalCenter: parent.verticalCenter
                    }
                    spacing: 12
                    scale: Math.min(1, 444 / width) // more than three prizes shrink to fit
                    transformOrigin: Item.Right
                    PrizeRow {
                        id: prizes
                        cell: 140
                    }
                }
            }
            Item {
                id: complete
                anchors.fill: parent

                UiDot {
                    x: 220
                    y: 68
                    height: 100
                    ramp: UiPalette.green
                    icon: "tick"
                }
                UiText {
                    id: allHere
                    x: 350
                    y: 80
                    width: 440
                    height: 76
                    px: 62
                    weight: Font.Bold
                    lines: 1
                    shrinks: true
                }
            }
        }
    }
}
