import QtQuick
import Vantorel
import "."

UI_MatchCollectChestItem {
    btn_claim: claim
    chest: chest
    width: 140
    height: 140

    UiChest {
        id: chest
        anchors.fill: parent
        ramp: UiPalette.berry
        icon: "1f9e9"
    }
    TouchItem {
        id: claim
        anchors.fill: parent
    }
}
