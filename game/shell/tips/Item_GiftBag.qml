import QtQuick
import Vantorel
import "."

Item_GiftBag {
    plate: plate
    itemRoot: icon
    text_name: name
    text_lv: level
    btnInfo: info
    doubleTrans: twice
    width: 210
    height: 290

    UiPlate {
        id: plate
        width: 210
        height: 210
        IconRoot {
            id: icon
            anchors.fill: parent
            anchors.margins: 30
        }
        ShowItemInfo { id: info }
        UiTag {
            id: twice
            visible: false
            x: -16
            y: -20
            ramp: UiPalette.berry
            text: "x2"
        }
    }
    UiText {
        id: name
        y: 212
        width: parent.width
        height: 50
        px: 30
        weight: Font.DemiBold
        shrinks: true
        alignment: Qt.AlignCenter
    }
    UiText {
        id: level
        y: 256
        width: parent.width
        height: 44
        px: 34
        weight: Font.Bold
        kind: UiText.Second
        shrinks: true
        alignment: Qt.AlignCenter
    }
}
