import QtQuick
import Vantorel
import "."

UIPanel_LockAndComingSoon {
    mainGroup: frame
    maskGroup: mask
    btn_Continue: go
    t_title: frame.ribbon
    t_desc: text
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        hero: "1f512"
        ramp: UiPalette.blue
        closable: false

        UiText {
            id: text
            width: parent.width
            px: 46
            alignment: Text.AlignHCenter
        }
        buttons: UiButton {
            id: go
            objectName: "continue"
            width: 460
            height: 140
            radius: 50
            px: 56
        }
    }
}
