import QtQuick
import Vantorel
import "."

UIPanel_ExitGame {
    mainGroup: frame
    maskGroup: mask
    text_title: frame.ribbon
    text_content: content
    btn_confirm: leave
    btn_cancel: stay
    btn_close: frame.close
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.blue

        Row {
            spacing: 24
            Picture { width: 230; height: 230; source: "1f469-1f3fb-200d-1f33e" }
            UiText {
                id: content
                anchors.verticalCenter: parent.verticalCenter
                width: 560
                px: 42
                color: UiPalette.ink2
            }
        }
        buttons: [
            UiButton {
                id: leave
                objectName: "leave"
                width: 350
                height: 132
                radius: 46
                px: 52
                ramp: UiPalette.coral
            },
            UiButton { id: stay; objectName: "stay"; width: 406; height: 132; radius: 46; px: 52 }
        ]
    }
}
