import QtQuick
import Vantorel

// The newest picture of the town, large and under a lamp, with its story. Beside it stands Benjamin, who painted it.
UI_CollectStoryItem {
    btn_open: touch
    img_skin: painting
    root_Lock: cloth
    t_Chapter: chapter
    t_Title: title
    t_desc: words
    go_New: news
    btn_Use: use
    go_InUse: worn
    t_InUse: wornText
    btn_Read: read
    btn_Share: share
    shareCamera: camera
    width: 1080
    height: 900

    UiClickable {
        id: touch
        objectName: "story"
        x: 44
        y: 72
        width: 492
        height: 820

        Painting {
            id: painting
            anchors.fill: parent
            band: 24
            lamp: true
        }
        PaintingCloth {
            id: cloth // not anchored, for it falls
            width: parent.width
            height: parent.height
        }
        UiTag {
            id: news
            x: -32
            y: -28
        }
    }
    UiCard {
        x: 566
        y: 76
        width: 478
        height: 560
        radius: 36

        UiText {
            id: chapter
            x: 34
            y: 28
            width: 410
            px: 32
            weight: Font.DemiBold
            lines: 1
            color: UiPalette.ink2
        }
        UiText {
            id: title
            x: 34
            y: 64
            width: 410
            px: 46
            weight: Font.Bold
            lines: 1
            shrinks: true
        }
        UiText {
            id: words
            x: 34
            y: 128
            width: 410
            height: 310
            px: 34
        }
        UiButton {
            id: read
            objectName: "read"
            x: 24
            y: 448
            width: 196
            height: 90
            radius: 34
            px: 40
            ramp: UiPalette.cream
        }
        UiButton {
            id: share
            objectName: "share"
            x: 236
            y: 448
            width: 218
            height: 90
            radius: 34
            px: 40
            ramp: UiPalette.blue
            icon: "1f4e4"
        }
    }
    Picture {
        x: 750
        y: 612
        width: 290
        height: 290
        source: "Figures[Benjamin_0]"
    }
    UiButton {
        id: use
        objectName: "use"
        x: 560
        y: 752
        width: 250
        height: 132
        radius: 48
        px: 56
        ramp: UiPalette.honey
        pulse: true
    }
    Item {
        id: worn
        x: 560
        y: 780
        width: 236
        height: 76
        UiDot {
            height: 76
            ramp: UiPalette.green
            icon: "tick"
        }
        UiTitle {
            id: wornText
            x: 88
            width: 148
            height: 76
            px: 46
            alignment: Qt.AlignLeft | Qt.AlignVCenter
            edge: UiPalette.green.edge
        }
    }
    ShareSkinCameraRoot { id: camera }
}
