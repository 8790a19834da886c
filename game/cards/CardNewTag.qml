import QtQuick
import Vantorel

UiTag { // on a CardFace
    x: parent.width * -.04
    y: parent.width * -.08
    scale: parent.width / 292
    transformOrigin: Item.TopLeft
    visible: text && parent.side === CardFace.Front
    text: parent.news || ""
}
