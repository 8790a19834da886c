import QtQuick
import Vantorel
import "."

UI_CollectStoryItem {
    id: item
    btn_open: touch
    img_skin: painting
    root_Lock: cloth
    t_LockDesc: level
    t_Title: title
    go_New: news
    btn_Use: use
    go_InUse: worn
    t_InUse: wornText
    width: 316
    height: 576

    UiClickable {
        id: touch
        objectName: "picture"
        x: 18
        width: 280
        height: 382

        Painting {
            id: painting
            anchors.fill: parent
        }
        PaintingCloth {
            id: cloth // not anchored, for it falls
            width: parent.width
            height: parent.height
            Picture {
                x: 82
                y: 92
                width: 116
                height: 116
                source: "1f512"
            }
            UiTitle {
                id: level
                x: 6
                y: 226
                width: 268
                px: 44
                lines: 2
                alignment: Text.AlignHCenter
                edge: UiPalette.linenRim
            }
        }
        UiTag {
            id: news
            x: -18
            y: -22
        }
    }
    UiCard { // a brass plate with the picture's title
        x: 20
        y: 392
        width: 276
        height: 58
        radius: 14
        ramp: UiPalette.honey
        bright: true
        UiText {
            id: title
            x: 12
            width: parent.width - 24
            height: parent.height
            px: 30
            least: 20
            weight: Font.Bold
            lines: 1
            shrinks: true
            alignment: Qt.AlignCenter
            color: UiPalette.bark
        }
    }
    UiButton {
        id: use
        objectName: "use"
        x: 58
        y: 460
        width: 200
        height: 88
        radius: 34
        px: 40
    }
    Item {
        id: worn
        x: 40
        y: 470
        width: 236
        height: 64
        UiDot {
            height: 64
            ramp: UiPalette.green
            icon: "tick"
        }
        UiTitle {
            id: wornText
            x: 72
            width: 164
            height: 64
            px: 40
            alignment: Qt.AlignLeft | Qt.AlignVCenter
            edge: UiPalette.green.edge
        }
    }
}
