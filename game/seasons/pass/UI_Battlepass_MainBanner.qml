import QtQuick
import Vantorel
import "."

UI_Battlepass_MainBanner {
    t_title: title
    t_lv: stage
    progress_lv: bar
    go_claim: claim
    hop: hop
    width: 600
    height: 174

    component Rope: Rectangle { // the banner hangs from the counters
        y: -30
        width: 9
        height: 60
        color: UiPalette.groove
    }

    Rope { x: 84 }
    Rope { x: 507 }
    UiCard { x: 24; y: 50; width: 552; height: 124; radius: 46 }
    UiBar { id: bar; x: 100; y: 104; width: 384; height: 48; ramp: UiPalette.honey }
    UiButton {
        id: claim
        enabled: false
        x: 156
        y: 98
        width: 300
        height: 66
        radius: 30
        px: 40
    }
    UiStep { id: stage; x: 36; y: 82; reached: true }
    Picture {
        x: 472
        y: 72
        width: 92
        height: 92
        source: "1f381"
        PrizeHop { id: hop }
    }
    UiRibbon { id: title; x: 78; y: -4; width: 444; height: 88; px: 46 }
}
