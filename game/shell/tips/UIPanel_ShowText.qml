import QtQuick
import Vantorel
import "."

UIPanel_ShowText {
    mainGroup: frame
    maskGroup: mask
    btn_Close: close
    tmp_desc: text
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    TouchItem {
        id: frame
        anchors.centerIn: parent
        width: 940
        height: text.height + 180

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        UiFrame { anchors.fill: parent }
        UiText {
            id: text
            anchors.centerIn: parent
            width: parent.width - 160
            px: 42
            alignment: Text.AlignHCenter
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
