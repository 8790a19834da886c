import QtQuick
import Vantorel
import "."

Branch_Slider {
    objectName: "Branch_Slider"
    slider: bar
    icon: badge
    anchors.horizontalCenter: parent.horizontalCenter
    y: -height
    width: 760
    height: ScreenInsets.notch + 330

    UiFrame {
        y: parent.height - 140
        width: 760
        height: 120
        radius: 56
        band: 10
    }
    UiBar {
        id: bar
        x: 120
        y: parent.height - 110
        width: 540
        height: 60
        ramp: UiPalette.honey
    }
    Picture {
        id: badge
        x: 10
        y: parent.height - 148
        width: 130
        height: 130
        source: "Items[Icon_Reward_Points]"
    }
    Picture {
        x: 630
        y: parent.height - 138
        width: 112
        height: 112
        source: "1f381"
    }
}
