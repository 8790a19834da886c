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
    height: 464

    SmoothTweenItem { id: slide; pinLeft: true }
    Picture { x: -58; y: 180; width: 280; height: 280; source: "rays"; visible: pot.isFull }
    PotShelf { y: 406; width: 164; height: 24 }
    UiClickable {
        id: open
        objectName: "savingPot"
        y: 218
        width: parent.width
        height: 246

        AutoTweenScale { tweenScale: pot.canBuy && !pot.isFull ? 1.04 : 1 }
        PotGlass { id: glass; x: 9; y: 34; width: 146; height: 155; columns: 4 }
        PotLid {
            x: 7
            width: 150
            height: 62
            LidRattle { isFull: pot.isFull }
        }
    }
    UiTag {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 416
        height: 48
        turn: 0
        ramp: UiPalette.cream
        text: clock.text
        ClockItem { id: clock }
    }
}
