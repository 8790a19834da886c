import QtQuick
import Vantorel
import "."

LeagueUnJoin {
    id: teams
    readonly property bool founds: tabs.chosen === 2
    toggleGroup: tabs
    goJoin: join
    goSearch: search
    goCreate: create
    moveTopTrans: tabs
    moveBottomTrans: lane
    anchors.fill: parent

    ClubLane {
        anchors.fill: parent
        visible: !teams.founds
        horizon: 590 + ScreenInsets.notch
    }
    ClubLane {
        anchors.fill: parent
        visible: teams.founds
        horizon: 1500 + ScreenInsets.notch
        path: 640
    }
    Item {
        id: lane
        anchors.horizontalCenter: parent.horizontalCenter
        y: ScreenInsets.notch
        width: 1080
        height: parent.height - y

        LeagueUnJoin_join {
            id: join
            anchors.fill: parent
            listTop: search.visible ? 892 : 760
        }
        LeagueUnJoin_search {
            id: search
            y: 760
            goSearched: join
            isIdle: join.isEmpty
        }
        LeagueUnJoin_create {
            id: create
            objectName: "form"
            width: 1080
            transformOrigin: Item.Top
            scale: Math.min(1, parent.height / 2160)
        }
    }
    UiTabs {
        id: tabs
        objectName: "teamTabs"
        anchors.horizontalCenter: parent.horizontalCenter
        y: (teams.founds ? 176 : 622) + ScreenInsets.notch
        width: 1032
        height: 112
        Behavior on y {
            NumberAnimation {
                duration: 280
                easing.type: Easing.OutCubic
            }
        }
    }
}
