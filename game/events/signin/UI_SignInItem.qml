import QtQuick
import Vantorel
import "."

UI_SignInItem {
    id: cell
    t_word: word
    t_day: number
    free: free
    vip1: first
    vip2: second
    go_lock_vip: locks
    btn_Lock: handle
    btn_Claim: collect
    btn_buy: get
    btn_Claimed: done
    width: 980
    height: isToday ? 186 : 156
    z: isToday ? 1 : 0

    component Prize: SimpleItem {
        anchors.verticalCenter: parent.verticalCenter
        anchors.verticalCenterOffset: -2
        width: 132
        height: 132
    }
    component Padlock: Picture {
        y: parent.height / 2 - 78
        width: 52
        height: 52
        source: "1f512"
    }

    TailorDrawer {
        anchors.fill: parent
        golden: cell.isToday
    }
    UiText {
        id: word
        x: 30
        y: cell.height / 2 - 52
        width: 134
        height: 36
        px: 30
        weight: Font.DemiBold
        color: UiPalette.ink2
        alignment: Qt.AlignCenter
        shrinks: true
    }
    UiText {
        id: number
        x: 30
        y: cell.height / 2 - 16
        width: 134
        height: 56
        px: 54
        weight: Font.Bold
        alignment: Qt.AlignCenter
    }
    Prize { id: free; x: 197 }
    Prize { id: first; x: 362 }
    Prize { id: second; x: 512 }
    Item {
        id: locks
        width: parent.width
        height: parent.height
        Padlock { x: 452 }
        Padlock { x: 602 }
    }

    UiButton {
        id: collect
        objectName: "collect"
        anchors.verticalCenter: parent.verticalCenter
        x: cell.isToday ? 682 : 692
        width: cell.isToday ? 276 : 256
        height: cell.isToday ? 130 : 112
        radius: 48
        px: cell.isToday ? 52 : 46
        pulse: cell.isToday
    }
    PayButton {
        id: get
        objectName: "get"
        anchors.verticalCenter: parent.verticalCenter
        x: 702
        width: 236
        height: 100
        radius: 38
        px: 42
        ramp: UiPalette.honey
        icon: "1f451"
    }
    UiButton {
        id: handle
        objectName: "handle"
        anchors.verticalCenter: parent.verticalCenter
        x: 732
        width: 176
        height: 66
        radius: 33
        ramp: UiPalette.honey
        icon: "1f512"
        iconPx: 56
    }
    UiDot {
        id: done
        objectName: "done"
        anchors.verticalCenter: parent.verticalCenter
        anchors.verticalCenterOffset: -4
        x: 778
        height: 84
        ramp: UiPalette.green
        icon: "tick"
    }
}
