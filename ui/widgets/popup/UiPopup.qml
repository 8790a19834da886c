import QtQuick
import Vantorel
import "."

UiPopup {
    id: popup
    default property alias body: panel.body
    property alias crown: panel.crown
    property alias buttons: panel.buttons
    veil: veil
    panel: panel
    close: panel.close
    anchors.fill: parent

    UiBackdrop {
        id: veil
        anchors.fill: parent
        veil: true
        rays: popup.hero !== "" ? .75 : 0
        glow: popup.hero !== "" ? .9 : 0
        lightY: panel.y + 300
    }
    UiPopupFrame {
        id: panel
        ramp: popup.ramp
        title: popup.title
        hero: popup.hero
        closable: popup.closable
    }
}
