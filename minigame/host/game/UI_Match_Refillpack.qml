import QtQuick
import Vantorel
import "."

UI_Match_Refillpack {
    text_title: title
    rewards: prizes
    btn_buy: buy
    width: 836
    height: 236

    UiCard {
        anchors.fill: parent
        radius: 40
        ramp: UiPalette.berry
    }
    Picture {
        x: 22
        y: 38
        width: 160
        height: 160
        source: "1f3a8"
    }
    UiTitle {
        id: title
        x: 196
        y: 24
        width: 360
        height: 62
        lines: 1
        shrinks: true
        alignment: Qt.AlignVCenter
        edge: UiPalette.berry.edge
    }
    Row {
        x: 188
        y: 86
        PrizeRow { id: prizes; cell: 124 }
    }
    PayButton {
        id: buy
        objectName: "buyPack"
        x: parent.width - width - 30
        y: 56
        width: 236
        height: 124
        px: 54
    }
}
