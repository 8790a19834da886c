import QtQuick
import Vantorel
import "."

TaskSpeech {
    id: speech
    property bool isOnCard // false: the words are beside the speaker
    t_Speech: words
    visible: false
    transformOrigin: isOnCard ? Item.Top : isLeft ? Item.BottomRight : Item.BottomLeft
    width: words.width + (isOnCard ? 24 : 48)
    height: isOnCard && words.implicitHeight > 104 ? 168 // so high that the numbers above are hidden whole, not by half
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
        height: speech.isOnCard ? 144 : 164 // the wanted items stay free
        alignment: Qt.AlignCenter
        px: 28
        least: 20
    }
}
