import QtQuick
import Vantorel
import "."

UI_Shop_Dungeon {
    sign: sign
    implicitWidth: 1040

    ShelfSign {
        id: sign
        icon: "1f9ed"
    }
}
