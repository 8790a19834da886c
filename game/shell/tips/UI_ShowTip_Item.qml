import QtQuick
import Vantorel
import "."

UI_ShowTip_Item {
    bg: cell
    m_Index: index
    m_ArrowGO: arrow
    width: 150
    height: 150

    UiCell { id: cell }
    UiTitle {
        id: index
        x: -6
        y: -12
        z: 1 // also over the chosen cell
        px: 36
    }
    UiSign {
        id: arrow
        visible: false
        x: 158
        y: 58
        width: 34
        height: 34
        color: UiPalette.line
        sign: "next"
    }
}
