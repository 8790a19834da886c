import QtQuick
import Vantorel
import "."

AlbumSign {
    picture: sign
    redPoint: news
    width: 98
    height: 98

    PageSign { id: sign }
    UiDot {
        x: 64
        y: -14
        height: 48
        RedPoint { id: news }
    }
}
