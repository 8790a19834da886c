import QtQuick
import Vantorel
import "."

LeagueUnJoin_create {
    imgTeamLogo: flag
    flagRoll: roll
    btnChoose: choose
    inputTeamName: name
    teamNameBG: blink
    inputDescription: about
    txtTeamType: who.head
    txtTeamTypeContent: who.foot
    goOpen: open
    goPrivate: shut
    doorSwing: who.turn
    btnTypeArrowLeft: who.less
    btnTypeArrowRight: who.more
    txtTeamRequired: level.head
    txtRequiredLevel: level.foot
    txtLevel: number
    starTurn: level.turn
    btnRequiredLeft: level.less
    btnRequiredRight: level.more
    btnCreate: found
    txtCreateCost: cost

    component Picker: Item { // a choice: its heading, a picture, the answer below, and an arrow on either side
        id: picker
        default property alias scene: scene.data
        property alias head: head
        property alias foot: foot
        property alias less: less
        property alias more: more
        property alias turn: turn
        y: 1016
        width: 482
        height: 400
        UiCard {
            anchors.fill: parent
        }
        UiText {
            id: head
            x: 20
            y: 14
            width: 442
            height: 50
            kind: UiText.Second
            px: 38
            weight: Font.DemiBold
            lines: 1
            shrinks: true
            alignment: Qt.AlignCenter
        }
        Picture {
            x: 101
            y: 50
            width: 280
            height: 280
            source: "glow"
            tint: UiPalette.sunFoot
        }
        Item {
            id: scene
            x: 126
            y: 70
            width: 230
            height: 240
            transform: Scale {
                id: turn
                origin.x: 115
            }
        }
        UiText {
            id: foot
            x: 20
            y: 316
            width: 442
            height: 64
            px: 46
            weight: Font.Bold
            lines: 1
            shrinks: true
            alignment: Qt.AlignCenter
        }
        UiButton {
            id: less
            objectName: "less"
            x: 16
            y: 138
            width: 104
            height: 104
            radius: 52
            ramp: UiPalette.blue
            icon: "back"
            quick: true
        }
        UiButton {
            id: more
            objectName: "more"
            x: 362
            y: 138
            width: 104
            height: 104
            radius: 52
            ramp: UiPalette.blue
            icon: "next"
            quick: true
        }
    }

    // The new team's house.
    ClubPart {
        x: 760
        y: 320
        width: 92
        height: 170
        piece: ClubPart.Chimney
    }
    UiShadow {
        x: 40
        y: 560
        width: 1000
        height: 1060
        radius: 20
        offset: 18
        spread: 30
    }
    ClubWall {
        x: 36
        y: 540
        width: 1008
        height: 1090
        boards: 17
    }
    ClubRoof {
        x: 6
        y: 352
        width: 1068
        height: 214
        slope: 130
        size: 68
    }
    Picture {
        x: 470
        y: 322
        width: 170
        height: 170
        source: "1f408-200d-2b1b"
    }

    TeamFlag {
        id: flag
        x: 62
        y: 576
        width: 266
        height: 340
        transform: Scale { id: roll }
    }
    UiButton {
        id: choose
        objectName: "chooseFlag"
        x: 78
        y: 886
        width: 234
        height: 104
        radius: 40
        ramp: UiPalette.blue
        px: 44
    }

    ClubPart { // the sign with the team's name
        x: 356
        y: 596
        width: 650
        height: 172
        piece: ClubPart.Sign
        Rectangle {
            id: blink
            anchors {
                fill: parent
                margins: 4
                bottomMargin: 9
            }
            radius: 30
            opacity: 0
            color: UiPalette.coral.base
        }
        UiField {
            id: name
            objectName: "teamName"
            x: 48
            y: 28
            width: 554
            height: 112
            icon: "270f-fe0f"
        }
    }
    ClubPart { // the note with the team's description
        x: 370
        y: 796
        width: 622
        height: 196
        rotation: -1
        piece: ClubPart.Note
        UiLines {
            id: about
            objectName: "about"
            anchors {
                fill: parent
                margins: 10
            }
            bare: true
            limit: 80
        }
    }

    Picker {
        id: who
        x: 50
        objectName: "who"
        Item {
            id: open
            anchors.fill: parent
            ClubPart {
                x: 34
                width: 162
                height: 240
                piece: ClubPart.Doorway
            }
            Picture {
                x: 38
                y: 82
                width: 150
                height: 150
                source: "Figures[Victoria_0]"
            }
            ClubPart {
                x: 184
                y: 4
                width: 40
                height: 246
                piece: ClubPart.DoorAjar
            }
        }
        Item {
            id: shut
            anchors.fill: parent
            ClubPart {
                x: 34
                width: 162
                height: 240
                piece: ClubPart.Door
            }
            Picture {
                x: 186
                y: -4
                width: 70
                height: 70
                source: "1f514"
            }
        }
    }
    Picker {
        id: level
        x: 548
        objectName: "level"
        Item {
            id: star
            anchors.fill: parent
            Picture {
                x: -5
                y: -2
                width: 240
                height: 240
                source: "1f3e1"
            }
            UiTitle {
                id: number
                y: 72
                width: 230
                px: 84
                outline: 6
                alignment: Qt.AlignHCenter
                edge: UiPalette.honey.edge
            }
        }
    }

    // Alex, who has built the house, between flowers on the doorstep.
    Picture {
        x: 400
        y: 1384
        width: 280
        height: 280
        source: "Figures[Alex_0]"
    }
    Repeater {
        model: [40, 620]
        ClubPart {
            x: modelData
            y: 1490
            width: 420
            height: 150
            piece: ClubPart.FlowerBox
        }
    }
    ClubPart {
        x: 20
        y: 1630
        width: 1040
        height: 48
        piece: ClubPart.Doorstep
    }
    UiButton {
        id: found
        objectName: "found"
        x: 190
        y: 1736
        width: 700
        height: 176
        radius: 68
        ramp: UiPalette.honey
        px: 76
        costs: true
        pulse: true
    }
    UiCard {
        x: 760
        y: 1700
        width: 176
        height: 76
        radius: 38
        ramp: UiPalette.berry
        Picture {
            x: 14
            y: 6
            width: 64
            height: 64
            source: "1f48e"
        }
        UiText {
            id: cost
            x: 82
            y: 8
            px: 48
            weight: Font.Bold
        }
    }
}
