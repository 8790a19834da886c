import QtQuick
import Vantorel
import "."

// The face of every popup: a ribbon with its title, the frame, perhaps a picture above it, and the cross.
Item {
    id: popup
    default property alias body: body.data
    property alias crown: crown.data // stands beside the hero
    property alias buttons: buttons.data // the smaller one first, the main call last
    property alias below: below.data // hangs below the frame, which stays where it is
    property alias close: close
    property alias ribbon: ribbon
    property alias title: ribbon.text
    property alias ramp: ribbon.ramp
    property string hero // a large picture above; empty: none
    property bool closable: true
    readonly property real hangs: Math.max(0, below.height - 32)
    anchors {
        centerIn: parent
        verticalCenterOffset: (hero !== "" ? -72 : -32) + hangs / 2
    }
    width: 1080
    height: frame.y + frame.height + 60 + hangs

    UI_Base {
        enterActionDescription_: "Popup comes"
        outActionDescription_: "Popup goes"
    }
    Item {
        id: crown
        width: parent.width
        height: popup.hero !== "" ? 470 : 40
        Picture {
            anchors {
                horizontalCenter: parent.horizontalCenter
                bottom: parent.bottom
                bottomMargin: -32
            }
            width: 420
            height: 420
            source: popup.hero
        }
    }
    TouchItem { anchors.fill: frame } // so that a touch on the paper doesn't count as one beside the popup
    UiFrame {
        id: frame
        x: 70
        y: crown.height + ribbon.height / 2
        width: 940
        height: body.height + (buttons.height > 0 ? buttons.height + 40 : 0) + ribbon.height / 2 + 96
    }
    Column {
        id: body
        anchors {
            left: frame.left
            right: frame.right
            margins: 52
        }
        y: ribbon.y + ribbon.height + 36
        spacing: 36
    }
    Row {
        id: buttons
        anchors {
            horizontalCenter: frame.horizontalCenter
            bottom: frame.bottom
            bottomMargin: 60
        }
        spacing: 28
    }
    Row {
        id: below
        anchors {
            horizontalCenter: frame.horizontalCenter
            top: frame.bottom
            topMargin: 28
        }
    }
    UiRibbon {
        id: ribbon
        anchors.horizontalCenter: parent.horizontalCenter
        y: crown.height
        width: popup.closable ? 760 : 1000
        height: popup.closable ? 120 : 144
        px: popup.closable ? 62 : 82
    }
    UiButton {
        id: close
        objectName: "close"
        visible: popup.closable
        x: frame.x + frame.width - 86
        y: frame.y - 36
        width: 112
        height: 112
        radius: 56
        ramp: UiPalette.coral
        icon: "cross"
    }
}
