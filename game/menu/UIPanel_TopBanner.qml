import QtQuick
import Vantorel
import "."

UIPanel_TopBanner {
    width: 696
    height: 128
    item: card

    UI_BannerItem {
        id: card
        objectName: "card"
        anchors.fill: parent
        face: face
        icon: icon
        chest: chest
        t_Desc: words
        btn_Goto: go
        prizes: prizes
        btn_Buy: buy
        t_OriginalPrice: oldPrice
        t_DiscountOff: discount
        chapter: chapter
        t_Chapter: title
        progress: progress
        t_Left: left

        UiCard { anchors.fill: parent }
        Item {
            id: face
            anchors.fill: parent

            Picture { id: icon; x: 18; y: 16; width: 92; height: 92 }
            UiChest { id: chest; x: 14; y: 10; width: 100; height: 100 }
            UiText {
                id: words
                x: 124
                y: 10
                width: 330
                height: 104
                px: 34
                weight: Font.Bold
                alignment: Qt.AlignLeft | Qt.AlignVCenter
            }
            UiButton {
                id: go
                enabled: false
                x: 466
                y: 16
                width: 212
                height: 92
                px: 34
                radius: 30
            }
            Row {
                x: 118
                y: 8
                scale: .72
                transformOrigin: Item.TopLeft
                spacing: 8
                PrizeRow { id: prizes }
            }
            PayButton {
                id: buy
                objectName: "buy"
                x: 466
                y: oldPrice.text ? 42 : 16
                width: 212
                height: oldPrice.text ? 70 : 92
                radius: 30

                UiText {
                    id: oldPrice
                    y: -34
                    width: parent.width
                    height: 34
                    px: 30
                    color: UiPalette.ink2
                    alignment: Qt.AlignCenter
                    Rectangle {
                        visible: oldPrice.text
                        anchors.centerIn: parent
                        width: oldPrice.implicitWidth + 8
                        height: 5
                        radius: 2.5
                        rotation: -8
                        color: UiPalette.coral.base
                    }
                }
            }
            UiTag {
                id: discount
                visible: buy.visible && text
                x: -30
                y: -40
            }
            Item {
                id: chapter
                anchors.fill: parent

                UiText {
                    id: title
                    x: 126
                    y: 4
                    width: progress.width + 10 // as far as the prize
                    height: 60
                    px: 40
                    shrinks: true
                    weight: Font.Bold
                    alignment: Qt.AlignLeft | Qt.AlignVCenter
                }
                UiBar { id: progress; x: 126; y: 68; width: left.visible ? 380 : 440; height: 44 }
                Picture {
                    x: 588 - (left.visible ? 32 : 0)
                    y: left.visible ? 4 : 18
                    width: 88
                    height: 88
                    source: "1f381"
                    PrizeHop { on: progress.value >= 1 }
                }
                HomeLabel { id: left; x: 514; y: 74; isTime: true }
            }
        }
    }
}
