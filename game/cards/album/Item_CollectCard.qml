import QtQuick
import Vantorel
import "."

Item_CollectCard {
    face: card
    width: 292
    height: 392

    CardFace {
        id: card
        anchors.fill: parent
        corners: true
        CardNumber {}
        CardNewTag {}
    }
}
