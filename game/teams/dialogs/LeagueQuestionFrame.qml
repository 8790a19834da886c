import QtQuick
import Vantorel
import "."

// The frame of a LeagueQuestion. On the left stands the member or the flag that the question is about.
UiPopupFrame {
    default property alias who: who.data
    property alias tip: tip
    property alias cancel: cancel
    property alias sure: sure
    ramp: UiPalette.blue

    Row {
        width: parent.width
        spacing: 40
        Item {
            id: who
            anchors.verticalCenter: parent.verticalCenter
            width: 200
            height: 220
        }
        UiText {
            id: tip
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - 240
            px: 42
        }
    }
    buttons: [
        UiPopupButton {
            id: cancel
            objectName: "no"
            width: 392
            ramp: UiPalette.cream
        },
        UiPopupButton {
            id: sure
            objectName: "sure"
            width: 392
            ramp: UiPalette.coral
            costs: true
        }
    ]
}
