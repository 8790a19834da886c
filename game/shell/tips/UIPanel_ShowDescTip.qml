import QtQuick
import Vantorel
import "."

UIPanel_ShowDescTip {
    mainGroup: frame
    maskGroup: mask
    btn_Close: frame.close
    t_title: frame.ribbon
    t_desc: text
    trans_icon: icon
    uiType: UIPanelBase.Tip
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.blue

        UiTray {
            width: parent.width
            height: 320
            radius: 34
            Picture {
                anchors.centerIn: parent
                width: 420
                height: 420
                source: "glow"
            }
            IconRoot {
                id: icon
                anchors.centerIn: parent
                width: 260
                height: 260
            }
        }
        UiText {
            id: text
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
    }
}
