import QtQuick
import Vantorel
import "."

PennocUI_ResumePromotion_BottomItem {
    id: poster
    default property alias scene: art.data // figures that move in the picture, which is 860 wide and 605 high
    property alias picture: art.source
    btn: play
    txt_desc: words
    width: 880
    height: 980

    UiCard {
        y: 20
        width: parent.width
        height: 631
        radius: 40
    }
    MaskedPicture {
        id: art
        x: 10
        y: 30
        width: 860
        height: 605
        radius: 32
    }
    UiText {
        id: words
        anchors.horizontalCenter: parent.horizontalCenter
        y: 678
        width: 800
        height: 104
        px: 42
        alignment: Text.AlignHCenter | Text.AlignVCenter
    }
    UiButton {
        id: play
        objectName: "play"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 812
        width: 460
        height: 128
        radius: 46
        px: 56
        pulse: true
    }
}
