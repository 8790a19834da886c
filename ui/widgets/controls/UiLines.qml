import QtQuick
import Vantorel

// A UiField for several lines: an opinion, a letter.
UiField {
    id: field
    input: input
    kind: UiField.Lines
    limit: 500
    height: 340

    Item {
        id: room
        anchors {
            fill: parent
            margins: 30
        }
        clip: true

        TextEdit {
            id: input
            objectName: "input"
            signal textEdited
            signal accepted
            onTextChanged: textEdited()
            width: room.width
            height: Math.max(room.height, contentHeight)
            y: Math.min(0, room.height - cursorRectangle.y - cursorRectangle.height) // keeps the new line in sight
            wrapMode: TextEdit.Wrap
            textFormat: TextEdit.PlainText
            color: UiPalette.ink
            selectionColor: UiPalette.blue.light
            selectedTextColor: UiPalette.ink
            font {
                family: UiPalette.family
                weight: Font.Medium
                pixelSize: 42
            }
            Text {
                width: parent.width
                visible: !input.text && !input.preeditText
                wrapMode: Text.Wrap
                textFormat: Text.PlainText
                text: field.hint
                color: UiPalette.hint
                font: input.font
            }
        }
    }
}
