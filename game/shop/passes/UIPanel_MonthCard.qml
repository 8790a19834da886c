import QtQuick
import Vantorel
import "."

UIPanel_MonthCard {
    id: panel
    mainGroup: page
    maskGroup: harbour
    autoChangeMaskAlphaWhenCovered: false // the harbour stays in sight behind the store's messages
    text_title: title
    ferry: ferry
    uiType: UIPanelBase.BASE // BASE: after buying a ticket, the player comes back to it
    anchors.fill: parent

    readonly property real pier: height - ScreenInsets.foot - 1476

    TouchItem {
        id: harbour
        anchors.fill: parent

        FerrySea { width: parent.width; height: panel.pier }
        Picture { x: parent.width - 1020; y: panel.pier - 1120; width: 1400; height: 1400; source: "rays"; opacity: .8 }
        Picture { x: -40; y: panel.pier - 450; width: 230; height: 230; source: "2601-fe0f" }
        Picture { x: 330; y: panel.pier - 408; width: 130; height: 130; source: "2601-fe0f"; opacity: .85 }
        Picture { // the ferry is cut off at the screen's edge
            id: ferry
            x: parent.width - width + 26
            y: panel.pier - 490
            width: 460
            height: 460
            source: "26f4-fe0f"
        }
        Picture { x: 56; y: panel.pier - 350; width: 370; height: 370; source: "Figures[George_0]" }
        FerryPier { y: panel.pier - 140; width: parent.width; height: parent.height - y }
        Picture { x: parent.width - 168; y: panel.pier - 120; width: 160; height: 160; source: "1f6df"; rotation: 12 }
    }
    Item {
        id: page
        anchors.fill: parent

        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            y: panel.pier + 100
            spacing: 36
            UI_Base {
                enterActionDescription_: "Rises from the foot"
                outActionDescription_: "Sinks to the foot"
            }
            UI_MonthCard { objectName: "month" }
            UI_WeekCard { objectName: "week" }
        }
        UiRibbon {
            id: title
            anchors.horizontalCenter: parent.horizontalCenter
            y: ScreenInsets.notch + 150
            width: 700
            height: 136
            px: 72
            ramp: UiPalette.blue
        }
        UiButton {
            objectName: "close"
            x: parent.width - width - 20
            y: title.y + 12
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
