import QtQuick
import Vantorel
import "."

UI_MatchCollectGroupItem {
    wall: wall
    t_title: name
    btn_tip: help
    collectPorgress: bar
    trans_group: pictures
    trans_chests: chests
    visitor: visitor
    width: 1080
    height: 757
    property real ground: width // width of the wall: the exhibition makes it as wide as the page

    ExhibitionWall {
        id: wall
        anchors.horizontalCenter: parent.horizontalCenter
        width: parent.ground
        height: parent.height
    }
    Row {
        id: pictures
        x: 40
        y: 92
        spacing: 44
    }
    UiBar {
        id: bar
        x: 60
        y: 604
        width: 920
        height: 60
        ramp: UiPalette.honey
    }
    Item {
        id: chests
        x: 60
        y: 518
        width: 915
    }
    Item { // somebody of the town behind the next wall
        x: 24
        y: 516
        width: 230
        height: 207
        clip: true
        Picture {
            id: visitor
            width: 230
            height: 230
        }
    }
    UiRibbon {
        id: name
        x: 240
        y: -48
        width: 600
        height: 100
        px: 54
        ramp: UiPalette.teal
    }
    UiButton {
        id: help
        objectName: "help"
        x: 952
        y: -38
        width: 96
        height: 96
        radius: 48
        px: 58
        ramp: UiPalette.blue
        text: "?"
    }
}
