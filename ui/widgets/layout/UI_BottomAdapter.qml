import QtQuick
import Vantorel

// Its parent without what an advert's banner and the screen's round corners take from its foot. Backgrounds stay outside and
// reach behind them.
Item {
    anchors {
        fill: parent
        bottomMargin: ScreenInsets.foot
    }
}
