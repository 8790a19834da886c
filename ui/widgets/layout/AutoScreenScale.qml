import QtQuick
import Vantorel

// Always covers its parent, whatever the shape of the screen. What stands in it is painted for the design's size, or
// for the width and height it is given.
Item {
    id: scene
    property alias fixBannerH: cover.fixBannerH
    anchors.centerIn: parent
    width: 1080
    height: 2160
    AutoRectScale {
        id: cover
        adaptRectTrans: scene.parent
    }
}
