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
        height: 230
        Row {
            id: cells
            anchors.centerIn: parent
            width: 180 * bubble.infoItems.length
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
