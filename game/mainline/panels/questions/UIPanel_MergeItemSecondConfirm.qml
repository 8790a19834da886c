import QtQuick
import Vantorel
import "."

UIPanel_MergeItemSecondConfirm {
    mainGroup: frame
    maskGroup: mask
    t_title: frame.ribbon
    t_desc: text
    item1: tool
    item2: goal
    itemEnd1: made
    itemEnd2: second
    btn_confirm: use
    btn_cancel: keep
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    component Sign: UiSign {
        anchors.verticalCenter: parent.verticalCenter
        color: UiPalette.ink2
        edge: "transparent"
    }

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.berry

        UiText {
            id: text
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        UiTray {
            width: parent.width
            height: 214
            radius: 40

            Row {
                anchors.centerIn: parent
                spacing: 14
                UiCell { id: tool }
                Sign { sign: "plus" }
                UiCell { id: goal }
                Sign { sign: "next" }
                UiCell { id: made }
                UiCell { id: second }
            }
        }
        buttons: [
            UiPopupButton {
                id: keep
                objectName: "keep"
                width: 350
                ramp: UiPalette.cream
            },
            UiPopupButton { id: use; objectName: "use"; costs: true }
        ]
    }
}
