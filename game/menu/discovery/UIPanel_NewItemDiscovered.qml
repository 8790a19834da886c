import QtQuick
import Vantorel
import "."

UI_ItemDiscovered {
    id: panel
    mainGroup: page
    maskGroup: mask
    text_title: title
    itemTrans: item
    text_itemName: name
    cg_rating: rating
    cg_volume: volume
    cg_cd: rest
    starGOList: [star1, star2, star3, star4, star5]
    text_continue: goOn
    btn_bgClose: anywhere
    uiType: UIPanelBase.Popup
    needCycle: true // the closed panel is kept, as finds come often
    opensQuietly: true
    anchors.fill: parent

    component Star: Item {
        width: 150
        height: 150
        Picture { x: -50; y: -50; width: 250; height: 250; source: "glow" }
        Picture { anchors.fill: parent; source: "2b50" }
    }
    component Sparkle: Picture { source: "2728" }

    UiMask {
        id: mask
        closes: false
        rays: 1
        glow: 1
        lightY: page.y + table.y + 720
    }
    Item {
        id: page
        anchors.fill: parent

        Rectangle { // darkens the board: its texts would make the line at the foot hard to read
            anchors.bottom: parent.bottom
            width: parent.width
            height: 320
            opacity: .85
            gradient: Gradient {
                GradientStop { position: 0; color: "transparent" }
                GradientStop { position: .4; color: UiPalette.night }
            }
        }
        Item {
            id: table
            anchors.centerIn: parent
            width: 1080
            height: 2160
            UI_Base {
                enterActionDescription_: "Popup comes"
                outActionDescription_: "Popup goes"
            }

            LookingGlass { y: 270 }
            UiShadow { x: 340; y: 900; width: 400; height: 84; strength: .6 }
            IconRoot { id: item; x: 325; y: 505; width: 430; height: 430 }
            LookingGlass { y: 270; shine: true }
            Sparkle { x: 250; y: 520; width: 90; height: 90 }
            Sparkle { x: 754; y: 470; width: 110; height: 110 }
            Sparkle { x: 760; y: 800; width: 70; height: 70 }
            Star { id: star1 }
            Star { id: star2 }
            Star { id: star3 }
            Star { id: star4 }
            Star { id: star5 }

            ClueNote {
                id: rating
                x: 350
                y: 1414
                z: 3
                rotation: 1.5
                string: -16
            }
            ClueNote {
                id: volume
                x: 340
                y: 1586
                z: 2
                rotation: -1.5
                ramp: UiPalette.blue
                pin: UiPalette.blue
                string: 8
            }
            Picture { x: 4; y: 1470; width: 390; height: 390; source: "Figures[Lily_0]" }
            ClueNote {
                id: rest
                x: 26
                y: 1774
                width: 1020
                rotation: -.6
                ramp: UiPalette.green
                pin: UiPalette.green
                string: 50
            }
            UiRibbon {
                id: name
                x: 130
                y: 1196
                z: 4
                width: 820
                height: 150
                px: 74
                ramp: UiPalette.berry
            }
            UiTitle {
                id: title
                x: 90
                y: 120
                width: 900
                px: 104
                outline: 8
                alignment: Text.AlignHCenter
                color: UiPalette.honey.light
                edge: UiPalette.honey.edge
            }
            UiTitle {
                id: goOn
                x: 90
                y: 2000
                width: 900
                px: 56
                alignment: Text.AlignHCenter
                edge: UiPalette.night
            }
        }
        TouchItem { id: anywhere; anchors.fill: parent }
    }
}
