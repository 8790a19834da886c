import QtQuick
import Vantorel
import "."

UIPanel_CompleteLevel {
    mainGroup: page
    maskGroup: mask
    t_Complete: words
    confetti: confetti
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask {
        id: mask
        rays: .75
        glow: .9
        lightY: height / 2 - 260
    }
    Item {
        id: page
        anchors.fill: parent

        Picture {
            anchors {
                centerIn: parent
                verticalCenterOffset: -260
            }
            width: 420
            height: 420
            source: "1f389"
        }
        UiTitle {
            id: words
            anchors {
                centerIn: parent
                verticalCenterOffset: 80
            }
            width: 820
            px: 100
            outline: 8
            alignment: Text.AlignHCenter
        }
        Burst {
            id: confetti
            anchors {
                centerIn: parent
                verticalCenterOffset: -260
            }
            source: "2b50"
            size: 60
            speed: 1100
            life: 1.5
        }
    }
}
