import QtQuick
import Vantorel
import "."

Page_Play {
    skin: skin
    btn_Start: start
    banner: banner
    leftSide: left
    rightSide: right
    mainActiveMask: page
    trans_BP: pass
    go_dressUp: square
    trans_dressUpMask: view
    eff_dressUpShow: paper
    people: skin.neighbours

    component Side: Flickable { // scrolls if it has too many buttons, and then cuts the last one in half
        readonly property real foot: 2160 - 1546 // the banner and all below it
        y: 206 + ScreenInsets.notch
        width: 178
        height: parent.height - foot - y
        visible: contentItem.children.length > 0
        interactive: contentHeight > height
        clip: interactive
        UI_NestedScrollRect {}
    }

    TouchItem { anchors.fill: parent }
    TownPicture { source: skin.source ? "" : "chapter00_Skin" } // until the chosen picture has come, or if it is gone
    TownPicture { id: skin; visible: square.children.length === 0 || view.clip }
    Item {
        id: view
        property real open: 1
        anchors.centerIn: parent
        width: open * parent.width
        height: open * parent.height
        clip: open < 1

        Item {
            id: square
            anchors.centerIn: parent
            width: page.width
            height: page.height
        }
        Rectangle {
            anchors.fill: parent
            visible: view.clip
            color: "transparent"
            border { width: 16; color: UiPalette.sunTop }
        }
    }
    Confetti { id: paper; anchors.centerIn: parent }
    Item {
        id: page
        anchors.fill: parent

        Item {
            id: pass
            anchors.horizontalCenter: parent.horizontalCenter
            y: 148 + ScreenInsets.notch
            width: 600
        }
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

            UIPanel_TopBanner {
                id: banner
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
