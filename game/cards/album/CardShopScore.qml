import QtQuick
import Vantorel

Picture { // a star of the star shop, on its way
    width: 120
    height: 120
    source: "2b50"
}
