import QtQuick
import Vantorel
import "."

MessageManager {
    scroller: list
    text: measure
    width: 1080

    RecyclingList {
        id: list
        anchors.fill: parent
        view: flick
        cell: Component {
            ItemMessage { width: 1080 }
        }
        Flickable {
            id: flick
            objectName: "messages"
            anchors.fill: parent
            clip: true
            UI_NestedScrollRect {}
        }
    }
    ChatWords {
        id: measure
        visible: false
    }
}
