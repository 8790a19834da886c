import QtQuick
import Vantorel
import "."

UIPanel_LoginTip {
    mainGroup: frame
    maskGroup: mask
    tmp_title: frame.ribbon
    btn_ok: okay
    tmp_body: body
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.blue
        UiText {
            id: body
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        buttons: UiButton {
            id: okay
            objectName: "okay"
            width: 460
            height: 140
            radius: 50
            px: 56
        }
    }
}
