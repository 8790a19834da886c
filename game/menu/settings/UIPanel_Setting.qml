import QtQuick
import Vantorel
import "."

Page_Setting {
    id: panel
    mainGroup: page
    maskGroup: mask
    lbl_Title: title
    places: places

    pass: pass
    lbl_Citizen: citizen
    lbl_ModifyName: nameLabel
    lbl_PlayerName: name
    button_ChangeName: changeName
    text_GamePlayerID: idLabel
    lbl_playerID: id
    button_Copy: copy
    playerHeadIcon: photo
    go_Frame: frame
    stamp: stamp
    iconScrollView: portraits

    radio: radio
    needle: needle
    lbl_Sound: sound.label
    lbl_Music: music.label
    lbl_Haptic: buzz.label
    button_Sound: sound.toggle
    button_Music: music.toggle
    button_Haptic: buzz.toggle

    bottomGroup: note
    cloud: cloud
    bobbing: bobbing
    lbl_CloudTitle: cloudTitle
    lbl_LoginDesc: cloudText
    btn_Login: account

    button_Mail: mail
    mailRedPoint: news
    button_Language: language
    button_RewardCode: code
    button_Help: help
    btn_Rank: best
    btn_Achievement: medals
    btn_RateUs: rate
    btn_MoreGame: games
    button_TermsService: terms
    button_PrivacyPolicy: privacy
    btn_deleteAcount: leave
    lbl_Made: made
    lbl_versionInfo: version
    anchors.fill: parent

    component Small: UiText {
        width: parent.width
        px: 30
        color: UiPalette.milk
        alignment: Qt.AlignHCenter
    }

    component Dial: Item {
        property alias icon: picture.source
        property alias label: label
        property alias toggle: toggle
        width: 288
        height: 206
        Picture { id: picture; x: 22; y: 18; width: 86; height: 86 }
        UiText {
            id: label
            x: 116
            y: 38
            width: 160
            height: 50
            px: 36
            weight: Font.Bold
            shrinks: true
        }
        UiToggle { id: toggle; x: 62; y: 106 }
    }
    component Link: UiButton {
        width: 296
        height: 92
        radius: 32
        px: 32
        ramp: UiPalette.cream
    }

    UiMask { id: mask }
    Item {
        id: page
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        Item {
            id: desk
            readonly property real room: parent.height - ScreenInsets.notch
            anchors.horizontalCenter: parent.horizontalCenter
            y: ScreenInsets.notch + Math.max(0, (room - height) / 2)
            width: 1080
            height: top.height + 70
            scale: Math.min(1, room / height)
            transformOrigin: Item.Top

            TouchItem { anchors.fill: top }
            UiFrame {
                id: top
                x: 16
                y: 50
                width: 1048
                height: places.y + places.height
                paper: UiPalette.desk
            }
            Rectangle { // the desk pad's seam
                anchors {
                    fill: top
                    margins: 36
                }
                radius: 36
                color: "transparent"
                border { width: 4; color: UiPalette.deskSeam }
            }

            Column { // places that are there at once; their things come one by one
                id: places
                x: 72
                y: 180
                width: 936
                spacing: 30
                bottomPadding: 20

                Item {
                    width: parent.width
                    height: 560
                    Item {
                        id: pass
                        width: parent.width
                        height: parent.height

                        CitizenPass {}
                        UiTitle {
                            id: citizen
                            x: 126
                            y: 26
                            width: 610
                            height: 70
                            px: 44
                            alignment: Qt.AlignLeft | Qt.AlignVCenter
                            edge: UiPalette.blue.edge
                        }
                        TownStamp {
                            id: stamp
                            x: 694
                            y: 168
                            rotation: -14
                            opacity: .38
                        }
                        Item {
                            x: 36
                            y: 146
                            width: 236
                            height: 236
                            rotation: -3
                            PhotoFrame { id: frame }
                            MaskedPicture {
                                id: photo
                                anchors {
                                    fill: parent
                                    margins: 18
                                }
                                radius: 14
                            }
                        }
                        UiText {
                            id: nameLabel
                            x: 308
                            y: 142
                            width: 270
                            height: 40
                            kind: UiText.Second
                            px: 32
                            shrinks: true
                        }
                        UiText {
                            id: name
                            readonly property bool isByPlayer: true
                            objectName: "name"
                            x: 308
                            y: 178
                            width: 270
                            height: 84
                            px: 62
                            weight: Font.Bold
                            alignment: Qt.AlignLeft | Qt.AlignVCenter
                            lines: 2
                            shrinks: true
                        }
                        UiButton {
                            id: changeName
                            objectName: "changeName"
                            x: 588
                            y: 160
                            width: 92
                            height: 92
                            radius: 34
                            ramp: UiPalette.honey
                            icon: "270f-fe0f"
                            iconPx: 58
                        }
                        UiText {
                            id: idLabel
                            x: 308
                            y: 270
                            width: 270
                            height: 40
                            kind: UiText.Second
                            px: 32
                            shrinks: true
                        }
                        UiText {
                            id: id
                            x: 308
                            y: 306
                            width: 270
                            height: 60
                            px: 42
                            weight: Font.DemiBold
                            lines: 1
                        }
                        UiButton {
                            id: copy
                            objectName: "copy"
                            x: 588
                            y: 282
                            width: 92
                            height: 92
                            radius: 34
                            ramp: UiPalette.blue
                            icon: "1f4cb"
                            iconPx: 58
                        }

                        UiTray { x: 22; y: 396; width: 892; height: 146; radius: 32 }
                        RecyclingList {
                            id: portraits
                            x: 30
                            y: 401
                            width: 876
                            height: 136
                            sideways: true
                            view: row
                            cell: Component { Item_Avatar {} }
                            Flickable {
                                id: row
                                anchors.fill: parent
                                clip: true
                            }
                        }
                    }
                }

                Item {
                    width: parent.width
                    height: 320
                    Item {
                        id: radio
                        width: parent.width
                        height: parent.height

                        TownRadio {}
                        Item {
                            id: needle
                            y: 30
                            width: 24
                            height: 50
                            Rectangle {
                                x: 7
                                width: 10
                                height: 47
                                radius: 5
                                color: UiPalette.coral.base
                                border { width: 2; color: UiPalette.coral.edge }
                            }
                            Rectangle {
                                y: 26
                                width: 24
                                height: 24
                                radius: 12
                                color: UiPalette.coral.base
                                border { width: 3; color: UiPalette.coral.edge }
                            }
                        }
                        Row {
                            x: 24
                            y: 92
                            spacing: 12
                            Dial { id: sound; objectName: "sound"; icon: "1f50a" }
                            Dial { id: music; objectName: "music"; icon: "1f3b5" }
                            Dial { id: buzz; objectName: "buzz"; icon: "1f4f3" }
                        }
                    }
                }

                Item {
                    id: note
                    width: parent.width
                    height: 220
                    UiCard {
                        anchors.fill: parent
                        ramp: UiPalette.blue
                        radius: 44
                        bright: true
                        Picture {
                            id: cloud
                            x: -16
                            y: -36
                            width: 240
                            height: 240
                            source: "2601-fe0f"
                            ObjBreathAnim { id: bobbing }
                        }
                        Picture { x: 64; y: 62; width: 96; height: 96; source: "1f510" }
                        UiText {
                            id: cloudTitle
                            x: 236
                            y: 40
                            width: 430
                            height: 62
                            px: 46
                            weight: Font.Bold
                            shrinks: true
                        }
                        UiText {
                            id: cloudText
                            x: 236
                            y: 104
                            width: 430
                            height: 90
                            px: 34
                            color: UiPalette.blue.lip
                            shrinks: true
                        }
                        UiButton {
                            id: account
                            objectName: "account"
                            x: 676
                            y: 46
                            width: 236
                            height: 124
                            radius: 44
                        }
                    }
                }

                Item {
                    width: parent.width
                    height: signs.height
                    Grid {
                        id: signs
                        columns: 4
                        columnSpacing: 10
                        rowSpacing: 18
                        DeskSign {
                            id: mail
                            objectName: "mail"
                            ramp: UiPalette.coral
                            icon: "1f4ee"
                            UiDot {
                                x: 180
                                y: -14
                                height: 58
                                RedPoint { id: news }
                            }
                        }
                        DeskSign { id: language; objectName: "language"; ramp: UiPalette.teal; icon: "1f310" }
                        DeskSign { id: code; objectName: "code"; ramp: UiPalette.berry; icon: "1f39f-fe0f" }
                        DeskSign { id: help; objectName: "help"; ramp: UiPalette.blue; icon: "1f6df" }
                        DeskSign { id: best; objectName: "best"; ramp: UiPalette.honey; icon: "1f3c6" }
                        DeskSign { id: medals; objectName: "medals"; ramp: UiPalette.honey; icon: "1f3c5" }
                        DeskSign { id: rate; objectName: "rate"; ramp: UiPalette.green; icon: "1f44d-1f3fc" }
                        DeskSign { id: games; objectName: "games"; ramp: UiPalette.green; icon: "1f3ae" }
                    }
                }
                Item {
                    width: parent.width
                    height: small.height
                    Column {
                        id: small
                        width: parent.width
                        spacing: 30

                        Row {
                            anchors.horizontalCenter: parent.horizontalCenter
                            spacing: 22
                            Link { id: terms; objectName: "terms" }
                            Link { id: privacy; objectName: "privacy" }
                            Link { id: leave; objectName: "leave" }
                        }
                        Column {
                            width: parent.width
                            Small { id: made }
                            Small { id: version }
                        }
                    }
                }
            }

            UiRibbon {
                id: title
                x: 180
                width: 720
                height: 132
                px: 68
                ramp: UiPalette.blue
            }
            UiButton {
                objectName: "close"
                x: 952
                y: 16
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.coral
                icon: "cross"
            }
        }
    }
}
