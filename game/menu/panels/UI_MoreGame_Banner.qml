import QtQuick
import Vantorel
import "."

UI_MoreGame_Banner {
    btn: look
    banner: art
    text_name: name
    width: 836
    height: 372

    UiCard { anchors.fill: parent; radius: 40 }
    MaskedPicture {
        id: art
        anchors {
            fill: parent
            margins: 10
            bottomMargin: 16
        }
        radius: 32
    }
    UiTitle {
        id: name
        x: 36
        y: 284
        width: 470
        px: 56
        lines: 1
        alignment: Text.AlignLeft
    }
    UiButton {
        id: look
        objectName: "look"
        x: 526
        y: 236
        width: 280
        height: 110
        ramp: UiPalette.blue
    }
}
