import QtQuick
import Vantorel
import "."

UI_ShowTip_Item {
    bg: cell
    m_ItemRoot: icon
    m_Index: index
    m_ArrowGO: arrow
    m_UnDiscoveredTag: secret
    obj_Lock: lock
    btn_buy: buy
    width: 150
    height: 150

    Item {
        anchors.fill: parent
        UiCell { // selected, it rises above its neighbours, but not above what lies in it
            id: cell
            anchors.fill: parent
        }
    }
    IconRoot {
        id: icon
        anchors.fill: parent
        anchors.margins: 18
    }
    UiTitle {
        id: secret
        visible: false
        anchors.centerIn: parent
        px: 82
        edge: UiPalette.line
        text: "?"
    }
    UiText {
        id: index
        x: 14
        y: 12
        px: 30
        weight: Font.Bold
    }
    UiSign {
        id: arrow
        visible: false
        x: parent.width + 8
        anchors.verticalCenter: parent.verticalCenter
        width: 34
        height: 34
        color: UiPalette.line
        sign: "next"
    }
    Picture {
        id: lock
        visible: false
        anchors {
            right: parent.right
            bottom: parent.bottom
            margins: 6
        }
        width: 56
        height: 56
        source: "1f512"
    }
    UiButton {
        id: buy
        visible: false
        anchors {
            horizontalCenter: parent.horizontalCenter
            verticalCenter: parent.bottom
        }
        width: 140
        height: 62
        radius: 28
        px: 34
        ramp: UiPalette.berry
        icon: "1f48e"
    }
}
