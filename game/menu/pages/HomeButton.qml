import QtQuick
import Vantorel
import "."

HomeButton {
    face: face
    label: label
    news: news
    width: 130
    height: 130
    radius: 44

    Picture {
        id: face
        x: 10
        y: 4
        width: 110
        height: 110
    }
    HomeLabel {
        id: label
        x: -21
        y: 114
    }
    UiDot {
        id: news
        x: 100
        y: -12
        height: 48
    }
}
