import QtQuick
import Vantorel
import "."

UI_MatchCollectItem {
    go_ShowArea: hung
    img_show: frame
    go_LockArea: chalk
    go_New: news
    t_Index: number
    width: 304
    height: 412

    Item {
        id: chalk
        width: 304
        height: 376
        ExhibitionWall {
            anchors.fill: parent
            piece: ExhibitionWall.Chalk
        }
        Picture {
            anchors.centerIn: parent
            width: 160
            height: 160
            source: "1f9e9"
            grey: true
            opacity: .8
        }
    }
    Item {
        id: hung
        width: 304
        height: 376
        transformOrigin: Item.Top
        ExhibitionWall {
            x: 52
            y: -24
            width: 200
            height: 40
            piece: ExhibitionWall.Cord
        }
        UiGoldFrame {
            id: frame
            anchors.fill: parent
            band: 24
        }
        UiTag {
            id: news
            x: -22
            y: -8
        }
    }
    ExhibitionWall {
        x: 140
        y: -34
        width: 24
        height: 24
        piece: ExhibitionWall.Nail
    }
    UiCard { // a brass plate under the picture
        x: 82
        y: 350
        width: 140
        height: 62
        radius: 20
        ramp: UiPalette.honey
        bright: true
        UiText {
            id: number
            anchors.fill: parent
            px: 40
            weight: Font.Bold
            lines: 1
            alignment: Qt.AlignCenter
        }
    }
}
