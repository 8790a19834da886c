import QtQuick
import Vantorel
import "."

UIPanel_Store {
    mainGroup: frame
    maskGroup: mask
    lbl_Title: frame.ribbon
    toggleGroup: tabs
    trans_normalStore: places
    lblDiscribe: about
    btn_ShowNormalTutorial: help
    itemBgGrid: cells
    itemGrid: items
    gemOffer: offer
    t_UnlockByGem: offerText
    btn_BuyGridByGem: buy
    trans_topStore: shelf
    t_topDescribe: shelfText
    trans_topItemRoot: shelfCells
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.blue

        UiTabs {
            id: tabs
            objectName: "tabs"
            width: parent.width
        }
        Column {
            id: places
            width: parent.width
            spacing: 28

            Item {
                width: parent.width
                height: Math.max(about.height, 88)
                UiText {
                    id: about
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width - 112
                    px: 36
                    color: UiPalette.ink2
                }
                UiButton {
                    id: help
                    objectName: "help"
                    anchors {
                        right: parent.right
                        verticalCenter: parent.verticalCenter
                    }
                    width: 88
                    height: 88
                    radius: 30
                    ramp: UiPalette.blue
                    text: "i"
                }
            }
            UiTray {
                z: 1 // an item that is dragged out of the tray stays in front
                width: parent.width
                height: cells.height + 26
                radius: 30
                Item {
                    id: cells
                    objectName: "places"
                    x: 13
                    y: 13
                    width: 810
                }
                Item {
                    id: items
                    objectName: "items"
                    anchors.fill: cells
                }
            }
            UiCard {
                id: offer
                width: parent.width
                height: 152
                row: true
                UiText {
                    id: offerText
                    anchors.verticalCenter: parent.verticalCenter
                    x: 36
                    width: 480
                    px: 42
                    weight: Font.Bold
                }
                UiButton {
                    id: buy
                    objectName: "buyFive"
                    anchors {
                        right: parent.right
                        rightMargin: 24
                        verticalCenter: parent.verticalCenter
                    }
                    width: 256
                    height: 112
                    px: 50
                    ramp: UiPalette.berry
                    costs: true
                    icon: "1f48e"
                }
            }
        }
        Column {
            id: shelf
            width: parent.width
            spacing: 28
            UiText {
                id: shelfText
                width: parent.width
                px: 36
                color: UiPalette.ink2
            }
            UiTray {
                width: parent.width
                height: shelfCells.height + 26
                radius: 30
                Item {
                    id: shelfCells
                    objectName: "shelf"
                    x: 13
                    y: 13
                    width: 810
                }
            }
        }
    }
}
