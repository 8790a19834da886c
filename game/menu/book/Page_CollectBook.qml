import QtQuick
import Vantorel
import "."

Page_CollectBook {
    id: book
    tabs: tabs
    finds: finds
    rect_ItemPage: shelves
    btn_StarChest: starChest
    btn_LevelChest: levelChest
    cat: cat
    gallery: gallery
    exhibition: exhibition
    scroll: finds
    keepsPlace: true

    BookWood {
        anchors.fill: parent
        piece: BookWood.Wall
    }
    Flickable {
        id: finds
        objectName: "finds"
        anchors {
            fill: parent
            topMargin: tabs.y + tabs.height + 10
        }
        clip: true
        contentHeight: shelves.y + shelves.height + 220 // 220: the menu's bar covers the foot

        Row {
            id: chests
            anchors.horizontalCenter: parent.horizontalCenter
            y: 28
            spacing: 16
            BookChest_Item {
                id: levelChest
                objectName: "levelChest"
                chest.icon: "1f3e1"
            }
            BookChest_Item {
                id: starChest
                objectName: "starChest"
                chest { ramp: UiPalette.berry; icon: "2b50" }
            }
        }
        Column {
            id: shelves
            width: finds.width
            y: chests.height > 0 ? 234 : 28
        }
    }
    BookWood {
        anchors.top: finds.top
        width: parent.width
        height: 64
        piece: BookWood.Ledge
        visible: finds.visible && opacity > 0
        opacity: finds.contentY / 40
    }
    SkinGallery {
        id: gallery
        anchors.fill: parent
    }
    MatchExhibition {
        id: exhibition
        anchors.fill: parent
    }
    UiAwning {
        width: parent.width
        height: 150 + ScreenInsets.notch
        color: UiPalette.awningBook
    }
    UiTabs {
        id: tabs
        objectName: "sections"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 186 + ScreenInsets.notch
        width: 1020
    }
    Item { // takes a free place on the shelves
        id: cat
        width: 236
        height: 340
        UiShadow {
            x: 20
            y: 240
            width: 210
            height: 50
        }
        Picture {
            x: 6
            y: 38
            width: 230
            height: 230
            source: "1f408"
        }
    }
}
