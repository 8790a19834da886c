import QtQuick
import Vantorel
import "."

UI_MatchCollectChestItem {
    id: item
    chest: box
    t_num: number
    go_light: light
    go_claimed: tick
    width: 170
    height: width

    Item {
        id: light
        anchors.centerIn: parent
        Picture {
            anchors.centerIn: parent
            width: item.width * 2.35
            height: width
            source: "rays"
            tint: UiPalette.sunTop
        }
        Picture {
            anchors.centerIn: parent
            width: item.width * 2.1
            height: width
            source: "glow"
            tint: UiPalette.sunTop
        }
    }
    UiChest {
        id: box
        anchors.fill: parent
        icon: "1f9e9"
    }
    UiStep {
        id: number // how many pictures the chest needs
        anchors.horizontalCenter: parent.horizontalCenter
        y: item.width * .69
        width: item.width * .46
        height: width
    }
    UiDot {
        id: tick
        x: item.width * .66
        y: item.width * .56
        height: item.width * .34
        ramp: UiPalette.green
        icon: "tick"
    }
}
