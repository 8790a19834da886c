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
    advert: advert
    advertPlace: advertPlace
    dailyPack: pack
    packPicture: packPicture
    txtKind: kind
    dailyPackItems: items
    btn_CostMoney: buyPack
    btn_CostMoney_Not: soldOut
    txtProportion: cheaper
    noAdverts: noAdverts
    regrows: regrows
    countDown: newDay
    uiType: UIPanelBase.BASE // BASE: the popup comes back after an advert's reward, and the next advert is one tap away
    anchors.fill: parent

    component Offer: Item {
        property alias plate: plate
        property alias button: button
        height: 468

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
            height: 140
            px: 50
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
                width: 480
                button { objectName: "buy"; px: 68; radius: 50; costs: true }
                Repeater {
                    model: 2
                    Picture {
                        x: 90 + index * 180
                        y: 86
                        width: 120
                        height: 120
                        rotation: index ? 16 : -16
                        source: "26a1"
                    }
                }
            }
            Item {
                id: advertPlace
                width: 320
                height: advert.height
                Offer {
                    id: advert
                    width: 320
                    plate.ramp: UiPalette.blue
                    button { objectName: "watch"; costs: true } // the finger may still tap for team energy
                }
            }
        }
        Item {
            id: pack
            width: parent.width
            height: 236

            UiCard {
                anchors.fill: parent
                radius: 40
            }
            Picture { id: packPicture; x: 20; y: 38; width: 160; height: 160 }
            UiTitle {
                id: kind
                x: 196
                y: 26
                width: 360
                height: 60
                alignment: Qt.AlignVCenter
            }
            Row {
                x: 188
                y: 86
                PrizeRow { id: items; cell: 124 }
            }
            PayButton {
                id: buyPack
                objectName: "buyPack"
                x: parent.width - width - 30
                y: 56
                width: 236
                height: 124
                px: 54
            }
            UiButton {
                id: soldOut
                anchors.fill: buyPack
                disabled: true
            }
            UiTag {
                id: cheaper
                x: parent.width - width - 60
                y: -20
            }
        }
        UI_Energy_AD { id: noAdverts }
        Item { // as high for one line as for two, so that nothing moves below a finger
            width: parent.width
            height: 100
            UiText {
                id: regrows
                width: parent.width
                weight: Font.DemiBold
                alignment: Text.AlignHCenter
            }
            UiText {
                id: newDay
                y: regrows.visible ? 58 : 28
                width: parent.width
                kind: UiText.Second
                alignment: Text.AlignHCenter
            }
        }
    }
}
