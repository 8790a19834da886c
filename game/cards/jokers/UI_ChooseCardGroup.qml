import QtQuick
import Vantorel
import "."

UI_ChooseCardGroup {
    img_HeadIcon: sign
    t_GroupName: name
    t_OwnCardsThisGroup: found
    prizes: prizes
    trans_CardParent: cells
    width: 940

    Rectangle { x: 6; y: 20; width: 104; height: 104; radius: 52; color: "#FFF8E8" }
    Picture { id: sign; x: 16; y: 30; width: 84; height: 84 }
    UiTitle { id: name; x: 128; y: 20; width: 480; px: 48; edge: "#4B3690" }
    UiText { id: found; x: 130; y: 78; px: 38; weight: Font.Bold; color: "#E4D8FF" }
    Row {
        x: parent.width - width - 10
        y: 24
        spacing: 10
        PrizeRow { id: prizes; cell: 96 }
    }
    Grid {
        id: cells
        y: 150
        width: parent.width
        columns: 3
        columnSpacing: 32
        rowSpacing: 28
    }
}
