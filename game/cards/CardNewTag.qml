import QtQuick
import Vantorel

UiTag { // the "New" tag of the CardFace that it stands in
    x: parent.width * -.04
    y: parent.width * -.08
    scale: parent.width / 292
    transformOrigin: Item.TopLeft
    visible: text && parent.side !== CardFace.Back
    text: parent.news || ""
}
