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
    moreGameBanner: game
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask {
        id: mask
        glow: .7
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "1f469-1f3fb-200d-1f33e"
        ramp: UiPalette.blue
        UiText { id: content; width: parent.width; px: 42; alignment: Text.AlignHCenter }
        UI_MoreGame_Banner { id: game }
        buttons: [
            UiPopupButton {
                id: leave
                objectName: "leave"
                width: 350
                ramp: UiPalette.coral
            },
            UiPopupButton { id: stay; objectName: "stay" }
        ]
    }
}
