import QtQuick
import Vantorel
import "."

Item_ChooseCard {
    face: face
    lackOne: last
    width: 292
    height: 392

    CardFace { id: face; anchors.fill: parent }
    UiTag { id: last; x: -8; y: 214; ramp: UiPalette.green }
}
