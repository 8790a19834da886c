import QtQuick
import Vantorel

UI_TutorDialog {
    nameText: name
    dialogText: words
    width: 960
    height: 230

    TouchItem { anchors.fill: parent } // nobody sees what lies under the speech, so it can't be tapped
    UiCard {
        x: 110
        y: 20
        width: parent.width - x
        height: 200
    }
    Picture {
        width: 230
        height: 230
        source: "HeadIconAtlas[Man2_Round]"
    }
    UiTitle {
        id: name
        x: 240
        y: 0
        px: 46
        color: UiPalette.milk
        edge: UiPalette.green.edge
        outline: 5
    }
    UiText {
        id: words
        x: 240
        y: 62
        width: parent.width - x - 40
        height: 140
        alignment: Qt.AlignLeft | Qt.AlignVCenter
        px: 44
        weight: Font.DemiBold
    }
}
