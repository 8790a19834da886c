import QtQuick
import Vantorel
import "."

UIPanel_ShowDescTip {
    id: tip
    mainGroup: frame
    maskGroup: mask
    t_title: frame.ribbon
    t_desc: text
    uiType: UIPanelBase.Tip
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.blue
        hero: tip.hero
        crown: Picture {
            visible: tip.hero !== ""
            z: -1
            x: 305
            width: 470
            height: 470
            source: "glow"
        }

        UiText {
            id: text
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
    }
}
