import QtQuick
import Vantorel
import "."

SimpleItem {
    trans_icon: icon
    t_count: count
    m_info: info
    go_bg: bg
    plate: plate
    go_gou: tick
    go_BGlight: light
    go_Star: star
    width: 150
    height: 150

    Picture {
        id: light
        visible: false
        anchors.fill: parent
        anchors.margins: -40
        source: "glow"
    }
    UiCell {
        id: bg
        visible: false
        anchors.fill: parent
    }
    UiPlate {
        id: plate
        visible: false
        anchors.fill: parent
    }
    IconRoot {
        id: icon
        anchors {
            fill: parent
            margins: plate.visible ? parent.width / 5 : 15
            bottomMargin: plate.visible ? parent.width / 4 : 15
        }
    }
    UiTitle {
        id: count
        anchors {
            horizontalCenter: parent.horizontalCenter
            bottom: parent.bottom
        }
    }
    UiDot {
        id: tick
        visible: false
        anchors {
            right: parent.right
            bottom: parent.bottom
            margins: -16
        }
        height: 52
        ramp: UiPalette.green
        icon: "tick"
    }
    Picture {
        id: star
        visible: false
        x: -14
        y: -14
        width: 60
        height: 60
        source: "2b50"
    }
    ShowItemInfo { id: info }
}
