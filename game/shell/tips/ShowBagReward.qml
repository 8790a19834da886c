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
            width: 180 * Math.min(columns, bubble.infoItems.length)
            height: 190 * Math.ceil(bubble.infoItems.length / columns)
            Repeater {
                model: bubble.infoItems
                Item {
                    width: 180
                    height: 190
                    IconRoot {
                        x: 20
                        width: 140
                        height: 140
                        shown: modelData.icon
                    }
                    UiTitle {
                        anchors {
                            horizontalCenter: parent.horizontalCenter
                            bottom: parent.bottom
                        }
                        px: 40
                        text: modelData.count
                    }
                }
            }
        }
    }
}
