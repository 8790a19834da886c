import QtQuick
import Vantorel
import "."

PennocUI_ResumePromotion {
    mainGroup: sheet
    maskGroup: mask
    txt_Title: name
    strip: strip
    bottomScroller: posters
    dots: dots
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    Item {
        id: sheet
        anchors {
            horizontalCenter: parent.horizontalCenter
            bottom: parent.bottom
            bottomMargin: ScreenInsets.foot + 40
        }
        width: 1080
        height: 1230

        UI_Base {
            enterActionDescription_: "Rises from the foot"
            outActionDescription_: "Sinks to the foot"
        }
        TouchItem { anchors.fill: frame } // a tap on the paper doesn't close the popup, as one beside it does
        UiFrame {
            id: frame
            x: 40
            y: 66
            width: 1000
            height: 1164
        }
        TapShield {
            id: strip
            x: 60
            y: 156
            width: 960
            height: 980
            Flickable {
                anchors.fill: parent
                clip: true
                AutoScrollWindow {
                    id: posters
                    cellSize: Qt.size(880, strip.height)
                    spacing: 80
                    autoLoop: true
                    loopSpace: 4
                    tweenStepCount: 18
                }
            }
        }
        ToggleView {
            id: dots
            anchors.horizontalCenter: parent.horizontalCenter
            y: 1142
        }
        UiRibbon {
            id: name
            anchors.horizontalCenter: parent.horizontalCenter
            width: 760
            height: 132
            ramp: UiPalette.berry
        }
        UiButton {
            objectName: "close"
            x: 954
            y: 30
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
