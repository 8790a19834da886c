import QtQuick
import Vantorel
import "."

// The background behind the host of the day's event: the place of the event, down to the counter.
Item {
    property int board
    clip: true

    DailyPlace {
        id: place
        width: parent.width
        height: (parent.height - 160) / .76
        board: parent.board
        radius: 0
    }
    UiAwning {
        width: parent.width
        height: 190 + ScreenInsets.notch
        color: place.ramp.base
    }
}
