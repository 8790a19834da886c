import QtQuick
import Vantorel
import "."

Page_CollectBook {
    id: book
    tabs: tabs
    finds: finds
    gallery: gallery
    scroll: finds
    keepsPlace: true

    UiBackdrop { anchors.fill: parent }
    Flickable {
        id: finds
        objectName: "finds"
        anchors.fill: parent
    }
    SkinGallery {
        id: gallery
        anchors.fill: parent
    }
    UiTabs {
        id: tabs
        objectName: "sections"
        x: 30
        y: 186 + ScreenInsets.notch
        width: parent.width - 60
    }
}
