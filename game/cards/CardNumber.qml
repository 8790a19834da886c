import QtQuick
import Vantorel

UiDot { // the number of spare copies, on the CardFace that it stands in
    x: parent.width * 1.03 - width
    y: parent.width * -.09
    height: parent.width * .25
    visible: parent.spare > 0 && parent.side === CardFace.Front
    ramp: UiPalette.blue
    text: "+" + parent.spare
}
