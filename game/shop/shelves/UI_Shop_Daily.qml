import QtQuick
import Vantorel
import "."

ShopShelf {
    sign: sign
    lbl_CountDown: sign.clock
    goods: ShopShelf.Today
    title: "Obj/Shop/Title/Part1"
    implicitWidth: 1040

    ShelfSign {
        id: sign
        icon: "1f9fa"
    }
}
