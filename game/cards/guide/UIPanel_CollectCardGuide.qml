import QtQuick
import Vantorel
import "."

UIPanel_CollectCardGuide {
    mainGroup: leaflet
    maskGroup: mask
    t_title: title
    pageView: view
    pages: pages
    btn_Left: previous
    btn_Right: next
    clock: season.clock
    anchors.fill: parent

    UiMask { id: mask }
    BelowCounters {
        id: leaflet

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        TouchItem { anchors.fill: frame }
        UiFrame {
            id: frame
            x: 40
            y: 140
            width: 1000
            height: 1580
        }
        Flickable {
            objectName: "pages"
            x: 64
            y: 268
            width: 952
            height: 1424
            clip: true

            SlideScrollView {
                id: view
                totalItemNum: 6
                boxGroup: dots
                leastDrag: .25
            }
            Row {
                id: pages
                GuidePosts {}
                GuideStars {}
                GuideSpares {}
                GuideJokers {}
                GuidePrizes {}
                GuideSeason { id: season }
            }
        }
        UiRibbon {
            id: title
            x: 130
            y: 74
            width: 820
            height: 144
            px: 72
            ramp: UiPalette.blue
        }
        UiButton {
            objectName: "close"
            x: 944
            y: 96
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
        ToggleView {
            id: dots
            anchors.horizontalCenter: parent.horizontalCenter
            y: 1790
        }
        UiButton {
            id: previous
            objectName: "previous"
            x: 90
            y: 1760
            width: 132
            height: 132
            radius: 66
            ramp: UiPalette.honey
            icon: "back"
            quick: true
        }
        UiButton {
            id: next
            objectName: "next"
            x: 858
            y: 1760
            width: 132
            height: 132
            radius: 66
            ramp: UiPalette.honey
            icon: "next"
            quick: true
        }
    }
}
