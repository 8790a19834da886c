import QtQuick
import Vantorel
import "."

MatchExhibition {
    id: exhibition
    walls: walls

    readonly property real firstWall: 470 + ScreenInsets.notch // top of the first wall

    Rectangle {
        anchors.fill: parent
        color: UiPalette.laneFoot // the path before the last wall
    }
    UiBackdrop {
        width: parent.width
        height: exhibition.firstWall
        color: UiPalette.skyTop
        foot: UiPalette.sky
        pattern: 0
        rays: .6
        lightY: 360
    }
    RecyclingList {
        id: walls
        anchors {
            horizontalCenter: parent.horizontalCenter
            top: parent.top
            bottom: parent.bottom
        }
        width: 1080
        view: scroll
        head: exhibition.firstWall
        cell: Component { UI_MatchCollectGroupItem { ground: exhibition.width } }
        Flickable {
            id: scroll
            objectName: "walls"
            anchors {
                fill: parent
                bottomMargin: 176 // the menu's bar
            }
            UI_NestedScrollRect {}
            ExhibitionWall {
                anchors.horizontalCenter: parent.horizontalCenter
                y: exhibition.firstWall - 170
                width: exhibition.width
                height: 180
                piece: ExhibitionWall.Hills
            }
            Picture {
                x: 30
                y: exhibition.firstWall - 154
                width: 190
                height: 190
                source: "Figures[Max_0]"
            }
            Picture {
                x: 760
                y: exhibition.firstWall - 152
                width: 180
                height: 180
                source: "Figures[Lily_0]"
            }
        }
    }
}
