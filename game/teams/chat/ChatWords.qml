import QtQuick
import Vantorel

// What somebody has written. A message is as high as this needs it.
UiText {
    readonly property bool isByPlayer: true
    x: 28
    width: 620
    px: 38
}
