import QtQuick
import Vantorel
import "."

UIPanel_Loading {
    mainGroup: frame
    slider_loading: bar
    text_loading: caption
    text_chat: tip
    slider_Downloading: download
    anchors.fill: parent

    TownScene { anchors.fill: parent }
    TouchItem { anchors.fill: parent } // nothing below can be touched
    Item {
        id: frame
        anchors.fill: parent

        GameLogo {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height * .13
            width: 860
            height: 258
        }
        UiCard {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - 700
            width: 940
            height: 250
            radius: 40
            Picture {
                x: 20
                anchors.bottom: parent.bottom
                anchors.bottomMargin: 8
                width: 270
                height: 270
                source: "1f469-1f3fb-200d-1f33e"
            }
            UiText {
                id: tip
                anchors.verticalCenter: parent.verticalCenter
                x: 310
                width: 590
                px: 42
                color: UiPalette.ink
            }
        }
        UiText {
            id: caption
            anchors.horizontalCenter: parent.horizontalCenter
            y: bar.y - 64
            px: 40
            weight: Font.Bold
            color: UiPalette.ink
        }
        UiBar {
            id: bar
            objectName: "bar"
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - 270
            width: 800
            height: 62
            ramp: UiPalette.honey
        }
        UiBar {
            id: download
            visible: false
            anchors.fill: bar
            ramp: UiPalette.blue
        }
    }
}
