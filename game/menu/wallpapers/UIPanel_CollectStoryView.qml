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
        Rectangle {
            id: dark
            anchors.fill: parent
            color: "#78000000"

            Label {
                id: words
                anchors.centerIn: parent
                anchors.verticalCenterOffset: -ScreenInsets.banner / 2
                width: 900
                px: 56
                weight: Font.Bold
                color: UiPalette.milk
                align: Text.AlignHCenter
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
                    bottomMargin: 90 + ScreenInsets.banner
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
