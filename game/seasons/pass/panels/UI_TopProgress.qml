import QtQuick
import Vantorel
import "."

UI_TopProgress {
    t_lv: stage
    m_progress: bar
    light: light
    eff: sparks
    width: 1040
    height: 176

    UiFrame {
        anchors.fill: parent
        radius: 44
        band: 10
    }
    Picture {
        x: 20
        y: 12
        width: 150
        height: 150
        source: "1f396-fe0f"
    }
    UiText {
        id: stage
        x: 180
        y: 22
        width: 470
        height: 60
        px: 46
        weight: Font.Bold
        alignment: Qt.AlignLeft | Qt.AlignVCenter
        lines: 1
        shrinks: true
    }
    Picture {
        id: light
        x: 130
        y: 26
        width: 782
        height: 180
        opacity: 0
        source: "glow"
        tint: UiPalette.sunTop
    }
    UiBar {
        id: bar
        x: 180
        y: 90
        width: 702
        height: 54
        ramp: UiPalette.honey
    }
    Burst {
        id: sparks
        x: 531
        y: 117
    }
    Picture {
        x: 896
        y: 24
        width: 124
        height: 124
        source: "1f381"
    }
}
