import QtQuick
import Vantorel
import "."

UI_Shop_OfferWall {
    text_title: title
    text_des: words
    btn_Offerwall: button
    width: 1040
    height: 210

    NoticeBoard { anchors.fill: parent }
    UiTitle {
        id: title
        x: 414
        y: 42
        width: button.x - x - 20
        height: 66
        px: 54
        outline: 5
        edge: UiPalette.bark
        alignment: Qt.AlignLeft | Qt.AlignVCenter
    }
    Picture { x: 414; y: 106; width: 54; height: 54; source: "1f48e" }
    UiTitle {
        id: words
        x: 476
        y: 108
        width: button.x - x - 20
        height: 50
        px: 38
        color: UiPalette.sunTop
        edge: UiPalette.bark
        alignment: Qt.AlignLeft | Qt.AlignVCenter
    }
    UiButton {
        id: button
        objectName: "offerWall"
        x: parent.width - width - 40
        y: 42
        width: 256
        height: 120
        ramp: UiPalette.blue
    }
}
