import QtQuick
import Vantorel
import "."

// A page of the album with its nine places.
Item {
    id: sheet
    property int found // how many of the nine places have a card
    property int group // each group of cards has a page: another number shows other cards
    width: 270
    height: 350

    UiCard {
        anchors.fill: parent
        radius: 28
    }
    Grid {
        anchors.centerIn: parent
        columns: 3
        spacing: 8
        Repeater {
            model: 9
            SeasonCard {
                width: 74
                height: 98
                opacity: index < sheet.found ? 1 : .25
                stars: [1, 1, 2, 2, 3, 3, 4, 4, 5][index]
                number: 2 * sheet.group + index % 2
            }
        }
    }
}
