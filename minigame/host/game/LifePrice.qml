import QtQuick
import Vantorel
import "."

LifePrice {
    objectName: "price"
    price: price
    width: 132
    height: 72

    UiCard { anchors.fill: parent; radius: 36; ramp: UiPalette.coral }
    Picture { x: 8; y: 6; width: 58; height: 58; source: "2764-fe0f" }
    UiText {
        id: price
        x: 64
        width: 58
        height: 68
        px: 44
        weight: Font.Bold
        alignment: Qt.AlignCenter
    }
}
