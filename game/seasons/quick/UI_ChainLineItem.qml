import QtQuick
import Vantorel
import "."

UI_ChainLineItem {
    id: step
    trans_Icon: icon
    go_Arrow: arrow
    height: 102

    Picture {
        id: icon
        anchors.centerIn: parent
        width: Math.min(100, step.width - 10)
        height: width
        scale: 0
    }
    UiSign {
        id: arrow
        x: step.width - 14
        y: 37
        width: 28
        height: 28
        sign: "next"
        color: UiPalette.line
    }
}
