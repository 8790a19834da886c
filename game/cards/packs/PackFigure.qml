import QtQuick
import Vantorel
import "."

PackFigure {
    line: line
    swing: swing
    whole: whole
    strip: strip
    pouch: pouch
    light: light
    shine: shine
    sparks: sparks
    width: 1080
    height: 2160

    Item {
        id: shine
        visible: false
        x: 540
        y: 1560

        Picture {
            x: -800
            y: -800
            width: 1600
            height: 1600
            source: "rays"
            tint: UiPalette.berry.light
            opacity: .5
        }
        Picture {
            x: -420
            y: -330
            width: 840
            height: 660
            source: "glow"
            tint: UiPalette.lamp
        }
    }
    Item {
        id: line
        width: parent.width
        height: 1300

        Item {
            id: swing
            x: 260
            y: 500
            width: 560
            height: 780
            transformOrigin: Item.Top

            PackFoil {
                id: whole
                anchors.fill: parent
                transformOrigin: Item.Top
            }
            PackFoil {
                id: strip
                visible: false
                anchors.fill: parent
                piece: PackFoil.Strip
            }
            Rectangle {
                id: light
                visible: false
                y: 120
                height: 14
                radius: 7
                color: UiPalette.milk
            }
            Burst {
                id: sparks
                y: 126
                source: "2728"
                size: 44
                speed: 420
                life: .6
            }
        }
    }
    PackFoil {
        id: pouch
        visible: false
        x: 260
        y: 500
        width: 560
        height: 780
        piece: PackFoil.Pouch
    }
}
