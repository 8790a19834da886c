import QtQuick
import Vantorel
import "."

UIPanel_ShowText {
    mainGroup: frame
    maskGroup: mask
    btn_Close: close
    tmp_desc: text
    uiType: UIPanelBase.Popup
    isDetour: true // closing the text leads back to the offer that it explains
    anchors.fill: parent

    UiMask { id: mask }
    TouchItem {
        id: frame
        anchors.centerIn: parent
        width: 940
        height: Math.max(text.height, 250) + 150

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        UiFrame { anchors.fill: parent }
        Picture {
            x: 64
            anchors.verticalCenter: parent.verticalCenter
            width: 250
            height: 250
            source: "1f469-1f3fd-200d-1f3eb"
        }
        UiText {
            id: text
            x: 346
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - 70
            px: 42
        }
        UiButton {
            id: close
            anchors {
                horizontalCenter: parent.right
                horizontalCenterOffset: -30
                verticalCenter: parent.top
                verticalCenterOffset: 20
            }
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
