import QtQuick
import Vantorel
import "."

TaskSpeech {
    id: speech
    property bool isOnCard // of the speaker, else beside him
    t_Speech: words
    visible: false
    transformOrigin: isOnCard ? Item.Top : isLeft ? Item.BottomRight : Item.BottomLeft
    width: words.width + (isOnCard ? 24 : 48)
    height: isOnCard && words.implicitHeight > 104 ? 168 // the numbers above are hidden whole, not by half
                                                   : Math.max(76, words.implicitHeight + 28)

    SpeechBubble {
        anchors.fill: parent
        isLeft: speech.isLeft
        isUnder: speech.isOnCard
    }
    UiText {
        id: words
        anchors.centerIn: parent
        width: speech.isOnCard ? 292 : Math.min(speech.room, implicitWidth)
        height: speech.isOnCard ? 144 : 164 // what he wants stays free
        alignment: Qt.AlignCenter
        px: 28
        least: 20
    }
}
