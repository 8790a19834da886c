import QtQuick
import Vantorel

// The little place of a month, round as the globe in which it stands.
Picture {
    property var look
    width: 860
    height: 860
    source: look ? look.place : ""
}
