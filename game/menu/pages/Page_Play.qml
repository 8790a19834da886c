import QtQuick
import Vantorel
import "."

Page_Play {
    skin: skin
    btn_Start: start
    btn_StarChest: starChest
    btn_LevelChest: levelChest
    starChestReady: starChest.ready
    levelChestReady: levelChest.ready
    leftSide: left
    rightSide: right
    people: skin.neighbours

    component Side: Flickable { // more than fit can be scrolled, and the last one in sight is cut in half
        readonly property real foot: 2160 - 1546 // the banner and all below it
        y: 206 + ScreenInsets.notch
        width: 178
        height: parent.height - foot - y
        interactive: contentHeight > height
        clip: interactive
        UI_NestedScrollRect {}
    }

    component ChestButton: UiButton {
        property alias chest: chest
        property alias ready: ready
        y: 1744
        width: 148
        height: 148
        ramp: UiPalette.cream
        UiChest {
            id: chest
            x: 16
            y: 6
            width: 116
            height: 116
        }
        UiDot {
            x: 112
            y: -14
            RedPoint { id: ready }
        }
    }

    Item {
        id: page
        anchors.fill: parent

        TouchItem { anchors.fill: parent }
        TownPicture { id: skin }
        Side {
            id: left
            objectName: "left"
        }
        Side {
            id: right
            objectName: "right"
            anchors.right: parent.right
        }
        Item {
            anchors {
                horizontalCenter: parent.horizontalCenter
                bottom: parent.bottom
            }
            width: 1080
            height: 2160

            ChestButton {
                id: starChest
                objectName: "starChest"
                x: 40
                chest { ramp: UiPalette.berry; icon: "2b50" }
            }
            ChestButton {
                id: levelChest
                objectName: "levelChest"
                x: 892
                chest.icon: "1f3e1"
            }
            UIPanel_TopBanner {
                objectName: "banner"
                x: 192
                y: 1546
            }
            UiButton {
                id: start
                objectName: "start"
                x: 230
                y: 1704
                width: 620
                height: 212
                radius: 76
                px: 100
                ramp: UiPalette.honey
                pulse: true
            }
        }
    }
}
