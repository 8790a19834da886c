import QtQuick
import Vantorel
import "."

UIPanel_TutorBattlepass {
    id: panel
    mainGroup: page
    maskGroup: land
    t_Title: title
    tweenObjects: globes
    t_ItemName1: goals.words
    t_ItemName2: gifts.words
    t_ItemName3: square.words
    canvas: foot
    t_Desc: story
    btn_Close: go
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    component Globe: Item {
        id: globe
        default property alias inside: inside.data // placed from the globe's middle
        property alias words: words
        height: width
        GlobeBack { anchors.fill: parent; look: panel.look }
        Item { id: inside; x: parent.width / 2; y: x }
        GlobeGlass { anchors.fill: parent }
        UiCard {
            x: -10
            y: parent.height - 70
            width: parent.width + 20
            height: 112
            radius: 44
            ramp: panel.look.foot
            bright: true
            UiText { id: words; x: 20; y: 6; width: parent.width - 40; height: 90; px: 46; weight: Font.Bold; lines: 1; shrinks: true; alignment: Qt.AlignCenter }
        }
    }

    PassLand { id: land; look: panel.look }
    BelowCounters {
        id: page
        height: 1984

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        Item {
            id: globes
            width: 1080

            Globe {
                id: goals
                x: 70
                y: 212
                width: 430
                Picture { x: -150; y: -130; width: 300; height: 300; source: "Figures[Lena_0]" }
                UiDot { x: 60; y: -150; height: 90; ramp: UiPalette.green; icon: "tick" }
                Picture { x: -170; y: 10; width: 110; height: 110; rotation: -12; source: "2b50" }
            }
            Globe {
                id: gifts
                x: 580
                y: 212
                width: 430
                Picture { x: -110; y: -110; width: 250; height: 250; source: "1f381" }
                Picture { x: -170; y: 10; width: 130; height: 130; source: "1f48e" }
                Picture { x: 50; y: 20; width: 120; height: 120; source: "1fa99" }
                Picture { x: -60; y: -190; width: 100; height: 100; rotation: 10; source: "26a1" }
            }
            Globe {
                id: square
                x: 220
                y: 776
                width: 640
                MonthPlace { x: -314; y: -314; width: 628; height: 628; look: panel.look }
                Picture { x: -150; y: -90; width: 300; height: 300; source: "26f2" }
                Picture { x: -270; y: 0; width: 200; height: 200; source: "Figures[Andrew_0]" }
                Picture { x: 100; y: 30; width: 170; height: 170; source: "1f3a0" }
            }
        }
        UiRibbon { id: title; x: 110; y: 12; width: 860; height: 144; px: 80; ramp: panel.look.ribbon }
        Item {
            id: foot
            width: 1080
            UiText { id: story; x: 140; y: 1476; width: 800; height: 130; px: 46; weight: Font.DemiBold; color: panel.look.ink; alignment: Qt.AlignCenter }
            UiButton { id: go; objectName: "continue"; x: 240; y: 1632; width: 600; height: 184; radius: 76; px: 76; ramp: UiPalette.honey; pulse: true }
        }
    }
}
