import QtQuick
import Vantorel
import "."

UI_MainMenu {
    mainGroup: page
    pageView: view
    pagePlay: home
    needCycle: true
    anchors.fill: parent

    Item {
        id: page
        anchors.fill: parent

        FootAdvert {}
        Flickable {
            id: flick
            anchors {
                fill: parent
                bottomMargin: ScreenInsets.banner
            }
            HVPageView {
                id: view
                tabbar: tabs
                pages: [shop, book, home, team, events]
            }
            Page_Soon { id: shop; picture: "1f6cd-fe0f" }
            Page_CollectBook { id: book }
            Page_Play { id: home }
            Page_Soon { id: team; picture: "1f91d" }
            Page_Soon { id: events; picture: "1f389" }
        }
        UiTabBar {
            id: tabs
            objectName: "tabs"
            anchors {
                left: parent.left
                right: parent.right
                bottom: parent.bottom
            }
            height: implicitHeight + ScreenInsets.banner
            icons: ["1f6cd-fe0f", "1f4da", "1f3e1", "1f91d", "1f389"]
        }
    }
}
