import QtQuick
import Vantorel
import "."

UI_Shop_GemsOrCoins {
    sign: sign
    implicitWidth: 1040

    ShelfSign { id: sign }
}
