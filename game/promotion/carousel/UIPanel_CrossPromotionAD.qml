import QtQuick
import Vantorel
import "."

UIPanel_CrossPromotionAD {
    mainGroup: page
    maskGroup: mask
    txt_title: title
    scrollView: posters
    tabGroup: dots
    txt_name: name
    btn_start: start
    btn_close: close
    txt_close: wait
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    TouchItem {
        id: mask
        anchors.fill: parent
        UiBackdrop {
            anchors.fill: parent
            color: UiPalette.gallery
            foot: UiPalette.galleryFoot
            rays: .5
            glow: .9
            lightY: height / 2 - 60
        }
    }
    Item {
        id: page
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        Item {
            anchors.centerIn: parent
            width: 1080
            height: 1640

            UiTitle {
                id: wait
                x: 440
                width: 600
                height: 112
                px: 42
                lines: 1
                alignment: Qt.AlignRight | Qt.AlignVCenter
            }
            UiButton {
                id: close
                objectName: "close"
                x: 928
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.coral
                icon: "cross"
            }
            UiRibbon {
                id: title
                anchors.horizontalCenter: parent.horizontalCenter
                y: 124
                width: 700
                height: 120
                ramp: UiPalette.berry
                px: 62
            }
            Flickable {
                id: view
                objectName: "posters"
                y: 290
                width: parent.width
                height: 933
                AutoScrollWindow {
                    id: posters
                    cellSize: Qt.size(720, 933)
                    spacing: -350
                    tweenStepCount: 21
                    easing.type: Easing.OutCubic
                }
            }
            UiTitle {
                id: name
                y: 1256
                width: parent.width
                px: 62
                outline: 5
                lines: 1
                alignment: Text.AlignHCenter
            }
            ToggleView {
                id: dots
                objectName: "dots"
                anchors.horizontalCenter: parent.horizontalCenter
                y: 1360
            }
            UiButton {
                id: start
                objectName: "start"
                anchors.horizontalCenter: parent.horizontalCenter
                y: 1452
                width: 560
                height: 170
                radius: 60
                px: 72
                ramp: UiPalette.honey
                pulse: true
                BtnOutlineFX {}
            }
        }
    }
}
