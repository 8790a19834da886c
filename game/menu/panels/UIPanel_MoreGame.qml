import QtQuick
import Vantorel
import "."

UIPanel_MoreGame {
    mainGroup: frame
    maskGroup: mask
    tmp_Title: frame.ribbon
    layoutGroup: games
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.berry
        Flickable {
            width: parent.width
            height: Math.min(contentHeight, 1300)
            contentHeight: games.height + 24 // 24: the shadow of the last banner
            interactive: contentHeight > height
            clip: interactive
            Column {
                id: games
                spacing: 32
            }
        }
    }
}
