import QtQuick
import Vantorel
import "."

UIPanel_BuyBattlePass {
    id: panel
    mainGroup: page
    maskGroup: land
    autoChangeMaskAlphaWhenCovered: false // the panel stays in sight behind the store's messages
    lbl_title: title
    globe: globe
    gifts: gifts
    t_name: name
    flash: flash
    lbl_CD: clock
    t_gifts: goldenGifts.number
    t_energy: fullEnergy.number
    lbl_rewardDesc1: goldenGifts.words
    lbl_rewardDesc2: fullEnergy.words
    lbl_rewardDesc3: goldenName.words
    lbl_tip: tip
    btn_Buy: buy
    yours: yours
    t_yours: word
    uiType: UIPanelBase.BASE // popups don't close the panel: the player comes back from the store
    anchors.fill: parent

    component Perk: UiCard {
        property alias icon: picture.source
        property alias number: number
        property alias words: words
        width: 268
        height: 292
        radius: 40
        ramp: panel.look.foot

        Picture { x: -20; y: -46; width: 308; height: 308; source: "glow"; tint: UiPalette.honey.light }
        Picture {
            id: picture
            readonly property real size: number.text === "" ? 200 : 164
            x: 134 - size / 2
            y: 10
            width: size
            height: size
        }
        UiTitle { id: number; y: 134; width: 268; px: 68; alignment: Qt.AlignHCenter; edge: panel.look.foot.edge }
        UiText { id: words; x: 14; y: 216; width: 240; height: 58; px: 38; weight: Font.Bold; lines: 1; shrinks: true; alignment: Qt.AlignCenter }
    }

    PassLand { id: land; look: panel.look }
    BelowCounters {
        id: page
        height: 1984

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        TouchItem {
            id: globe
            objectName: "globe"
            x: 50
            y: 180
            width: 980
            height: 1266

            GlobeBack { x: 66; look: panel.look }
            MonthPlace { x: 72; y: 6; width: 836; height: 836; look: panel.look }
            GlobeGifts {
                id: gifts
                x: 66
                width: 848
                height: 848
                ground: 600

                Repeater { // picture, place, size, turn
                    model: [["1f48e", 184, 98, 110, -14], ["26a1", 354, 40, 104, 10], ["1fa99", 524, 90, 100, 0], ["Season_Pack4", 644, 188, 118, 12], ["1f48e", 690, 328, 92, 16], ["1fa99", 84, 218, 94, 0], ["26a1", 56, 358, 96, -12],
                        ["1f381", 524, 518, 176, 6], ["1f392", 354, 564, 168, -4], ["1f381", 234, 590, 138, -8], ["1f48e", 454, 658, 106, 8], ["1fa99", 624, 648, 96, 0], ["1fa99", 324, 690, 84, 0], ["26a1", 554, 678, 90, 14]]
                    Picture { x: modelData[1]; y: modelData[2]; width: modelData[3]; height: modelData[3]; rotation: modelData[4]; source: modelData[0] }
                }
            }
            GlobeGlass { x: 66 }
            GlobeFoot { y: 780; look: panel.look }
            UiText { id: name; readonly property bool isByPlayer: true; x: 330; y: 802; width: 400; height: 74; px: 50; weight: Font.Bold; color: UiPalette.honey.edge; alignment: Qt.AlignCenter; lines: 1; shrinks: true }
            Picture { x: 212; y: 764; width: 112; height: 112; rotation: -14; source: "1f451" }
            Picture { id: flash; x: 90; y: 640; width: 800; height: 410; source: "glow"; opacity: 0 }
            UiCard { // how long the month lasts
                x: 756
                y: 730
                width: 236
                height: 92
                radius: 24
                rotation: 7
                Picture { x: 12; y: 10; width: 68; height: 68; source: "23f0" }
                UiText { x: 82; y: 6; width: 142; height: 74; px: 42; weight: Font.Bold; lines: 1; shrinks: true; alignment: Qt.AlignCenter; text: clock.text }
                ClockItem { id: clock }
            }
            Row {
                x: 58
                y: 942
                spacing: 30
                Perk { id: goldenGifts; icon: "1f381" }
                Perk { id: fullEnergy; icon: "26a1" }
                Perk { id: goldenName; icon: "1f451" }
            }
        }

        UiRibbon { id: title; x: 170; y: 12; width: 740; height: 144; px: 80; ramp: panel.look.ribbon }
        UiButton { objectName: "close"; x: 944; y: 22; width: 112; height: 112; radius: 56; ramp: UiPalette.coral; icon: "cross" }

        UiText { id: tip; x: 120; y: 1474; width: 840; height: 120; px: 42; weight: Font.DemiBold; color: panel.look.ink; alignment: Qt.AlignCenter }
        PayButton { id: buy; objectName: "buy"; x: 220; y: 1622; width: 640; height: 204; radius: 78; px: 96 }
        Item {
            id: yours
            x: 220
            y: 1622
            width: 640
            height: 204
            UiDot { x: 90; y: 42; height: 120; ramp: UiPalette.green; icon: "tick" }
            UiTitle { id: word; x: 230; width: 400; height: parent.height; px: 96; alignment: Qt.AlignLeft | Qt.AlignVCenter; edge: UiPalette.green.edge; outline: 6; shrinks: true }
        }
    }
}
