import QtQuick
import Vantorel

// Any item of the game; its picture is set by whoever makes it.
Picture {
    width: 150
    height: 150
}
