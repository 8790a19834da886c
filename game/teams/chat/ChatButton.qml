import QtQuick
import Vantorel

// The button on a ChatPaper. At its lower edge hangs the prize for a tap, like +5 coins.
UiButton {
    id: button
    property string prize
    property string count
    x: 626
    y: (parent.height - height) / 2 - (prize ? 8 : 4)
    width: 244
    height: 118
    radius: 44
    px: 52

    Rectangle {
        visible: button.prize !== "" && !button.disabled
        x: 46
        y: 86 // mostly over the button, so that a tap on the prize counts
        width: 152
        height: 56
        radius: 28
        color: UiPalette.horizon
        border {
            width: 3
            color: UiPalette.honey.edge
        }
        Picture {
            x: 16
            y: 3
            width: 46
            height: 46
            source: button.prize
        }
        UiText {
            x: 66
            height: 50
            px: 36
            weight: Font.Bold
            alignment: Qt.AlignLeft | Qt.AlignVCenter
            text: "+" + button.count
        }
    }
}
