import QtQuick
import Vantorel

HomeButton {
    face: face
    label: label
    news: news
    title: title
    width: 196
    height: 196
    radius: 60

    Picture {
        id: face
        x: 18
        y: 8
        width: 160
        height: 160
    }
    HomeLabel {
        id: label
        x: 12
        y: 168
    }
    UiText {
        id: title
        x: -42
        y: 222
        width: 280
        height: 84
        px: 38
        lines: 2
        weight: Font.Bold
        color: UiPalette.ink
        alignment: Qt.AlignHCenter | Qt.AlignTop
        shrinks: true
    }
    UiDot {
        id: news
        x: 156
        y: -14
        height: 56
        RedPointAnimation {}
    }
}
