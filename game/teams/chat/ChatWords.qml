import QtQuick
import Vantorel

// What a player has written. The message is as high as these words need it.
UiText {
    readonly property bool isByPlayer: true
    x: 28
    width: 620
    px: 38
}
