import QtQuick
import Vantorel
import "."

RenewableShelf {
    goods: ShopShelf.ForOrders
    title: "Obj/Shop/Title/Part3"
    icon: "1f4dd"
}
