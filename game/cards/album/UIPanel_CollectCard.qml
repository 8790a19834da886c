import QtQuick
import Vantorel
import "."

UIPanel_CollectCard {
    mainGroup: album
    maskGroup: table
    autoChangeMaskAlphaWhenCovered: false // the table stays when one large card covers the album
    t_title: album.title
    btn_ShowTip: album.guide
    btn_Left: previous
    btn_Right: next
    pageView: pages
    trans_Pages: strip
    signs: signs
    anchors.fill: parent

    AlbumTable {
        id: table
        look.opacity: album.opacity // the table fades in with the album: until then, the card that flies up is seen
    }
    OpenAlbum {
        id: album
        height: Math.max(1984, Math.min(free, 2240))

        Flickable {
            id: view
            objectName: "pages"
            x: 64
            y: 104
            width: 952
            height: album.pageHeight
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
            y: album.height - 186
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
    }
}
