import QtQuick

// Always covers its parent, whatever the shape of the screen. What stands in it is painted for the design's size, or
// for the width and height it is given.
Item {
    anchors.centerIn: parent
    width: 1080
    height: 2160
    scale: Math.max(parent.width / width, parent.height / height)
}
