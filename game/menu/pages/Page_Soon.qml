import QtQuick
import Vantorel
import "."

Page_Soon {
    property alias picture: sign.source
    UiBackdrop { anchors.fill: parent }
    Picture {
        id: sign
        anchors.centerIn: parent
        width: 300
        height: 300
    }
}
