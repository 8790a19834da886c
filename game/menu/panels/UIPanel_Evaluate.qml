import QtQuick
import Vantorel
import "."

UIPanel_Evaluate {
    mainGroup: frame
    maskGroup: mask
    t_Title: frame.ribbon
    t_Desc: words
    btn_Rate: rate
    btn_Star: [star1, star2, star3, star4, star5]
    star: [star1.lit, star2.lit, star3.lit, star4.lit, star5.lit]
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    component Star: TouchItem {
        property alias lit: lit
        width: 160
        height: 160
        Picture { anchors.fill: parent; source: "2b50"; grey: true; opacity: .35 }
        Picture { id: lit; anchors.fill: parent; source: "2b50" }
    }

    UiMask {
        id: mask
        glow: .7
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "Figures[Victoria_0]" // the mayor
        ramp: UiPalette.honey
        UiText {
            id: words
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            Star { id: star1; objectName: "star1" }
            Star { id: star2; objectName: "star2" }
            Star { id: star3; objectName: "star3" }
            Star { id: star4; objectName: "star4" }
            Star { id: star5; objectName: "star5" }
        }
        buttons: UiButton {
            id: rate
            objectName: "rate"
            width: 460
            height: 140
            radius: 50
            px: 56
        }
    }
}
