import QtQuick
import Vantorel

// Sparks and a glow where a reward lands.
Burst {
    source: "2728"
    size: 46
    speed: 420
    pull: 700
    life: .5

    Picture {
        x: -130
        y: -130
        width: 260
        height: 260
        source: "glow"
        NumberAnimation on scale { from: .2; to: 1.3; duration: 260; easing.type: Easing.OutQuad }
        NumberAnimation on opacity { from: 1; to: 0; duration: 320; easing.type: Easing.InQuad }
    }
}
