import QtQuick
import Vantorel
import "."

Item_Reward {
    plate: plate
    itemRoot: icon
    lbl_Count: count
    text_des: name
    img_Tranx2: twice
    width: 220
    height: 258

    UiPlate {
        id: plate
        x: 5
    }
    IconRoot {
        id: icon
        x: 40
        y: 22
        width: 140
        height: 140
    }
    UiTitle {
        id: count
        y: icon.y + 130
        width: parent.width
        alignment: Text.AlignHCenter
        px: 50
    }
    UiText {
        id: name
        y: 220
        width: parent.width
        px: 30
        color: UiPalette.ink2
        weight: Font.DemiBold
        alignment: Text.AlignHCenter
        lines: 2
        shrinks: true
    }
    UiDot {
        id: twice
        x: 138
        y: icon.y - 36
        height: 72
        text: "x2"
    }
}
