import QtQuick
import "."

// The layers on which panels stand, from back to front.
Item {
    id: root
    anchors.fill: parent
    component Layer: Item { anchors.fill: root }

    Layer { objectName: "MainMenuCanvas" }
    Layer { objectName: "Normal" }
    Layer { objectName: "Popup" }
    Layer { objectName: "TopResource" }
    Layer { objectName: "TopPopup" }
    Layer { objectName: "Dialog" }
    Layer { objectName: "Loading" }
    Layer { objectName: "Top" }
    UIPanel_TransitionAnimation { objectName: "curtain" }
}
