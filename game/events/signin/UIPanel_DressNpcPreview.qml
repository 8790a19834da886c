import QtQuick
import Vantorel
import "."

UIPanel_DressNpcPreview {
    mainGroup: all
    maskGroup: mask
    t_outfit: name
    window: window
    trans_Skin: figure
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    Item {
        id: all
        anchors.centerIn: parent
        width: 1000
        height: 900

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        TailorWindow {
            id: window
            anchors.fill: parent
            TailorFigure { id: figure }
        }
        UiRibbon {
            id: name
            x: 70
            y: -50
            width: 800
            height: 132
            px: 62
            ramp: UiPalette.honey
        }
        UiButton {
            objectName: "close"
            x: 920
            y: -40
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
