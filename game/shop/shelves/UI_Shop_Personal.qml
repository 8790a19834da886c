import QtQuick
import Vantorel
import "."

ShopShelf {
    sign: sign
    goods: ShopShelf.Baskets
    title: "Obj/Shop/Title/Part2"
    implicitWidth: 1040

    ShelfSign {
        id: sign
        icon: "1f381"
    }
}
