import QtQuick
import Vantorel
import "."

UI_MatchCollectionInfoItem {
    t_title: number
    img_info: picture
    t_name: name
    go_lock: padlock
    t_desc: words
    width: 1080
    height: 1440

    UiGoldFrame {
        id: picture
        x: 150
        y: 70
        width: 780
        height: 966
        band: 36
        Picture {
            id: padlock
            anchors.centerIn: parent
            width: 260
            height: 260
            source: "1f512"
        }
    }
    UiRibbon {
        id: name
        x: 110
        width: 860
        height: 130
        ramp: UiPalette.teal
    }
    UiCard {
        x: 90
        y: 1090
        width: 900
        height: 320
        UiText {
            id: words
            x: 50
            y: 56
            width: 800
            height: 230
            px: 46
            alignment: Qt.AlignCenter
        }
    }
    UiCard { // a brass plate under the picture
        x: 450
        y: 1050
        width: 180
        height: 76
        radius: 26
        ramp: UiPalette.honey
        bright: true
        UiText {
            id: number
            anchors.fill: parent
            px: 46
            weight: Font.Bold
            lines: 1
            alignment: Qt.AlignCenter
        }
    }
}
