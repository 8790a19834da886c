import QtQuick
import Vantorel
import "."

LeagueTeamInfo {
    moveTopTrans: hall
    moveBottomTrans: room
    imgLogo: flag
    photo: photo
    blurred: blurred
    flash: flash
    txtTeamName: name
    txtTeamDes: about
    txtCapaityCount: capacity.value
    txtCapaityDes: capacity.label
    txtTeamScoreCount: score.value
    txtTeamScore: score.label
    txtActivityType: activity.value
    txtActivity: activity.label
    txtRequiredLevel: level.value
    txtRequired: level.label
    txtTeamType: door.value
    txtTeamTypeDes: door.label
    plates: [capacity, score, activity, level, door]
    btnEdit: edit
    btnLeave: leave
    btnEnter: join
    btnClose: close
    memberScroll: list
    goTip: tip
    btnCloseTip: beside
    btnSet: lead
    btnRemove: remove
    anchors.fill: parent

    component Plate: Item { // a fact about the team, on an enamel plate with a hook
        property alias icon: icon.source
        property alias value: value
        property alias label: label
        width: 192
        height: 206
        transformOrigin: Item.Top

        Rectangle { x: 91; y: -14; width: 10; height: 34; radius: 5; color: UiPalette.bark }
        UiCard { y: 12; width: 192; height: 186; radius: 30 }
        Picture { id: icon; x: 56; y: 20; width: 80; height: 80 }
        UiText {
            id: value
            x: 10
            y: 96
            width: 172
            height: 48
            px: 42
            weight: Font.Bold
            lines: 1
            shrinks: true
            alignment: Qt.AlignHCenter
        }
        UiText {
            id: label
            x: 8
            y: 138
            width: 176
            height: 56
            px: 28
            least: 22
            weight: Font.DemiBold
            shrinks: true
            color: UiPalette.ink2
            alignment: Qt.AlignCenter
        }
    }
    component Mouth: Rectangle { // the tip of the leader's bubble
        x: 354
        y: parent.mouth - 25
        width: 50
        height: 50
        radius: 6
        rotation: 45
    }
    component Rail: Rectangle {
        height: 22
        radius: 11
        color: UiPalette.bark
        Rectangle { x: 3; y: 2; width: parent.width - 6; height: 13; radius: 6; color: UiPalette.woodLight }
    }
    component Call: UiButton {
        y: 830
        height: 112
        radius: 42
        px: 50
    }

    UiBackdrop {
        id: hall
        anchors.fill: parent
        color: UiPalette.stoneTop
        foot: UiPalette.stone
        pattern: 0
        glow: .8
        lightY: 340
        Repeater { // the wall's boards
            model: Math.ceil(hall.width / 135)
            Rectangle { x: index * 135 - 2; width: 4; height: hall.height; color: UiPalette.wood; opacity: .2 }
        }
    }
    Rectangle { // behind the player's level, energy, coins and gems
        id: beam
        width: parent.width
        height: 132 + ScreenInsets.notch
        color: UiPalette.bark
        Rectangle {
            width: parent.width
            height: parent.height - 10
            gradient: Gradient {
                GradientStop { position: 0; color: UiPalette.awning }
                GradientStop { position: 1; color: UiPalette.coral.lip }
            }
        }
    }
    Item {
        id: room
        anchors.horizontalCenter: parent.horizontalCenter
        y: beam.height
        width: 1080
        height: parent.height - y - 176 // the menu's bar

        MemberManager {
            id: list
            anchors.fill: parent
            view: flick
            head: 964
            cell: Component { ItemMember { x: 24 } }
            Flickable {
                id: flick
                objectName: "members"
                anchors.fill: parent
                clip: true
                UI_NestedScrollRect {}

                TeamPhoto { id: photo; x: 40; y: 28 }
                TeamPhoto { id: blurred; x: 40; y: 28; blurred: true }
                Rectangle { id: flash; x: 66; y: 54; width: 948; height: 384 }
                TeamFlag { id: flag; x: 4; y: 18; width: 188; height: 240; rotation: -3 }
                UiRibbon { id: name; readonly property bool isByPlayer: true; x: 200; y: 396; width: 680; height: 124; px: 66; ramp: UiPalette.teal }
                UiText {
                    id: about
                    x: 60
                    y: 536
                    width: 960
                    height: 48
                    px: 36
                    weight: Font.DemiBold
                    lines: 1
                    shrinks: true
                    alignment: Qt.AlignHCenter
                }
                Rail { x: 16; y: 592; width: 1048 }
                Row {
                    x: 24
                    y: 614
                    spacing: 18
                    Plate { id: capacity; icon: "1f3e0" }
                    Plate { id: score; icon: "1f3c6" }
                    Plate { id: activity; icon: "1f525" }
                    Plate { id: level; icon: "1f3e1" }
                    Plate { id: door; icon: "1f6aa" }
                }
                Call { id: edit; objectName: "edit"; x: 24; width: 640; ramp: UiPalette.blue; icon: "270f-fe0f" }
                Call {
                    id: leave
                    objectName: "leave"
                    x: edit.visible ? 684 : 220
                    width: edit.visible ? 372 : 640
                    ramp: UiPalette.coral
                }
                Call { id: join; objectName: "join"; x: 220; width: 640 }

                // Keeps the team's name at the top of the list, so that no member lies under the cross.
                TouchItem {
                    y: flick.contentY
                    z: 1
                    width: 1080
                    height: 128
                    opacity: (y - 700) / 100
                    visible: opacity > 0
                    Rectangle { width: 1080; height: 112; color: UiPalette.stoneTop }
                    Rail { y: 106; width: 1080 }
                    UiText {
                        x: 150
                        width: 780
                        height: 106
                        px: 56
                        weight: Font.Bold
                        lines: 1
                        shrinks: true
                        alignment: Qt.AlignCenter
                        text: name.text
                    }
                }
                TouchItem {
                    id: beside
                    objectName: "beside"
                    width: 1080
                    height: flick.contentHeight
                    z: 1
                }
                TouchItem { // the leader's bubble, which comes out of a member's three dots
                    id: tip
                    property real mouth
                    x: 500
                    z: 1
                    width: 384
                    height: lead.visible ? 260 : 146
                    transformOrigin: Item.Right

                    UiShadow { anchors.fill: parent; radius: 40; offset: 14; spread: 30; strength: .8 }
                    Mouth { color: UiPalette.bark }
                    Rectangle { anchors.fill: parent; radius: 40; color: UiPalette.bark }
                    Rectangle { x: 5; y: 5; width: 374; height: parent.height - 12; radius: 36; color: UiPalette.milk }
                    Mouth { x: 346; color: UiPalette.milk }
                    UiButton {
                        id: lead
                        objectName: "lead"
                        x: 24
                        y: 22
                        width: 336
                        height: 100
                        radius: 38
                        px: 42
                        ramp: UiPalette.blue
                    }
                    UiButton {
                        id: remove
                        objectName: "remove"
                        x: 24
                        y: lead.visible ? 136 : 22
                        width: 336
                        height: 100
                        radius: 38
                        px: 42
                        ramp: UiPalette.coral
                    }
                }
            }
        }
        UiButton {
            id: close
            objectName: "close"
            x: 948
            y: 8
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
