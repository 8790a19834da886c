import QtQuick
import Vantorel
import "."

UINovicePackageItem {
    text_kind: kind
    itemContainer: icon
    text_count: count
    btn_InfoTips: info
    width: 640
    height: 170

    UiCard {
        anchors.fill: parent
        row: true
    }
    Item {
        x: 18
        y: 10
        width: 150
        height: 150
        IconRoot {
            id: icon
            anchors.fill: parent
        }
        ShowItemInfo { id: info }
    }
    UiText {
        id: kind
        x: 194
        y: 36
        width: parent.width - x - 24
        px: 42
        weight: Font.Bold
        lines: 1
    }
    UiText {
        id: count
        x: 194
        y: 94
        kind: UiText.Second
    }
}
