import QtQuick
import Vantorel

// A pack of cards, as small as a picture of the guide needs it.
Item {
    property alias rarity: foil.rarity
    property alias piece: foil.piece
    width: 224
    height: 312

    PackFoil {
        id: foil
        transformOrigin: Item.TopLeft
        scale: .4
    }
}
