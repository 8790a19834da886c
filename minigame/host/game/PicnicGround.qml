import QtQuick
import Vantorel

// The meadow as the picnic has it. The curtain on the way there shows the same picture.
PicnicMeadow {
    readonly property real bench: height - ScreenInsets.foot - 376 // top of the board with the helpers
    blanket: ScreenInsets.notch + 226
    blanketFoot: bench - 78
    board: bench
}
