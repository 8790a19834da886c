import QtQuick
import Vantorel
import "."

UIPanel_NeedleTutor {
    mainGroup: frame
    maskGroup: mask
    t_title: frame.ribbon
    t_count: count
    t_desc: text
    btn_WatchAD: watch
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        hero: "1faa1"
        ramp: UiPalette.blue

        UiTitle {
            id: count
            width: parent.width
            px: 82
            alignment: Text.AlignHCenter
        }
        UiText {
            id: text
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        buttons: UiButton {
            id: watch
            objectName: "watch"
            width: 460
            height: 140
            radius: 50
            px: 62
            ramp: UiPalette.blue
            icon: "1f3ac"
        }
    }
}
