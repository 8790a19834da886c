import QtQuick
import Vantorel
import "."

ItemBg_Storage {
    m_UnLockBtn: buy
    width: 130
    height: 130

    UiCell { anchors.fill: parent }
    UiButton {
        id: buy
        objectName: "buy"
        width: 130
        height: 130
        radius: 24
        ramp: UiPalette.teal
        costs: true
        icon: "1fa99"
        iconPx: 64
        px: 56
    }
}
