import QtQuick
import Vantorel

// Smaller sparks where one of many coins, gems or bolts of energy lands.
Burst {
    source: "2728"
    size: 28
    speed: 260
    pull: 700
    life: .5

    Picture {
        x: -70
        y: -70
        width: 140
        height: 140
        source: "glow"
        NumberAnimation on scale { from: .2; to: 1.3; duration: 260; easing.type: Easing.OutQuad }
        NumberAnimation on opacity { from: 1; to: 0; duration: 320; easing.type: Easing.InQuad }
    }
}
