import QtQuick
import Vantorel

// The layers of UIService, from back to front.
Item {
    id: root
    anchors.fill: parent
    component Layer: AUILayer { anchors.fill: root }

    Layer { type: AUILayer.Hud }
    Layer { type: AUILayer.Popup }
    Layer { type: AUILayer.Fly }
    Layer { type: AUILayer.Top }
}
