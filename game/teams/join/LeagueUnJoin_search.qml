import QtQuick
import Vantorel
import "."

LeagueUnJoin_search {
    id: tab
    property bool isIdle // no teams are shown yet
    inputSearch: field
    btnSearch: search
    txtSuggests: hint
    btnSearchUnionList: some
    width: 1080

    UiField {
        id: field
        objectName: "teamSought"
        x: 24
        width: 680
        height: 112
        icon: "1f50d"
    }
    UiButton {
        id: search
        objectName: "search"
        x: 724
        width: 332
        height: 112
        ramp: UiPalette.blue
    }
    Item {
        visible: tab.isIdle
        y: 180
        width: 1080
        Picture {
            x: 80
            y: 120
            width: 420
            height: 420
            source: "Figures[Lily_0]"
        }
        SpeechBubble {
            x: 480
            width: 480
            height: 190
        }
        UiText {
            id: hint
            x: 504
            y: 16
            width: 432
            height: 158
            px: 42
            weight: Font.DemiBold
            alignment: Qt.AlignCenter
        }
        UiButton {
            id: some
            objectName: "showSome"
            x: 500
            y: 340
            width: 460
            height: 140
            radius: 52
            px: 56
            ramp: UiPalette.honey
        }
    }
}
