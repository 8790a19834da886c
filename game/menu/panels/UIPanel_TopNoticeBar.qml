import QtQuick
import Vantorel
import "."

UIPanel_TopNoticeBar {
    mainGroup: bar
    tweenRoot: bar
    icon: icon
    t_Desc: text
    btn_Goto: go
    btn_Close: close
    uiType: UIPanelBase.Tip
    anchors.fill: parent

    TouchItem { // keeps taps for the notice from what lies below, even while the notice slides away
        x: bar.x + card.x
        y: ScreenInsets.notch + card.y
        width: card.width
        height: card.height
    }
    Item {
        id: bar
        anchors.horizontalCenter: parent.horizontalCenter
        y: -height
        width: 1080
        height: 240

        UiCard { id: card; x: 30; y: 30; width: 1020; height: 180; radius: 50 }
        Picture { id: icon; x: 54; y: 48; width: 138; height: 138 }
        UiText {
            id: text
            anchors.verticalCenter: parent.verticalCenter
            x: 210
            width: 470
            weight: Font.Bold
        }
        UiButton { id: go; objectName: "go"; x: 700; y: 62; width: 200; height: 112; icon: "next" }
        UiButton {
            id: close
            objectName: "close"
            x: 918
            y: 64
            width: 108
            height: 108
            radius: 54
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
