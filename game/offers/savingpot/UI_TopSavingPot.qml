import QtQuick
import Vantorel
import "."

UI_TopSavingPot {
    id: pot
    smoothTweenItem: slide
    btn_open: open
    glass: glass
    clockItem: clock
    width: 164
    height: 232

    SmoothTweenItem { id: slide; pinLeft: true }
    Picture { x: -58; y: -50; width: 280; height: 280; source: "rays"; visible: pot.isFull }
    PotShelf { y: 176; width: 164; height: 24 }
    UiClickable {
        id: open
        objectName: "savingPot"
        anchors.fill: parent

        AutoTweenScale { tweenScale: pot.canBuy && !pot.isFull ? 1.04 : 1 }
        Item {
            anchors.fill: parent

            JarShake {}
            PotGlass { id: glass; x: 15; y: 30; width: 134; height: 142; columns: 4 }
            PotLid {
                x: 13
                width: 138
                height: 57
                LidRattle { isFull: pot.isFull }
            }
        }
    }
    UiTag {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 184
        height: 46
        turn: 0
        ramp: UiPalette.cream
        text: clock.text
        ClockItem { id: clock }
    }
}
