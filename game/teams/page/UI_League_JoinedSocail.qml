import QtQuick
import Vantorel
import "."

LeagueJoined {
    id: club
    imgLeagueFlag: flag
    txtTeamName: name
    btnInfo: info
    windows: windows
    txtOthers: others
    messageScroll: chat
    quiet: quiet
    txtQuiet: quietWords
    requestMessages: knock
    door: door
    countRequests: knocking
    txtReqMessagesTitle: knockWords
    btnExamine: view
    inputMessage: field
    btnSubmit: send
    btnRequest: ask
    moveTopTrans: house
    moveBottomTrans: room
    anchors.fill: parent

    ClubLane {
        width: parent.width
        height: 700 + ScreenInsets.notch
        horizon: height - 180
        path: 0
    }
    ClubRoom {
        anchors {
            fill: parent
            topMargin: 598 + ScreenInsets.notch
        }
        beam: true
        counter: 492 // the menu's bar included
    }
    Item {
        id: house
        anchors.horizontalCenter: parent.horizontalCenter
        y: ScreenInsets.notch
        width: 1080
        height: 598

        ClubPart {
            x: 796
            y: 130
            width: 104
            height: 160
            piece: ClubPart.Chimney
        }
        ClubWall {
            x: 40
            y: 346
            height: 254
        }
        ClubRoof {
            x: 14
            y: 156
            width: 1052
            height: 204
            slope: 136
            size: 68
        }
        TeamFlag {
            id: flag
            x: 52
            y: 280
        }
        ClubPart {
            x: 286
            y: 352
            width: 600
            height: 108
            piece: ClubPart.Sign
        }
        UiTitle {
            id: name
            readonly property bool isByPlayer: true
            x: 306
            y: 358
            width: 560
            height: 90
            px: 64
            outline: 5
            lines: 1
            color: UiPalette.lamp
            edge: UiPalette.bark
        }
        UiButton {
            id: info
            objectName: "info"
            x: 912
            y: 352
            width: 110
            height: 110
            radius: 55
            ramp: UiPalette.blue
            px: 64
            text: "i"
        }
        Row {
            id: windows
            x: 286
            y: 478
            spacing: 15
            Repeater {
                model: 5
                Portrait {
                    id: window
                    required property int index
                    readonly property real open: Math.max(0, Math.min(1, club.movedIn * 8 - 3 - index * .4))
                    kind: Portrait.Window
                    Repeater { // the window's shutters, which open when the player moves in
                        model: 2
                        ClubPart {
                            required property int index
                            visible: window.open < 1
                            x: index * width
                            width: window.width / 2
                            height: window.height
                            piece: ClubPart.Shutters
                            transform: Scale {
                                origin.x: index * window.width / 2
                                xScale: 1 - window.open
                            }
                        }
                    }
                    UiDot {
                        objectName: "online"
                        x: 92
                        y: -8
                        height: 34
                        ramp: UiPalette.green
                    }
                }
            }
        }
        Rectangle {
            visible: others.text !== ""
            x: 952
            y: 492
            width: 82
            height: 90
            radius: 24
            color: Qt.darker(UiPalette.clubWall, 2)
            UiText {
                id: others
                anchors.fill: parent
                px: 36
                weight: Font.Bold
                lines: 1
                shrinks: true
                alignment: Qt.AlignCenter
                color: UiPalette.lamp
            }
        }
    }

    Item {
        id: room
        anchors {
            horizontalCenter: parent.horizontalCenter
            top: house.bottom
            bottom: parent.bottom
        }
        width: 1080

        MessageManager {
            id: chat
            objectName: "chat"
            y: 34
            height: parent.height - y - 492 - (knock.visible ? 134 : 0)
        }
        Item {
            id: quiet
            objectName: "quiet"
            visible: false
            x: 140
            y: chat.y + chat.height - height
            width: 800
            height: 560

            UiCard {
                width: 800
                height: 170
                radius: 50
                UiText {
                    id: quietWords
                    anchors {
                        fill: parent
                        margins: 24
                    }
                    px: 46
                    weight: Font.Bold
                    alignment: Qt.AlignCenter
                }
            }
            Picture {
                x: 240 + 800 * Math.min(1, 2.5 - club.movedIn * 2.5)
                y: 210
                width: 320
                height: 320
                source: "1f408"
            }
            Picture {
                visible: club.movedIn === 1
                x: 510
                y: 190
                width: 120
                height: 120
                source: "1f4a4"
            }
        }

        UiCard {
            id: knock
            objectName: "knock"
            visible: false
            x: 24
            y: parent.height - 492 - 134
            width: 1032
            height: 118
            radius: 36
            ramp: UiPalette.blue
            bright: true

            Picture {
                id: door
                x: 16
                y: -20
                width: 130
                height: 130
                source: "1f6aa"
            }
            UiDot {
                id: knocking
                x: 112
                y: -14
                height: 54
            }
            UiText {
                id: knockWords
                x: 172
                width: 590
                height: 110
                px: 44
                weight: Font.Bold
                lines: 1
                shrinks: true
                alignment: Qt.AlignLeft | Qt.AlignVCenter
            }
            UiButton {
                id: view
                objectName: "view"
                x: 786
                y: 10
                width: 224
                height: 92
                radius: 38
                ramp: UiPalette.blue
                px: 44
            }
        }

        Item { // what stands on the counter
            y: parent.height - 492
            width: 1080

            UiField {
                id: field
                objectName: "say"
                x: 24
                y: 24
                width: 876
                height: 112
                icon: "1f4ac"
                limit: 500
            }
            UiButton {
                id: send
                objectName: "send"
                x: 920
                y: 24
                width: 136
                height: 112
                radius: 40
                icon: "next"
            }
            UiButton {
                id: ask
                objectName: "ask"
                x: 190
                y: 154
                width: 700
                height: 136
                radius: 56
                ramp: UiPalette.honey
                px: 58
                pulse: true
            }
        }
    }
}
