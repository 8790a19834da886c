import QtQuick
import Vantorel
import "."

UIPanel_CollectCard {
    mainGroup: album
    maskGroup: table
    autoChangeMaskAlphaWhenCovered: false // the album lies on it also behind one large card
    t_title: title
    btn_ShowTip: guide
    btn_Left: previous
    btn_Right: next
    pageView: pages
    trans_Pages: strip
    signs: signs
    anchors.fill: parent

    TouchItem {
        id: table
        anchors.fill: parent

        Item { // comes with the album: until then one sees the card that was tapped
            anchors.fill: parent
            opacity: album.opacity

            Rectangle { // nothing behind it is drawn any more
                anchors.fill: parent
                color: UiPalette.bark
            }
            UiBackdrop {
                anchors.fill: parent
                color: UiPalette.woodLight
                foot: UiPalette.bark
                pattern: 0
            }
            Repeater { // its boards
                model: Math.ceil(table.height / 250)
                Rectangle {
                    y: 60 + index * 250
                    width: table.width
                    height: 5
                    color: UiPalette.bark
                    opacity: .3
                }
            }
        }
    }
    BelowCounters {
        id: album
        height: Math.max(1984, Math.min(free, 2240))

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        TouchItem { anchors.fill: cover }
        AlbumCover {
            id: cover
            x: 16
            y: 66
            height: parent.height - 76
        }
        Flickable {
            id: view
            objectName: "pages"
            x: 64
            y: 104
            width: 952
            height: cover.height - 98
            clip: true
            SlideScrollView { id: pages; leastDrag: .25 }
            Row {
                id: strip
                height: view.height
            }
        }
        Row {
            id: signs
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - 186
            spacing: 12
        }
        UiButton {
            id: previous
            objectName: "previous"
            x: 82
            y: signs.y - 8
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.honey
            icon: "back"
            quick: true
        }
        UiButton {
            id: next
            objectName: "next"
            x: 886
            y: signs.y - 8
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.honey
            icon: "next"
            quick: true
        }
        UiRibbon {
            id: title
            x: 180
            width: 720
            height: 132
            px: 68
        }
        UiButton {
            id: guide
            objectName: "guide"
            x: 24
            y: 10
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.blue
            text: "?"
            px: 66
        }
        UiButton {
            objectName: "close"
            x: 944
            y: 10
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
