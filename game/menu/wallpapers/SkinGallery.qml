import QtQuick
import Vantorel
import "."

SkinGallery {
    id: gallery
    objectName: "gallery"
    newest: newest
    light: light
    wall: others

    readonly property real rail: 1228 + ScreenInsets.notch // where the wall ends and the wood begins

    UiBackdrop {
        width: parent.width
        height: gallery.rail
        color: UiPalette.gallery
        foot: UiPalette.galleryFoot
    }
    UiBackdrop {
        y: gallery.rail
        width: parent.width
        height: parent.height - y
        color: UiPalette.wood
        foot: UiPalette.bark
        pattern: 0
    }
    LampLight {
        id: light
        x: newest.x - 120
        y: newest.y + 40
    }
    Item {
        id: boards
        anchors.horizontalCenter: parent.horizontalCenter
        y: gallery.rail
        width: 1080
        height: parent.height - y

        Repeater {
            model: 7
            Rectangle {
                x: index * 180 - 4
                width: 6
                height: boards.height
                color: UiPalette.bark
                opacity: .5
            }
        }
        RecyclingList {
            id: others
            anchors.fill: parent
            view: scroll
            cell: Component {
                Item {
                    width: 1080
                    UI_CollectStoryItem { x: 52; y: 60 }
                    UI_CollectStoryItem { x: 382; y: 60 }
                    UI_CollectStoryItem { x: 712; y: 60 }
                }
            }
            Flickable {
                id: scroll
                objectName: "wall"
                anchors {
                    fill: parent
                    bottomMargin: 176 // the menu's bar
                }
                bottomMargin: 60
                clip: true
                UI_NestedScrollRect {}
            }
        }
    }
    Rectangle { // the rail
        y: gallery.rail - 8
        width: parent.width
        height: 20
        color: UiPalette.bark
        Rectangle {
            y: 6
            width: parent.width
            height: 12
            color: UiPalette.woodLight
        }
    }
    NewestStory {
        id: newest
        anchors.horizontalCenter: parent.horizontalCenter
        y: 328 + ScreenInsets.notch
    }
}
