import QtQuick
import Vantorel
import "."

RenewableShelf {
    goods: ShopShelf.OfTheBoard
    title: "Obj/Shop/Title/Board"
    icon: "1f392"
}
