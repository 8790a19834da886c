import QtQuick
import Vantorel
import "."

UiField {
    id: field
    input: input

    Picture {
        x: 22
        anchors.verticalCenter: parent.verticalCenter
        width: 72
        height: 72
        source: field.icon
    }
    TextInput {
        id: input
        objectName: "input"
        anchors {
            fill: parent
            leftMargin: field.icon ? 108 : 34
            rightMargin: 30
        }
        verticalAlignment: TextInput.AlignVCenter
        clip: true
        maximumLength: field.limit
        echoMode: field.kind === UiField.Password ? TextInput.Password : TextInput.Normal
        inputMethodHints: field.kind === UiField.Words ? Qt.ImhNone : Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
            | (field.kind === UiField.Password ? Qt.ImhSensitiveData : Qt.ImhEmailCharactersOnly)
        color: UiPalette.ink
        selectionColor: UiPalette.blue.light
        selectedTextColor: UiPalette.ink
        font {
            family: UiPalette.family
            weight: Font.Medium
            pixelSize: Math.max(30, Math.min(42, Math.floor(42 * (input.width - 8) / whole.advanceWidth)))
        }
        TextMetrics {
            id: whole
            text: input.displayText
            font {
                family: UiPalette.family
                weight: Font.Medium
                pixelSize: 42
            }
        }
        cursorDelegate: Item {
            visible: input.activeFocus
            Rectangle {
                x: 2
                width: 5
                height: parent.height
                radius: 2
                color: UiPalette.blue.base
            }
            SequentialAnimation on opacity {
                running: input.activeFocus
                loops: Animation.Infinite
                PauseAnimation { duration: 500 }
                PropertyAction { value: 0 }
                PauseAnimation { duration: 400 }
                PropertyAction { value: 1 }
            }
        }
        Text {
            anchors.fill: parent
            verticalAlignment: Text.AlignVCenter
            visible: !input.text && !input.preeditText
            elide: Text.ElideRight
            textFormat: Text.PlainText
            text: field.hint
            color: UiPalette.hint
            font: whole.font
        }
    }
}
