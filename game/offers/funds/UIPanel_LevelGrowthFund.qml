import QtQuick
import Vantorel
import "."

UIPanel_LevelGrowthFund {
    id: panel
    mainGroup: room
    maskGroup: wall
    autoChangeMaskAlphaWhenCovered: false // the panel stays in sight behind the tip that tells what a gift is
    t_title: room.title
    t_level: level
    t_missing: missing
    t_levelProgress: progress
    t_free: free.title
    t_vip: gold.title
    leaves: leaves
    scrollManager: list
    trellis: trellis
    go_animMask: cover
    buyBar: room.box
    t_levelBuyTitle: room.offer
    t_levels: room.levels
    btn_buyGroup: room.buy
    go_bought: room.bought
    t_bought: room.yours
    anchors.fill: parent

    component Heading: Item {
        id: heading
        property alias title: title
        property alias icon: picture.source
        property var ramp
        y: room.head + 380
        width: 400
        height: 92

        UiShadow {
            anchors.fill: parent
            radius: 44
        }
        Rectangle {
            anchors.fill: parent
            radius: 44
            color: heading.ramp.edge
        }
        Rectangle {
            x: 4
            y: 3
            width: 392
            height: 80
            radius: 40
            color: heading.ramp.base
        }
        Picture {
            id: picture
            x: 26
            width: 84
            height: 84
        }
        UiTitle {
            id: title
            x: heading.icon ? 110 : 20
            width: 380 - x
            height: 84
            alignment: Qt.AlignCenter
            edge: heading.ramp.edge
            shrinks: true
        }
    }

    TouchItem {
        id: wall
        anchors.fill: parent
        GreenhouseWall {
            anchors.fill: parent
            night: true
        }
    }
    GreenhouseRoom {
        id: room
        title.ramp: UiPalette.berry

        TapShield {
            id: leaves
            y: room.head + 460
            width: 1080
            height: room.foot - y

            RecyclingList {
                id: list
                anchors.fill: parent
                view: scroll
                cell: Component { Item_LevelGrowthFund {} }

                Flickable {
                    id: scroll
                    objectName: "scroll"
                    anchors.fill: parent
                    clip: true

                    FundTrellis {
                        id: trellis
                        x: 14
                        width: 1052
                    }
                }
            }
        }
        Rectangle { // a bar of the greenhouse; the vine goes on behind it
            x: -parent.x
            y: leaves.y - 12
            width: room.width
            height: 22
            color: UiPalette.milk
            border {
                width: 3
                color: UiPalette.deskSeam
            }
        }
        Heading {
            id: free
            x: 46
            ramp: UiPalette.berry
        }
        Heading {
            id: gold
            x: 634
            ramp: UiPalette.honey
            icon: "1f451"
        }
        Picture { // the pot that the vine hangs out of
            x: 440
            y: room.head + 280
            width: 200
            height: 200
            source: "1fab4"
        }
        UiFrame {
            x: 250
            y: room.head + 146
            width: 800
            height: 180
            radius: 52
            band: 12
        }
        UiText {
            id: level
            x: 330
            y: room.head + 164
            width: 300
            height: 64
            px: 50
            weight: Font.Bold
            shrinks: true
        }
        UiText {
            id: missing
            x: 640
            y: room.head + 164
            width: 366
            height: 68
            lines: 2
            kind: UiText.Second
            alignment: Qt.AlignRight | Qt.AlignVCenter
            shrinks: true
        }
        UiBar {
            id: progress
            x: 330
            y: room.head + 232
            width: 676
            height: 62
            ramp: UiPalette.honey
        }
        UiShadow {
            x: 20
            y: room.head + 318
            width: 270
            height: 56
        }
        Picture {
            x: 6
            y: room.head + 76
            width: 290
            height: 290
            source: "Figures[Rozez_0]"
        }
        TouchItem { // covers everything but the cross
            id: cover
            anchors.fill: parent
        }
    }
}
