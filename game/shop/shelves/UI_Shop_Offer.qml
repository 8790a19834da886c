import QtQuick
import Vantorel
import "."

UI_Shop_Offer {
    implicitWidth: 1040
    sign: sign
    btn_ShowMore: more

    ShelfSign {
        id: sign
        icon: "1f9f3"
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
