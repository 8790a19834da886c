import QtQuick
import Vantorel

ShareSkinCamera {
    lens: lens
    img_skin: town
    visible: false
    x: -10000 // beside the screen
    width: 1080
    height: 2160

    Item {
        id: lens
        transformOrigin: Item.TopLeft
        TownPicture {
            id: town
            source: ""
        }
    }
}
