import QtQuick
import Vantorel
import "."

Page_League {
    trans_Content: views

    Item {
        id: views
        anchors.fill: parent
    }
}
