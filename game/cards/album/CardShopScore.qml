import QtQuick
import Vantorel

Picture { // a star that flies to the counter of the star shop
    width: 120
    height: 120
    source: "2b50"
}
