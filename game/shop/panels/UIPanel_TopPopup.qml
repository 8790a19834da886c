import QtQuick
import Vantorel
import "."

UIPanel_TopPopup {
    mainGroup: frame
    maskGroup: mask
    text_Title: frame.ribbon
    energyForGems: gems.plate
    btn_CostGem: gems.button
    energyForAdvert: advert.plate
    btn_AD: advert.button
    countDown: newDay
    uiType: UIPanelBase.BASE // it comes back after the reward of an advert: the next one is a tap away
    anchors.fill: parent

    component Offer: Item {
        property alias plate: plate
        property alias button: button
        width: 400
        height: 452

        UiCard {
            anchors.fill: parent
            radius: 40
        }
        UiPlate {
            id: plate
            x: 18
            y: 18
            width: parent.width - 36
            height: 270
            icon: "26a1"
        }
        UiButton {
            id: button
            x: 18
            y: 306
            width: parent.width - 36
            height: 124
            px: 52
        }
    }

    UiMask {
        id: mask
        rays: .75
        glow: .9
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "26a1"
        ramp: UiPalette.honey

        Row {
            spacing: 36
            Offer {
                id: gems
                button { objectName: "buy"; ramp: UiPalette.berry; costs: true }
            }
            Offer {
                id: advert
                plate.ramp: UiPalette.blue
                button { objectName: "watch"; ramp: UiPalette.blue; icon: "1f3ac" }
            }
        }
        UiText {
            id: newDay
            width: parent.width
            kind: UiText.Second
            alignment: Text.AlignHCenter
        }
    }
}
