import QtQuick
import Vantorel
import "."

AlbumSign {
    redPoint: news
    width: 98
    height: 98

    UiDot {
        x: 64
        y: -14
        height: 48
        RedPoint { id: news }
    }
}
