import QtQuick
import Vantorel
import "."

UIPanel_JokerCardChoose {
    mainGroup: page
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

    Item {
        id: page
        readonly property real head: ScreenInsets.notch + 30
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        UiBackdrop { anchors.fill: parent; color: "#9B7BE8"; foot: "#5F2FB4" }
        RecyclingList {
            id: list
            x: 70
            y: page.head + 410
            width: 940
            height: parent.height - y
            view: scroll
            cell: Component { UI_ChooseCardGroup {} }

            Flickable {
                id: scroll
                objectName: "scroll"
                anchors.fill: parent
                clip: true
                bottomMargin: ScreenInsets.foot + 60
            }
        }
        CardFace { id: card; x: 56; y: page.head + 130; width: 190; height: 255; rotation: -6 }
        ClockPlate { id: plate; x: 290; y: page.head + 152; width: 290 }
        UiText {
            id: words
            x: 290
            y: page.head + 228
            width: 720
            height: 88
            px: 38
            weight: Font.DemiBold
            color: "#FFF8E8"
        }
        Item {
            id: filter
            x: 290
            y: page.head + 318
            UI_CheckBox { id: box; objectName: "only"; width: 72; height: 72 }
            UiText { id: only; x: 90; y: 14; width: 620; height: 50; px: 36; shrinks: true; color: "#FFF8E8" }
        }
        UiRibbon { id: ribbon; x: 180; y: page.head; width: 720; height: 128; px: 64; ramp: UiPalette.berry }
        UiButton {
            id: help
            objectName: "help"
            x: 24
            y: page.head + 8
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
            y: page.head + 8
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
