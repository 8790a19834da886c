import QtQuick
import Vantorel

// Fades while a finger is on it, to let the player see what lies behind. No screen uses it yet.
TouchItem {
    opacity: held ? 0 : 1

    Behavior on opacity {
        SmoothedAnimation {
            velocity: 2
            maximumEasingTime: 0
        }
    }
}
