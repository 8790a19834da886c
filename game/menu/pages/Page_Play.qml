import QtQuick
import Vantorel
import "."

Page_Play {
    skin: skin
    btn_Start: start
    leftSide: left
    rightSide: right
    people: skin.neighbours

    component Side: Flickable { // more than fit can be scrolled, and the last one in sight is cut in half
        readonly property real foot: 2160 - 1546 // the banner and all below it
        y: 206 + ScreenInsets.notch
        width: 178
        height: parent.height - foot - y
        visible: contentItem.children.length > 0
        interactive: contentHeight > height
        clip: interactive
        UI_NestedScrollRect {}
    }

    Item {
        id: page
        anchors.fill: parent

        TouchItem { anchors.fill: parent }
        TownPicture { source: skin.source ? "" : "chapter00_Skin" } // until the chosen one has come, or if it is gone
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
