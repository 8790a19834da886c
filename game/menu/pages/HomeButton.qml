import QtQuick
import Vantorel
import "."

HomeButton {
    face: face
    label: label
    news: news
    caption: caption
    width: 130
    height: 130
    radius: 44

    Picture {
        id: face
        x: (130 - width) / 2
        y: 4
        width: caption.visible ? 70 : 110
        height: width
    }
    HomeLabel {
        id: label
        x: -21
        y: caption.visible ? 72 : 114
    }
    HomeLabel {
        id: caption
        x: -21
        y: 114
        height: 76 // as far as the next button
        lines: 2
    }
    UiDot {
        id: news
        x: 100
        y: -12
        height: 48
        RedPointAnimation {}
    }
}
