import QtQuick
import Vantorel
import "."

ItemUnion {
    imgBanner: flag
    txtTribalName: name
    txtNumber: number
    btnView: view
    windows: people
    roof: roof
    wall: wall
    width: 1032
    height: 188
    transformOrigin: Item.Bottom

    UiShadow {
        x: 26
        y: 50
        width: 980
        height: 132
        radius: 20
        offset: 10
        spread: 20
    }
    ClubWall {
        id: wall
        x: 26
        y: 46
        width: 980
        height: 138
        boards: 3
    }
    ClubRoof {
        id: roof
        width: 1032
        height: 60
    }
    TeamFlag {
        id: flag
        x: 46
        y: 20
        width: 124
        height: 158
    }
    ClubPart {
        x: 196
        y: 46
        width: 512
        height: 62
        piece: ClubPart.Sign
    }
    UiTitle {
        id: name
        readonly property bool isByPlayer: true
        x: 210
        y: 48
        width: 484
        height: 56
        px: 42
        lines: 1
        alignment: Qt.AlignCenter
        color: UiPalette.lamp
        edge: UiPalette.bark
    }
    Row {
        id: people
        x: 200
        y: 114
        spacing: 10
        Repeater {
            model: 4
            Portrait {
                width: 66
                height: 66
                kind: Portrait.Window
            }
        }
    }
    UiCard {
        x: 558
        y: 118
        width: 150
        height: 54
        radius: 27
        row: true
    }
    UiText {
        id: number
        x: 561
        y: 121
        width: 144
        height: 46
        px: 34
        weight: Font.Bold
        alignment: Qt.AlignCenter
    }
    UiButton {
        id: view
        objectName: "view"
        x: 744
        y: 62
        width: 236
        height: 108
        radius: 40
        px: 50
    }
}
