import QtQuick
import Vantorel

// Its parent without what an advert's banner takes from its foot. Backgrounds stay outside and reach behind the banner.
Item {
    anchors {
        fill: parent
        bottomMargin: ScreenInsets.banner
    }
}
