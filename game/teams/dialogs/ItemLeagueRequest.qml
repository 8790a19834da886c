import QtQuick
import Vantorel
import "."

ItemLeagueRequest {
    face: face
    txtMemberName: name
    txtLevel: level
    btnAccept: accept
    btnRefuse: refuse
    width: 836

    UiCard {
        width: parent.width
        height: 164
        row: true
    }
    Portrait {
        id: face
        x: 22
        y: 20
        width: 118
        height: 118
        kind: Portrait.Framed
    }
    UiText {
        id: name
        readonly property bool isByPlayer: true
        x: 162
        y: 30
        width: 300
        height: 56
        px: 42
        weight: Font.Bold
        lines: 1
        shrinks: true
    }
    UiText {
        id: level
        x: 162
        y: 88
        width: 300
        height: 44
        kind: UiText.Second
        lines: 1
        shrinks: true
    }
    UiButton {
        id: refuse
        objectName: "refuse"
        x: 470
        y: 32
        width: 168
        height: 96
        px: 36
        ramp: UiPalette.cream
        costs: true
    }
    UiButton {
        id: accept
        objectName: "accept"
        x: 650
        y: 32
        width: 168
        height: 96
        px: 36
        costs: true
    }
}
