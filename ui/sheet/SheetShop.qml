import QtQuick
import Vantorel
import "."

SheetShop {
    implicitWidth: 982
    implicitHeight: 1278
    goods: [surprise.button, flower.button, cupcake.button, few.button, some.button, many.button]
    gift: gift

    component Good: Item {
        property alias plate: plate
        property alias button: button
        property alias tag: tag
        width: 304
        height: 362

        UiCard {
            anchors.fill: parent
            radius: 40
        }
        UiPlate {
            id: plate
            x: 14
            y: 14
            width: parent.width - 28
            height: 216
        }
        UiButton {
            id: button
            x: 14
            y: 242
            width: parent.width - 28
            height: 108
            whyNot: "Come back tomorrow"
        }
        UiTag {
            id: tag
            visible: text !== ""
            x: -8
            y: -14
        }
    }

    Flickable {
        anchors.fill: parent
        contentHeight: ground.height
        interactive: contentHeight > height

        SheetGround {
            id: ground
            width: parent.width
            height: 1270

            UiAwning {
                x: 3
                width: parent.width - 6
                height: 150
            }
            UiRibbon {
                x: 24
                y: 168
                width: 520
                height: 84
                px: 46
                ramp: UiPalette.berry
                text: "Today's goods"
            }
            Row {
                x: 24
                y: 284
                spacing: 11
                Good {
                    id: surprise
                    plate { icon: "1f381"; text: "Surprise" }
                    button { objectName: "surprise"; text: "Free" }
                    tag { ramp: UiPalette.berry; text: "Gift" }
                }
                Good {
                    id: flower
                    plate { icon: "Items[Tulip_5]"; text: "x1" }
                    button { objectName: "flower"; ramp: UiPalette.teal; icon: "1fa99"; text: "35" }
                    tag.text: "Wanted"
                }
                Good {
                    id: cupcake
                    plate { icon: "Items[Desserts_4]"; text: "x1" }
                    button { objectName: "cupcake"; ramp: UiPalette.berry; icon: "1f48e"; text: "8" }
                }
            }
            UiRibbon {
                x: 24
                y: 672
                width: 360
                height: 84
                px: 46
                ramp: UiPalette.blue
                text: "Gems"
            }
            Row {
                x: 24
                y: 784
                spacing: 11
                Good {
                    id: few
                    plate { ramp: UiPalette.blue; icon: "1f48e"; text: "80" }
                    button { objectName: "few"; text: "$0.99" }
                }
                Good {
                    id: some
                    plate { ramp: UiPalette.blue; icon: "1f48e"; text: "450" }
                    button { objectName: "some"; text: "$4.99" }
                    tag { ramp: UiPalette.honey; text: "Popular" }
                }
                Good {
                    id: many
                    plate { ramp: UiPalette.blue; icon: "1f48e"; text: "1,000" }
                    button { objectName: "many"; text: "$9.99" }
                    tag.text: "Best value"
                }
            }
            UiButton {
                id: gift
                objectName: "gift"
                x: 241
                y: 1164
                width: 500
                height: 96
                ramp: UiPalette.blue
                icon: "1f3ac"
                text: "Open a gift"
            }
        }
    }
}
