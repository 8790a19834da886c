import QtQuick
import Vantorel

TaskRows {
    column: rows
    height: rows.height

    Column {
        id: rows
        width: parent.width
        enabled: !moveUp.running
        move: Transition {
            id: moveUp
            NumberAnimation {
                property: "y"
                duration: 280
                easing.type: Easing.OutCubic
            }
        }
    }
}
