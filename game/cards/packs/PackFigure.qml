import QtQuick
import Vantorel
import "."

PackFigure {
    id: pack
    property real wide: width // the window's width, for the line of lamps
    line: line
    swing: swing
    whole: whole
    strip: strip
    pouch: pouch
    light: light
    sparks: sparks
    glow: glow
    stars: stars
    width: 1080
    height: 1984

    Item {
        id: line
        y: 320
        width: parent.width
        height: 942

        LampLine {
            anchors.horizontalCenter: parent.horizontalCenter
            width: pack.wide
        }
        TouchItem {
            id: swing
            x: 216
            y: 40
            width: 648
            height: 902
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
                y: 140
                height: 14
                radius: 7
                color: UiPalette.milk
            }
            Burst {
                id: sparks
                y: 147
                source: "2728"
                size: 44
                speed: 420
                life: .6
            }
        }
        Peg {
            x: 514
            y: 16
        }
    }
    PackFoil {
        id: pouch
        visible: false
        x: 350
        y: 1234
        width: 380
        height: 530
        piece: PackFoil.Pouch
        AutoTweenScale { tweenScale: 1.03 }
    }
    Item {
        id: glow
        visible: false
        x: 540
        y: 1324

        Picture {
            x: -270
            y: -220
            width: 540
            height: 400
            source: "glow"
            tint: UiPalette.lamp
        }
        AutoTweenScale {}
    }
    Burst {
        id: stars
        x: 540
        y: 1324
        source: "2728"
        size: 84
        speed: 1500
        pull: 1500
        life: 1.1
    }
}
