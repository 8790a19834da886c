import QtQuick
import Vantorel
import "."

UI_Shop_Daily {
    sign: sign
    lbl_CountDown: sign.clock
    width: parent ? parent.width : 1080

    ShelfSign {
        id: sign
        icon: "1f9fa"
    }
}
