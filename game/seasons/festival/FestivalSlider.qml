import QtQuick
import Vantorel
import "."

FestivalSlider {
    m_slider: bar
    t_lv: number
    icon: points
    width: 600
    height: 130

    UiBar {
        id: bar
        x: 130
        y: 33
        width: parent.width - 180
        height: 64
        ramp: UiPalette.honey
    }
    Picture {
        id: points
        y: -10
        width: 150
        height: 150
    }
    Rectangle {
        x: parent.width - width
        y: 17
        width: 96
        height: 96
        radius: 48
        color: UiPalette.honey.edge
        Rectangle {
            x: 4
            y: 3
            width: 88
            height: 87
            radius: 44
            color: UiPalette.honey.light
        }
        UiTitle {
            id: number
            width: 96
            height: 92
            px: 58
            outline: 5
            shrinks: true
            alignment: Qt.AlignCenter
            edge: UiPalette.honey.edge
        }
    }
}
