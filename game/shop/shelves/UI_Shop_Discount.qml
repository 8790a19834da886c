import QtQuick
import Vantorel
import "."

ShopShelf {
    sign: sign
    lbl_CountDown: sign.clock
    goods: ShopShelf.OfTheBoard
    title: "Obj/Shop/Title/Board"
    implicitWidth: 1040

    ShelfSign {
        id: sign
        icon: "1f392"
    }
}
