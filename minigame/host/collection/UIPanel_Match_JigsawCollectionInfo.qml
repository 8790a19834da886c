import QtQuick
import Vantorel
import "."

UIPanel_Match_JigsawCollectionInfo {
    mainGroup: page
    maskGroup: mask
    scrollView: pager
    trans_Content: cards
    btn_left: previous
    btn_right: next
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    BelowCounters {
        id: page
        height: 1700

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        Flickable {
            objectName: "pictures"
            y: 60
            width: 1080
            height: 1440
            clip: true

            SlideScrollView {
                id: pager
                boxGroup: dots
                leastDrag: .25
            }
            Row { id: cards }
        }
        UiButton {
            objectName: "close"
            x: 944
            y: 40
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
        ToggleView {
            id: dots
            anchors.horizontalCenter: parent.horizontalCenter
            y: 1560
        }
        UiButton {
            id: previous
            objectName: "previous"
            x: 90
            y: 1530
            width: 132
            height: 132
            radius: 66
            ramp: UiPalette.blue
            icon: "back"
            quick: true
        }
        UiButton {
            id: next
            objectName: "next"
            x: 858
            y: 1530
            width: 132
            height: 132
            radius: 66
            ramp: UiPalette.blue
            icon: "next"
            quick: true
        }
    }
}
