import QtQuick
import Vantorel
import "."

ShopShelf {
    sign: sign
    lbl_CountDown: sign.clock
    goods: ShopShelf.Chests
    title: "Obj/Shop/Title/Part4"
    implicitWidth: 1040

    ShelfSign {
        id: sign
        icon: "1f4e6"
    }
}
