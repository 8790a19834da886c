import QtQuick
import Vantorel
import "."

UIPanel_Match_GameOver {
    id: panel
    mainGroup: page
    maskGroup: mask
    text_Failed: title
    trans_TipImg: cloth
    t_tip: tip
    btn_Continue: goOn
    btn_Retry: leave
    ants: speech
    anchors.fill: parent

    component Trail: Item { // the trail of a tile that hops out of the tray
        id: trail
        property real from
        property real to
        Repeater {
            model: 5
            Rectangle {
                readonly property real share: index / 4
                x: trail.from + (trail.to - trail.from) * share * share - width / 2
                y: 352 - 112 * share - height / 2
                width: 38 - 3.6 * index
                height: width
                radius: width / 2
                color: UiPalette.sunTop
                border {
                    width: 4
                    color: UiPalette.honey.edge
                }
            }
        }
    }
    component Ant: Picture {
        id: ant
        property int number
        readonly property real way: panel.width + 320
        property string food
        x: panel.width + 120
        y: number % 2 * 16
        width: 116
        height: 116
        source: "1f41c"
        AntWalk { way: ant.way; rest: 0; behind: ant.way * (ant.number / 8 - 1) }
        Picture {
            y: -84
            width: 130
            height: 130
            source: ant.food
            visible: ant.food !== ""
        }
    }

    UiMask { id: mask; closes: false; rays: .5; glow: .8; lightY: sheet.y + 760 }
    Item {
        id: page
        anchors.fill: parent

        Item {
            id: sheet
            anchors.centerIn: parent
            width: 1080
            height: 2160
            UI_Base {
                enterActionDescription_: "Popup comes"
                outActionDescription_: "Popup goes"
            }

            // Two of the townsfolk who wanted to eat now.
            Picture { x: 120; y: 300; width: 360; height: 360; source: "Figures[Max_0]" }
            Picture { x: 610; y: 300; width: 350; height: 350; source: "Figures[Victoria_0]" }
            Picture { x: 370; y: 290; width: 340; height: 340; source: "1f9fa" }
            PicnicTile { x: 420; y: 330; scale: .8; rotation: -16; face: "Cheese" }
            PicnicTile { x: 520; y: 316; scale: .8; rotation: 12; face: "Cherries" }

            UiFrame { x: 50; y: 636; width: 980; height: 1064 }
            UiRibbon { id: title; x: 130; y: 566; width: 820; height: 144; px: 80 }

            PicnicCloth {
                id: cloth
                x: 94
                y: 746
                Picture { x: 166; y: -60; width: 560; height: 560; source: "glow"; tint: UiPalette.sunTop }
                Repeater { // free places
                    model: 3
                    Item {
                        x: 206 + index * 166
                        y: 52
                        Rectangle { width: 148; height: 166; radius: 30; color: UiPalette.seaFoot; opacity: .35 }
                        Rectangle {
                            x: 6
                            y: 6
                            width: 136
                            height: 154
                            radius: 25
                            color: "transparent"
                            border {
                                width: 5
                                color: UiPalette.milk
                            }
                        }
                    }
                }
                PicnicWood { x: 18; y: 296; width: 856; height: 184; places: 7; full: true }
                Repeater {
                    model: 7
                    PicnicTile { x: 30 + index * 115.5; y: 304; scale: .8; place: index; visible: !panel.aside.includes(index) }
                }
                Repeater {
                    model: panel.aside
                    Trail { from: 87 + modelData * 115.5; to: 284 + index * 166 }
                }
                Repeater {
                    model: panel.aside
                    PicnicTile {
                        id: guest
                        x: 211 + index * 166
                        y: [46, 36, 48][index]
                        scale: .92
                        rotation: [-8, 4, 9][index]
                        place: modelData
                        TileHop { from: Qt.point(30 + modelData * 115.5 - guest.x, 304 - guest.y); behind: index * .12 }
                    }
                }
            }
            UiText {
                id: tip
                x: 110
                y: 1268
                width: 860
                height: 110
                px: 42
                weight: Font.DemiBold
                alignment: Qt.AlignCenter
            }
            UiButton {
                id: leave
                objectName: "leave"
                x: 104
                y: 1430
                width: 320
                height: 190
                radius: 64
                ramp: UiPalette.cream
                px: 54
                costs: true // who leaves loses the level
                LifePrice { x: 218; y: -32 }
            }
            UiButton {
                id: goOn
                objectName: "goOn"
                x: 452
                y: 1430
                width: 524
                height: 190
                radius: 72
                px: 80
                costs: true // an advert takes time
            }
        }

        Item { // the ants, who offer to carry some of the food
            anchors.bottom: parent.bottom
            width: parent.width
            height: 330
            Picture { anchors.horizontalCenter: parent.horizontalCenter; y: -270; width: 1280; height: 700; source: "glow"; tint: UiPalette.sunTop; opacity: .6 }
            PicnicHill { y: 50; width: parent.width }
            Picture { x: -20; y: 150; width: 170; height: 170; source: "1f33c" }
            Picture { x: parent.width - 160; y: 130; width: 190; height: 190; source: "1f337" }
            Picture { x: parent.width - 290; y: 200; width: 130; height: 130; source: "1f33c" }
            Repeater {
                model: ["", "1f950", "", "1f370", "", "", "1f950", ""]
                Ant { number: index; food: modelData }
            }
            SpeechBubble { x: parent.width - 280; y: -78; width: 250; height: 110 }
            UiText {
                id: speech
                x: parent.width - 262
                y: -66
                width: 216
                height: 84
                px: 34
                weight: Font.DemiBold
                alignment: Qt.AlignCenter
            }
        }
    }
}
