import QtQuick
import Vantorel
import "."

ItemMember {
    imgBG: card
    medal: medal
    imgRankingBG: rank
    txtRanking: number
    img_avatar: face
    txtMemberName: name
    txtVipName: golden
    txtHelpCount: helps.count
    txtLevelNum: level.count
    txtLeader: leader
    btnTip: dots
    width: 1032

    component Pill: Rectangle {
        property alias icon: icon.source
        property alias count: count
        y: 98
        width: 152
        height: 56
        radius: 28
        color: UiPalette.shelfRim
        Rectangle {
            anchors {
                fill: parent
                margins: 3
            }
            radius: 25
            color: UiPalette.cellFoot
        }
        Picture { id: icon; x: 6; y: 1; width: 54; height: 54 }
        UiText {
            id: count
            x: 60
            y: 6
            width: 84
            height: 44
            px: 34
            weight: Font.Bold
            lines: 1
            shrinks: true
            alignment: Qt.AlignHCenter
        }
    }

    UiCard {
        id: card
        width: 1032
        height: 180
    }
    Picture {
        id: medal
        x: 14
        y: 24
        width: 130
        height: 130
    }
    Rectangle {
        id: rank
        x: 32
        y: 42
        width: 94
        height: 94
        radius: 47
        color: UiPalette.bark
        Rectangle {
            x: 4
            y: 4
            width: 86
            height: 82
            radius: 41
            color: UiPalette.woodLight
        }
        UiTitle {
            id: number
            width: 94
            height: 88
            px: 48
            alignment: Qt.AlignCenter
            edge: UiPalette.bark
        }
    }
    Portrait {
        id: face
        x: 160
        y: 18
        width: 138
        height: 138
        kind: Portrait.Framed
    }
    UiText {
        id: name
        readonly property bool isByPlayer: true
        x: 326
        y: 26
        width: 450
        height: 60
        px: 48
        weight: Font.Bold
        lines: 1
        shrinks: true
    }
    UiTitle {
        id: golden
        x: 326
        y: 22
        width: 450
        height: 64
        px: 50
        lines: 1
        shrinks: true
        alignment: Qt.AlignLeft | Qt.AlignVCenter
        color: UiPalette.honey.light
        edge: UiPalette.honey.edge
    }
    Pill { id: helps; x: 326; icon: "1f91d" }
    Pill { id: level; x: 490; icon: "1f3e1" }
    UiTag {
        id: leader
        x: 1000 - width
        y: 60
        ramp: UiPalette.honey
    }
    UiButton {
        id: dots
        objectName: "dots"
        x: 908
        y: 44
        width: 92
        height: 92
        radius: 46
        ramp: UiPalette.cream
        px: 40
        text: "•••"
    }
}
