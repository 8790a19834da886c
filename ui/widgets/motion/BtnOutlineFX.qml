import QtQuick
import Vantorel
import "."

BtnOutlineFX {
    starParticle: stars
    anchors.fill: parent

    Burst {
        id: stars
        anchors.centerIn: parent
        source: "2728"
        size: 52
        ring: parent.width * .4
        speed: 260
        pull: 300
        life: .8
    }
}
