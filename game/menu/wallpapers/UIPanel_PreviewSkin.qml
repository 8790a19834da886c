import QtQuick
import Vantorel
import "."

UIPanel_PreviewSkin {
    mainGroup: frame
    maskGroup: mask
    t_Title: frame.ribbon
    img_skin: painting
    uiType: UIPanelBase.Tip
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.blue

        Painting {
            id: painting
            anchors.horizontalCenter: parent.horizontalCenter
            width: 640
            height: 1232
            band: 24
        }
    }
}
