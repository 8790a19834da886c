import QtQuick
import Vantorel
import "."

// A slip of paper, pinned to the settings' desk: its title, what is written on it, and a cross.
Item {
    id: slip
    default property alias body: body.data
    property alias title: title
    anchors {
        centerIn: parent
        verticalCenterOffset: -60
    }
    width: 1080
    height: paper.height

    UI_Base {
        enterActionDescription_: "Popup comes"
        outActionDescription_: "Popup goes"
    }
    TouchItem { anchors.fill: paper } // without it, a tap on the paper would close the slip
    PaperSlip {
        id: paper
        x: 80
        width: 920
        height: body.y + body.height + 80
        rotation: -1.5
    }
    Picture { x: 486; y: -62; width: 124; height: 124; source: "1f4cc" }
    UiText {
        id: title
        x: 160
        y: 70
        width: 760
        height: 90
        px: 68
        weight: Font.Bold
        alignment: Qt.AlignCenter
        shrinks: true
    }
    Column {
        id: body
        x: 160
        y: 200
        width: 770
        spacing: 36
    }
    UiButton {
        objectName: "close"
        x: 930
        y: -36
        width: 112
        height: 112
        radius: 56
        ramp: UiPalette.coral
        icon: "cross"
    }
}
