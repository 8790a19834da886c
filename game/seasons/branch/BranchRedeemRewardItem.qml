import QtQuick
import Vantorel
import "."

BranchRedeemRewardItem {
    bg: plate
    bgBetter: shine
    itemRoot: icon
    textCount: count
    btnInfo: info
    width: 136
    height: 136

    UiCard {
        id: plate
        anchors.fill: parent
        radius: 32
        bright: true
        ramp: UiPalette.berry
    }
    Picture {
        id: shine
        anchors.fill: parent
        source: "rays"
        opacity: .8
    }
    IconRoot {
        id: icon
        x: 20
        y: 8
        width: 96
        height: 96
    }
    UiTitle {
        id: count
        x: 4
        y: 84
        width: 128
        px: 42
        shrinks: true
        alignment: Qt.AlignHCenter
    }
    ShowItemInfo { id: info }
}
