import QtQuick
import Vantorel
import "."

Page_Dungeon {
    layout: stalls
    stage: stage
    scroll: lane
    confetti: paper

    component Balloon: Picture {
        width: 110
        height: 110
        source: "1f388"
        ObjBreathAnim { m_type: ObjBreathAnim.UpDown }
    }

    FairGround { anchors.fill: parent }
    Balloon { x: 210; y: 250 }
    Balloon { x: 820; y: 420; scale: .7 }
    Balloon { x: 660; y: 600; scale: .5 }
    Flickable {
        id: lane
        objectName: "lane"
        readonly property real bar: 196 // the height of the menu's bar, with some air
        anchors.fill: parent
        topMargin: 206 + ScreenInsets.notch
        contentHeight: Math.max(height - topMargin, stalls.height + 44 + stage.height + bar)
        UI_NestedScrollRect {}

        Column {
            id: stalls
            anchors.horizontalCenter: parent.horizontalCenter
            width: 1040
            spacing: 44
        }
        FairStage {
            id: stage
            anchors.horizontalCenter: parent.horizontalCenter
            y: lane.contentHeight - height - lane.bar
        }
    }
    Confetti { id: paper }
    TouchItem { // keeps taps from stalls that have slid under the counters
        width: parent.width
        height: 140 + ScreenInsets.notch
        Rectangle {
            width: parent.width
            height: parent.height + 60
            opacity: Math.min(1, (lane.contentY + lane.topMargin) / 100)
            gradient: Gradient {
                GradientStop { position: .7; color: UiPalette.skyTop }
                GradientStop { position: 1; color: "transparent" }
            }
        }
    }
}
