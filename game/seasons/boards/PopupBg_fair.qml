import QtQuick
import Vantorel

// Where a board of the fair lies, in a popup that tells of it.
FairPlace {
    anchors.fill: parent
    radius: 34
}
