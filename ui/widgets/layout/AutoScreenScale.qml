import QtQuick
import Vantorel

// Always covers its parent, whatever the shape of the screen. Its children are placed for 1080 x 2160, or for the width
// and height that it is given.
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
