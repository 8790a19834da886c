import QtQuick
import Vantorel
import "."

// A ChatPaper with a card of the album.
ChatPaper {
    property alias card: card
    property alias button: button
    height: 272
    indent: 250
    headEnd: 870 // the first line ends above the button
    ramp: UiPalette.berry
    light: "rays"

    Item_CollectCard {
        id: card
        x: 32
        y: 14
        width: 178
        height: 239
    }
    ChatButton { id: button }
}
