import QtQuick
import Vantorel
import "."

UIPanel_Download {
    mainGroup: frame
    maskGroup: mask
    tmp_Title: frame.ribbon
    tmp_Desc: text
    btn_Download: start
    slider_Download: bar
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        hero: "1f4e6"
        ramp: UiPalette.blue
        UiText { id: text; width: parent.width; px: 42; alignment: Text.AlignHCenter }
        UiBar { id: bar; width: parent.width; height: 60; ramp: UiPalette.blue }
        buttons: UiButton { id: start; objectName: "start"; width: 460; height: 140; radius: 50; px: 56 }
    }
}
