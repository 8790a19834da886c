import QtQuick
import Vantorel
import "."

LeagueUnJoin_join {
    id: lane
    property real listTop: 760
    readonly property bool isEmpty: !teams.visible && !nobody.visible
    goSale: sale
    txtSale: agent
    txtForSale: offer
    txtCost: price
    goSended: asked
    imgBanner: flag
    txtTribalName: name
    txtSendTipTitle: title
    txtSendTipDes: hope
    txtRequstRefuse: regret
    goRefuse: note
    btnDoor: door
    btnView: view
    btnRetrieve: back
    unionScroll: teams
    goNoResult: nobody
    txtNoResultTip: trace
    btnAgain: again

    component House: Item {
        id: house
        property bool isOld
        x: 30
        y: 168
        width: 640
        height: 424
        UiShadow {
            x: 40
            y: 170
            width: 560
            height: 250
            radius: 20
            offset: 16
            spread: 26
        }
        ClubPart {
            x: 460
            y: 20
            width: 80
            height: 130
            piece: ClubPart.Chimney
            isOld: house.isOld
        }
        ClubWall {
            x: 40
            y: 160
            width: 560
            height: 262
            wall: house.isOld ? UiPalette.linenFold : UiPalette.clubWall
        }
        ClubRoof {
            y: 40
            width: 640
            height: 146
            slope: 110
            size: 58
            tile: house.isOld ? Qt.lighter(UiPalette.linenRim, 1.17) : UiPalette.clubRoof
        }
        Repeater {
            model: [80, 436]
            ClubPart {
                x: modelData
                y: 208
                piece: ClubPart.Window
                isLit: !house.isOld
            }
        }
        ClubPart {
            x: 250
            y: 214
            width: 146
            height: 208
            piece: ClubPart.Door
            isOld: house.isOld
        }
    }

    UiClickable {
        id: sale
        objectName: "sale"
        width: 1080
        height: 600

        House {
            isOld: true
            Repeater {
                model: [80, 436]
                ClubPart {
                    x: modelData
                    y: 208
                    piece: ClubPart.Planks
                }
            }
            Picture {
                x: 8
                y: 176
                width: 130
                height: 130
                source: "web"
                opacity: .9
            }
            Picture {
                x: 236
                y: 322
                width: 172
                height: 130
                source: "1f408"
            }
        }
        Picture {
            x: 770
            y: 254
            width: 336
            height: 336
            source: "Figures[Alex_0]"
        }
        SpeechBubble {
            x: 540
            y: 172
            width: 270
            height: 160
            isLeft: true
        }
        UiText {
            id: agent
            x: 554
            y: 182
            width: 242
            height: 140
            px: 34
            weight: Font.DemiBold
            alignment: Qt.AlignCenter
        }
        Rectangle { // the post of Alex's board
            x: 744
            y: 500
            width: 18
            height: 140
            color: UiPalette.groove
            Rectangle {
                x: 3
                width: 8
                height: 140
                color: UiPalette.sandFoot
            }
        }
        UiButton { // Alex's board only looks like a button: the whole picture takes the tap
            enabled: false
            x: 656
            y: 384
            width: 196
            height: 148
            radius: 24
            ramp: UiPalette.coral
        }
        UiTitle {
            id: offer
            x: 664
            y: 394
            width: 180
            height: 60
            px: 42
            lines: 1
            alignment: Qt.AlignCenter
            edge: UiPalette.coral.edge
        }
        Picture {
            x: 686
            y: 454
            width: 62
            height: 62
            source: "1f48e"
        }
        UiTitle {
            id: price
            x: 748
            y: 454
            px: 48
            edge: UiPalette.coral.edge
        }
    }

    Item {
        id: asked
        width: 1080
        height: 600

        UiClickable {
            id: door
            objectName: "door"
            x: 280
            y: 380
            width: 146
            height: 208
        }
        House {
            ClubPart {
                x: 295
                y: 164
                width: 56
                height: 60
                piece: ClubPart.Lamp
            }
            ClubPart {
                x: 123
                y: 92
                width: 400
                height: 74
                piece: ClubPart.Sign
            }
            UiTitle {
                id: name
                readonly property bool isByPlayer: true
                x: 137
                y: 96
                width: 372
                height: 64
                px: 46
                lines: 1
                alignment: Qt.AlignCenter
                color: UiPalette.lamp
                edge: UiPalette.bark
            }
            TeamFlag {
                id: flag
                x: -10
                y: 176
                width: 150
                height: 190
            }
            ClubPart {
                id: note
                x: 150
                y: 276
                width: 340
                height: 150
                piece: ClubPart.Note
                UiText {
                    id: regret
                    anchors {
                        fill: parent
                        margins: 20
                    }
                    px: 36
                    weight: Font.DemiBold
                    alignment: Qt.AlignCenter
                }
            }
        }
        Column {
            x: 690
            y: 190
            width: 366
            spacing: 14
            visible: !note.visible
            UiCard {
                width: parent.width
                height: 172
                UiText {
                    id: title
                    x: 16
                    y: 12
                    width: 334
                    height: 48
                    px: 38
                    weight: Font.Bold
                    lines: 1
                    shrinks: true
                    alignment: Qt.AlignCenter
                }
                UiText {
                    id: hope
                    x: 16
                    y: 60
                    width: 334
                    height: 98
                    kind: UiText.Second
                    alignment: Qt.AlignCenter
                }
            }
            UiButton {
                id: view
                objectName: "viewAsked"
                width: parent.width
                height: 104
                ramp: UiPalette.blue
            }
            UiButton {
                id: back
                objectName: "takeBack"
                width: parent.width
                height: 104
                ramp: UiPalette.cream
            }
        }
    }

    UnionManager {
        id: teams
        visible: false
        y: lane.listTop
        width: parent.width
        height: parent.height - y
        view: list
        cell: Component { ItemUnion {} }
        Flickable {
            id: list
            objectName: "teams"
            anchors {
                fill: parent
                leftMargin: 24
                rightMargin: 24
            }
            bottomMargin: 196 // the menu's bar
            clip: true
            UI_NestedScrollRect {}
        }
    }
    Item {
        id: nobody
        visible: false
        y: lane.listTop + 40
        width: 1080
        height: 500
        Picture {
            x: 330
            y: 90
            width: 420
            height: 420
            source: "Figures[Lily_0]"
        }
        SpeechBubble {
            x: 60
            width: 480
            height: 160
            isLeft: true
        }
        UiText {
            id: trace
            x: 80
            y: 12
            width: 440
            height: 136
            px: 42
            weight: Font.DemiBold
            alignment: Qt.AlignCenter
        }
        UiButton {
            id: again
            objectName: "askAgain"
            x: 310
            y: 540
            width: 460
            height: 140
            radius: 52
            px: 56
            ramp: UiPalette.honey
        }
    }
}
