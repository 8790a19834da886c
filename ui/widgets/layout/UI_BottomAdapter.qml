import QtQuick
import Vantorel

// A place in its parent that an advert's banner and the screen's round corners leave free. No screen uses it yet.
// Backgrounds stay outside and reach behind them.
Item {
    anchors {
        fill: parent
        bottomMargin: ScreenInsets.foot
    }
}
