import QtQuick
import Vantorel
import "."

UIPanel_Loading {
    mainGroup: frame
    skin: town
    slider_loading: bar
    text_loading: caption
    text_chat: tip
    slider_Downloading: download
    anchors.fill: parent

    TouchItem { anchors.fill: parent } // swallows touches: nothing below can be tapped
    Item {
        id: frame
        anchors.fill: parent

        UI_Base { outActionDescription_: "Screen goes" }
        TownSquare {
            visible: town.source === ""
            MarketStall { x: 200; y: 872 }
        }
        TownPicture { id: town; source: "" }
        Item {
            anchors {
                horizontalCenter: parent.horizontalCenter
                bottom: parent.bottom
            }
            width: 1080
            height: 2160

            GameLogo { x: 110; y: 150; width: 860; height: 258 }
            UiCard { x: 70; y: 1490; width: 940; height: 250; radius: 40 }
            Picture { x: 84; y: 1459; width: 290; height: 290; source: "1f469-1f3fb-200d-1f33e" }
            UiText {
                id: tip
                x: 380
                y: 1490
                width: 590
                height: 250
                px: 42
                alignment: Qt.AlignLeft | Qt.AlignVCenter
                color: UiPalette.ink
            }
            UiTitle { id: caption; x: 140; y: 1816; width: 800; px: 42; alignment: Qt.AlignHCenter }
            UiBar { id: bar; objectName: "bar"; x: 140; y: 1890; width: 800; height: 62; ramp: UiPalette.honey }
            UiBar { id: download; x: 140; y: 1890; width: 800; height: 62; visible: false; ramp: UiPalette.blue }
        }
    }
}
