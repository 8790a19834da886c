import QtQuick
import Vantorel
import "."

ShowBagReward {
    id: bubble
    trans_Back: card
    anchors.fill: parent

    UiCard {
        id: card
        width: cells.width + 60
        height: cells.height + 40
        Grid {
            id: cells
            anchors.centerIn: parent
            columns: 5
            width: 196 * Math.min(columns, bubble.infoItems.length)
            height: 250 * Math.ceil(bubble.infoItems.length / columns)
            Repeater {
                model: bubble.infoItems
                Item {
                    width: 196
                    height: 250

                    IconRoot {
                        x: 28
                        width: 140
                        height: 140
                        shown: modelData.icon
                    }
                    UiTitle {
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: 138
                        px: 40
                        color: modelData.color
                        text: modelData.count
                    }
                    UiText {
                        x: 6
                        y: 190
                        width: 184
                        height: 56
                        px: 26
                        lines: 2
                        shrinks: true
                        weight: Font.Bold
                        alignment: Qt.AlignHCenter | Qt.AlignTop
                        color: UiPalette.ink2
                        text: modelData.name
                    }
                }
            }
        }
    }
}
