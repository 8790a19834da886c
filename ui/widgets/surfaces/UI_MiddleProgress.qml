import QtQuick
import Vantorel
import "."

UI_MiddleProgress {
    id: line
    width: 32
    z: 1 // over the list's rows, which come later
    trans_cellList: steps
    go_lvcell: Component {
        Item {
            UiStep {
                objectName: "Lock"
                x: -width / 2
                y: -height / 2
            }
            UiStep {
                objectName: "Unlock"
                x: -width / 2
                y: -height / 2
                reached: true
            }
            Item {
                objectName: "Eff"
                Burst { objectName: "Eff1" }
            }
        }
    }

    Rectangle {
        anchors.fill: parent
        color: UiPalette.bark
    }
    Rectangle {
        x: 5
        width: parent.width - 10
        height: parent.height
        color: UiPalette.grooveFoot
    }
    Rectangle {
        x: 5
        width: parent.width - 10
        height: parent.height * line.value
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop {
                position: 0
                color: UiPalette.honey.light
            }
            GradientStop {
                position: 1
                color: UiPalette.honey.base
            }
        }
    }
    Item {
        id: steps
        x: parent.width / 2
        y: line.valueOffset
    }
}
