import QtQuick
import Vantorel
import "."

UIPanel_CollectStoryView {
    id: panel
    mainGroup: page
    frame: frame
    img_skin: town
    showMask: dark
    t_desc: words
    btn_mask: touch
    buttons: buttons
    btn_Share: share
    shareCamera: camera
    anchors.fill: parent

    TouchItem { anchors.fill: parent } // the gallery can't be touched while the picture grows
    Item {
        id: page
        anchors.fill: parent

        TouchItem {
            id: touch
            objectName: "mask"
            anchors.fill: parent
        }
        Item {
            id: frame
            width: panel.width
            height: panel.height
            TownPicture { id: town }
        }
        Item {
            id: dark
            anchors.fill: parent

            Rectangle {
                anchors.fill: parent
                color: UiPalette.night
                opacity: .47
            }
            UiCard {
                anchors {
                    horizontalCenter: parent.horizontalCenter
                    bottom: parent.bottom
                    bottomMargin: 290 + ScreenInsets.foot
                }
                width: 980
                height: words.height + 96

                Label {
                    id: words
                    x: 48
                    y: 42
                    width: parent.width - 96
                    px: 46
                    color: UiPalette.ink
                    align: Text.AlignHCenter
                }
            }
        }
        Item {
            id: buttons
            anchors.fill: parent

            UiButton {
                objectName: "close"
                anchors {
                    right: parent.right
                    rightMargin: 36
                }
                y: 36 + ScreenInsets.notch
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.coral
                icon: "cross"
            }
            UiButton {
                id: share
                objectName: "share"
                anchors {
                    horizontalCenter: parent.horizontalCenter
                    bottom: parent.bottom
                    bottomMargin: 90 + ScreenInsets.foot
                }
                width: 420
                height: 140
                radius: 52
                px: 60
                ramp: UiPalette.blue
                icon: "1f4e4"
            }
        }
        ShareSkinCameraRoot { id: camera }
    }
}
