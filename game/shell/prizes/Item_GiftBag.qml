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
        UiTitle {
            id: level
            y: 162
            width: parent.width
            px: 44
            shrinks: true
            alignment: Text.AlignHCenter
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
        y: 220
        width: parent.width
        height: 72
        px: 30
        weight: Font.DemiBold
        lines: 2
        shrinks: true
        alignment: Text.AlignHCenter
    }
}
