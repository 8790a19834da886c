import QtQuick
import Vantorel
import "."

RenewableShelf {
    property alias icon: sign.icon
    sign: sign
    lbl_CountDown: sign.clock
    btn_Refresh: other
    btn_watchAD: watch
    foot: 142
    implicitWidth: 1040

    ShelfSign { id: sign }
    Row {
        anchors {
            horizontalCenter: parent.horizontalCenter
            bottom: parent.bottom
        }
        spacing: 16

        UiButton {
            id: other
            objectName: "other"
            width: 336
            height: 112
            ramp: UiPalette.berry
            icon: "1f48e"
            costs: true
        }
        UiButton {
            id: watch
            objectName: "watch"
            width: 336
            height: 112
        }
    }
}
