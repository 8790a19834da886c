import QtQuick
import Vantorel
import "."

UIPanel_EndBattlePass {
    id: panel
    mainGroup: page
    maskGroup: land
    t_title: title
    img_bg: photograph
    t_desc: words
    btn_continue: go
    confetti: confetti
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    PassLand { id: land; look: panel.look }
    BelowCounters {
        id: page
        height: 1984

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        UiFrame { x: 24; y: 116; width: 1032; height: 844; radius: 48 }
        Picture { id: photograph; x: 52; y: 142; width: 976; height: 781 }
        UiCard { x: 70; y: 1030; width: 940; height: 380; radius: 60 }
        UiText { id: words; x: 130; y: 1056; width: 820; height: 320; px: 58; weight: Font.DemiBold; alignment: Qt.AlignCenter }
        UiButton { id: go; objectName: "continue"; x: 240; y: 1540; width: 600; height: 184; radius: 76; px: 76; ramp: UiPalette.honey; pulse: true }
        UiRibbon { id: title; x: 110; y: 12; width: 860; height: 150; px: 84; ramp: panel.look.ribbon }
        Confetti { id: confetti; x: 540; y: 700 }
    }
}
