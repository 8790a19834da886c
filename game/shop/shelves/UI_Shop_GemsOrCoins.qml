import QtQuick
import Vantorel
import "."

UI_Shop_GemsOrCoins {
    property alias icon: sign.icon
    sign: sign
    implicitWidth: 1040

    ShelfSign { id: sign }
}
