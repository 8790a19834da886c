import QtQuick
import Vantorel
import "."

// Picture and words side by side; in a narrow cell, one above the other.
UINovicePackageItem {
    id: cell
    text_kind: kind
    itemContainer: icon
    text_count: count
    btn_InfoTips: info
    width: 424
    height: 262

    readonly property bool narrow: width < 1.4 * height
    readonly property bool isTight: narrow && height < 300
    readonly property double side: narrow ? Math.min(width - 50, height - (isTight ? 156 : 190)) : Math.min(190, height - 40)

    UiCard { anchors.fill: parent }
    Picture {
        anchors.centerIn: icon
        width: 1.4 * cell.side
        height: width
        source: "glow"
    }
    UiShadow {
        x: icon.x + cell.side * .06
        y: icon.y + cell.side * .82
        width: cell.side * .88
        height: cell.side * .24
    }
    IconRoot {
        id: icon
        x: cell.narrow ? (cell.width - width) / 2 : 18
        y: cell.narrow ? 16 : (cell.height - height) / 2
        width: cell.side
        height: cell.side
    }
    UiText {
        id: kind
        x: cell.narrow ? 14 : cell.side + 28
        y: cell.narrow ? cell.side + 22 : cell.height / 2 - 66
        width: cell.width - x - 14
        height: cell.narrow ? cell.height - y - Math.max(60, cell.height * .19) : 94
        px: cell.isTight ? 34 : 40
        lines: 2
        weight: Font.Bold
        alignment: cell.narrow ? Qt.AlignCenter : Qt.AlignLeft | Qt.AlignBottom
    }
    UiTitle {
        id: count
        x: kind.x
        y: kind.y + kind.height + 2
        width: kind.width
        px: cell.isTight ? 36 : 44
        alignment: cell.narrow ? Qt.AlignHCenter : Qt.AlignLeft
        edge: UiPalette.bark
    }
    ShowItemInfo { id: info }
}
