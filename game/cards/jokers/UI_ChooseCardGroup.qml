import QtQuick
import Vantorel
import "."

UI_ChooseCardGroup {
    img_HeadIcon: sign
    t_GroupName: name
    t_OwnCardsThisGroup: found
    t_SetPrize: caption
    prizes: prizes
    trans_CardParent: cells
    width: 940

    Rectangle { // the page that the cards lie on
        y: 6
        width: 940
        height: cells.y + cells.height + 4
        radius: 40
        color: UiPalette.berry.light
        opacity: .35
    }
    PageSign {
        id: sign
        x: 20
        y: 24
        width: 104
        height: 104
        paper: UiPalette.chalk
    }
    UiText {
        id: name
        x: 144
        y: 24
        width: 440
        height: 58
        px: 48
        weight: Font.Bold
        shrinks: true
        color: UiPalette.chalk
    }
    UiText {
        id: found
        x: 144
        y: 82
        px: 38
        weight: Font.DemiBold
        color: UiPalette.chalk
    }
    UiText {
        id: caption
        x: 250
        y: 82
        width: parent.width - 286 - row.width * row.scale // up to the prizes
        height: 46
        px: 34
        alignment: Qt.AlignRight | Qt.AlignVCenter
        shrinks: true
        color: UiPalette.chalk
    }
    Row {
        id: row
        x: parent.width - width - 20
        y: 24
        spacing: 12
        scale: .8 // scaled, so that the prizes' numbers shrink, too
        transformOrigin: Item.TopRight
        PrizeRow { id: prizes; cell: 130 }
    }
    Grid {
        id: cells
        objectName: "cards"
        x: 10
        y: 150
        columns: 3
        columnSpacing: 22
        rowSpacing: 28
    }
}
