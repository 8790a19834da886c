import QtQuick
import Vantorel
import "."

UI_Nosignal {
    mainGroup: frame
    maskGroup: mask
    textTitle: frame.ribbon
    textDesc1: what
    textDesc2: advice
    btnOK: okay
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        hero: "1f4e1"
        ramp: UiPalette.blue

        Column {
            width: parent.width
            spacing: 12
            UiText {
                id: what
                width: parent.width
                px: 46
                weight: Font.Bold
                alignment: Text.AlignHCenter
            }
            UiText {
                id: advice
                width: parent.width
                kind: UiText.Second
                alignment: Text.AlignHCenter
            }
        }
        buttons: UiButton {
            id: okay
            width: 460
            height: 140
            radius: 50
            px: 56
        }
    }
}
