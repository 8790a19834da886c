import QtQuick
import Vantorel

// A button at the foot of a popup, as wide as the main call. The other one beside it is narrower.
UiButton {
    width: 406
    height: 132
    radius: 46
    px: 52
}
