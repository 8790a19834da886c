import QtQuick
import Vantorel
import "."

UI_Shop_Dungeon {
    sign: sign
    title: "Obj/Shop/Title/Part2Text"
    implicitWidth: 1040

    ShelfSign {
        id: sign
        icon: "1f9ed"
    }
}
