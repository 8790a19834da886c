import QtQuick
import Vantorel

GuideStep {
    id: step
    default property alias inside: stage.data // 430 x 390
    property alias ramp: card.ramp
    property bool flipped // the picture stands at the right
    picture: card
    words: words
    width: 952
    height: 452

    UiCard {
        id: card
        x: step.flipped ? 492 : 30
        y: 26
        width: 430
        height: 390
        radius: 56
        bright: true
        scale: 0 // PopIn lets the card grow

        Item {
            id: stage
            anchors.fill: parent
        }
    }
    UiText {
        id: words
        x: step.flipped ? 40 : 492
        y: 26
        width: 420
        height: 390
        px: 46
        weight: Font.Bold
        alignment: Qt.AlignCenter
    }
}
