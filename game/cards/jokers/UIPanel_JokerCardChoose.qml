import QtQuick
import Vantorel
import "."

UIPanel_JokerCardChoose {
    mainGroup: album
    maskGroup: table
    autoChangeMaskAlphaWhenCovered: false // the album lies on it, also behind the question
    title: ribbon
    joker: card
    btn_ShowTip: help
    t_CountDownTime: plate.clock
    t_ChooseYouWant: words
    filter: filter
    btn_OnlyShowDontHaveCard: box
    t_OnlyShowLack: only
    trans_CardGroup: list
    anchors.fill: parent

    TouchItem {
        id: table
        anchors.fill: parent

        Rectangle { // nothing behind it is drawn any more
            anchors.fill: parent
            color: UiPalette.bark
        }
        UiBackdrop {
            anchors.fill: parent
            color: UiPalette.woodLight
            foot: UiPalette.bark
            pattern: 0
        }
    }
    BelowCounters {
        id: album
        height: free

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        TouchItem { anchors.fill: cover }
        AlbumCover {
            id: cover
            x: 16
            y: 66
            height: parent.height - 76
        }
        AlbumPaper {
            x: 64
            y: 104
            width: 952
            height: cover.height - 98
        }
        RecyclingList {
            id: list
            x: 70
            y: 410
            width: 940
            height: cover.height - 404
            view: scroll
            cell: Component { UI_ChooseCardGroup {} }

            Flickable {
                id: scroll
                objectName: "scroll"
                anchors.fill: parent
                clip: true
                bottomMargin: 40
            }
        }
        CardFace {
            id: card
            x: 96
            y: 142
            width: 180
            height: 242
            rotation: -6
        }
        ClockPlate {
            id: plate
            x: 310
            y: 154
            width: 290
        }
        UiText {
            id: words
            x: 312
            y: 232
            width: 680
            height: 52
            px: 40
            weight: Font.DemiBold
            shrinks: true
            color: UiPalette.chalk
        }
        UiClickable {
            id: filter
            x: 310
            y: 296
            width: 690
            height: 72

            UI_CheckBox {
                id: box
                objectName: "only"
                width: 72
                height: 72
            }
            UiText {
                id: only
                x: 90
                y: 12
                width: 590
                height: 50
                px: 38
                shrinks: true
                color: UiPalette.chalk
            }
        }
        UiRibbon {
            id: ribbon
            x: 180
            width: 720
            height: 132
            px: 68
            ramp: UiPalette.berry
        }
        UiButton {
            id: help
            objectName: "help"
            x: 24
            y: 10
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.blue
            text: "?"
            px: 66
        }
        UiButton {
            objectName: "close"
            x: 944
            y: 10
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
