import QtQuick
import Vantorel
import "."

UIPanel_BlackBoard {
    mainGroup: frame
    maskGroup: mask
    tmp_title: frame.ribbon
    tmp_desc: text
    btn_GoTo: go
    uiType: UIPanelBase.Tip // a Tip: panels that were open stay, and come back
    staysInSight: true
    anchors.fill: parent

    UiMask { id: mask; closes: false }
    UiPopupFrame {
        id: frame
        hero: "1f6a7"
        ramp: UiPalette.blue
        closable: false
        UiText { id: text; width: parent.width; px: 42; alignment: Text.AlignHCenter }
        buttons: UiButton { id: go; objectName: "go"; width: 560; height: 140; radius: 50; px: 56 }
    }
}
