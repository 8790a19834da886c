import QtQuick
import Vantorel
import "."

UI_ShopContainer {
    width: 1080
}
