import QtQuick
import Vantorel
import "."

UI_Shop_Offer {
    implicitWidth: 1040
    implicitHeight: column.height
    container: offers
    btn_ShowMore: more

    Column {
        id: column
        width: 1040
        spacing: 28

        Column {
            id: offers
            spacing: 28
        }
        UiButton {
            id: more
            objectName: "more"
            x: 270
            width: 500
            height: 110
            ramp: UiPalette.cream
        }
    }
}
