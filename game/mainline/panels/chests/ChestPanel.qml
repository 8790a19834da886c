import QtQuick
import Vantorel
import "."

ChestPanel {
    id: panel
    mainGroup: page
    maskGroup: mask
    textTitle: closed.ribbon
    textTips: tips
    btnClose: closed.close
    btnContinue: later
    btnOpen: openNow
    achieveObj: opening
    achieveBgMask: night
    textCongratulate: table.ribbon
    rotateLightTrans: light
    tableTrans: table
    boxNodeTrans: chest
    boxOpenedTrans: openChest
    boxClosedTrans: shutChest
    sparks: sparks
    giftItemTrans: places
    bottomTrans: calls
    btnDouble: twice
    btnNoDouble: collect
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    property var ramp: UiPalette.honey // the chest's colours
    property string icon: "2b50"

    component Chest: UiChest {
        width: 420
        height: 420
        ramp: panel.ramp
        icon: panel.icon
    }
    component Call: UiButton {
        width: 400
        height: 148
        radius: 54
        px: 54
    }

    UiMask {
        id: mask
        rays: .75
        glow: .9
        lightY: closed.y + 300
    }
    Item {
        id: page
        anchors.fill: parent

        Item { // UiPopupFrame changes its own opacity when something covers the panel
            anchors.fill: parent
            opacity: 1 - night.opacity * opening.visible
            visible: opacity > 0

            UiPopupFrame {
                id: closed
                hero: "glow"
                crown: Chest {
                    x: 330
                    y: 82
                    AutoTweenScale { tweenScale: 1.04 }
                }

                UiText {
                    id: tips
                    width: parent.width
                    px: 46
                    weight: Font.DemiBold
                    alignment: Text.AlignHCenter
                }
                buttons: [
                    Call {
                        id: later
                        objectName: "later"
                        width: 480
                        ramp: UiPalette.cream
                    },
                    Call {
                        id: openNow
                        objectName: "open"
                        width: 480
                        pulse: true
                    }
                ]
            }
        }
        Item {
            id: opening
            visible: false
            anchors.fill: parent

            UiBackdrop {
                id: night
                anchors.fill: parent
                veil: true
            }
            UiPopupFrame {
                id: table
                ramp: UiPalette.honey
                hero: "glow"
                closable: false
                crown: [
                    Picture {
                        id: light
                        x: -210
                        y: -480
                        width: 1500
                        height: 1500
                        source: "rays"
                    },
                    Item {
                        id: chest
                        x: 330
                        y: 82
                        width: 420
                        height: 420
                        Chest { id: shutChest }
                        Chest {
                            id: openChest
                            open: true
                        }
                    },
                    Burst {
                        id: sparks
                        x: 540
                        y: 260
                        source: "2b50"
                        size: 60
                        speed: 1000
                        life: 1.2
                    }
                ]

                UiTray {
                    width: parent.width
                    height: places.height * places.scale + 56
                    radius: 40
                    Grid {
                        id: places
                        anchors.centerIn: parent
                        scale: Math.min(1, (parent.width - 40) / width)
                        columns: panel.prizes > 4 ? 3 : 4
                        spacing: 16
                        Repeater {
                            model: panel.prizes
                            Item {
                                width: 210
                                height: 280
                            }
                        }
                    }
                }
                Item {
                    width: parent.width
                    height: 148
                    Item {
                        id: calls
                        anchors.fill: parent
                        Call {
                            id: collect
                            objectName: "collect"
                            anchors.horizontalCenter: parent.horizontalCenter
                        }
                    }
                }
                below: Item {
                    width: 480
                    height: 148
                    Call {
                        id: twice
                        objectName: "double"
                        width: parent.width
                        visible: calls.visible
                        ramp: UiPalette.blue
                        icon: "1f3ac"
                        ADIgnoreComponent {}
                    }
                }
            }
        }
    }
}
