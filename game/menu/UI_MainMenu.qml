import QtQuick
import Vantorel
import "."

UI_MainMenu {
    mainGroup: page
    pageView: view
    pageShop: shop
    pagePlay: home
    needCycle: true
    isUndisturbed: home.isUnveiling
    anchors.fill: parent

    Item {
        id: page
        anchors.fill: parent

        UiBackdrop { // in sight when the first or the last page is pulled too far
            anchors.fill: parent
            visible: flick.horizontalOvershoot !== 0
            color: UiPalette.woodLight
            foot: UiPalette.wood
        }
        FootAdvert {}
        Flickable {
            id: flick
            anchors {
                fill: parent
                bottomMargin: ScreenInsets.foot
            }
            HVPageView {
                id: view
                tabbar: tabs
                pages: [shop, book, home, team, events]
            }
            Page_Shop { id: shop }
            Page_CollectBook { id: book }
            Page_Play { id: home }
            Page_League { id: team }
            Page_Dungeon { id: events }
        }
        UiTabBar {
            id: tabs
            objectName: "tabs"
            anchors {
                left: parent.left
                right: parent.right
                bottom: parent.bottom
            }
            height: implicitHeight + ScreenInsets.foot
            icons: ["1f6cd-fe0f", "1f4da", "1f3e1", "1f91d", "1f389"]
        }
    }
}
