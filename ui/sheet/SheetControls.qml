import QtQuick
import Vantorel
import "."

SheetControls {
    implicitWidth: 982
    implicitHeight: 1278
    name: name
    save: save
    sounds: sounds
    mail: mail
    steps: steps
    help: help
    go: go
    play: play
    info: info
    leave: leave
    coins: coins
    gems: gems
    back: back
    hold: hold
    send: send
    plea: plea

    component Sign: Picture {
        width: 84
        height: 84
        anchors.verticalCenter: parent.verticalCenter
    }
    component Coloured: UiButton {
        width: 214
        height: 118
    }

    Flickable {
        anchors.fill: parent
        contentHeight: ground.height
        interactive: contentHeight > height

        SheetGround {
            id: ground
            width: parent.width
            height: column.height + 38

            Column {
                id: column
                x: 36
                y: 12
                width: parent.width - 72
                spacing: 24

                Row {
                    spacing: 24
                    UiField {
                        id: name
                        objectName: "name"
                        icon: "1f3f7-fe0f"
                        hint: "Your name"
                    }
                    UiButton {
                        id: save
                        objectName: "save"
                        width: 276
                        height: 116
                        px: 50
                        text: "Save"
                    }
                }
                Row {
                    spacing: 24
                    UiField {
                        objectName: "address"
                        width: 443
                        kind: UiField.Address
                        icon: "2709-fe0f"
                        hint: "Your address"
                    }
                    UiField {
                        objectName: "password"
                        width: 443
                        kind: UiField.Password
                        icon: "1f511"
                        hint: "Password"
                    }
                }
                UiLines {
                    objectName: "letter"
                    width: parent.width
                    height: 170
                    hint: "A few lines to the town"
                }
                Row {
                    spacing: 20
                    Sign { source: "1f50a" }
                    UiToggle {
                        id: sounds
                        objectName: "sounds"
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    Sign { source: "1f4e8" }
                    UiToggle {
                        id: mail
                        objectName: "mail"
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    UiButton {
                        id: help
                        objectName: "help"
                        width: 218
                        height: 116
                        text: "Help"
                        whyNot: "Once a day is enough"
                    }
                }
                Row {
                    spacing: 22
                    UiBar {
                        id: steps
                        objectName: "steps"
                        value: 5 / 8
                        text: "5 / 8"
                    }
                    UiBar {
                        ramp: UiPalette.teal
                        value: 1
                        text: "Done!"
                    }
                }
                Grid {
                    columns: 4
                    columnSpacing: 18
                    rowSpacing: 16
                    Coloured {
                        id: go
                        objectName: "go"
                        text: "Go"
                    }
                    Coloured {
                        id: play
                        objectName: "play"
                        ramp: UiPalette.honey
                        text: "Play"
                    }
                    Coloured {
                        id: info
                        objectName: "info"
                        ramp: UiPalette.blue
                        text: "Info"
                    }
                    Coloured {
                        id: leave
                        objectName: "leave"
                        ramp: UiPalette.coral
                        text: "Leave"
                    }
                    Coloured {
                        id: coins
                        objectName: "coins"
                        ramp: UiPalette.teal
                        icon: "1fa99"
                        text: "35"
                    }
                    Coloured {
                        id: gems
                        objectName: "gems"
                        ramp: UiPalette.berry
                        icon: "1f48e"
                        text: "8"
                    }
                    Coloured {
                        id: back
                        objectName: "back"
                        ramp: UiPalette.cream
                        text: "Back"
                    }
                    Coloured {
                        objectName: "locked"
                        text: "Locked"
                        disabled: true
                        whyNot: "Opens at level 40"
                    }
                }
                Row {
                    spacing: 18
                    Coloured {
                        id: hold
                        objectName: "hold"
                        width: 208
                        text: "Hold"
                    }
                    Coloured {
                        id: send
                        objectName: "send"
                        width: 208
                        ramp: UiPalette.blue
                        text: "Send"
                    }
                    Grid {
                        anchors.verticalCenter: parent.verticalCenter
                        columns: 2
                        spacing: 8
                        horizontalItemAlignment: Grid.AlignHCenter
                        UiDot {
                            height: 54
                            RedPoint { id: plea }
                        }
                        UiDot { height: 54; text: "12" }
                        UiDot { height: 54; ramp: UiPalette.green; text: "New" }
                        UiDot { height: 54; ramp: UiPalette.blue; text: "Lv 5" }
                    }
                    UiPlate {
                        width: 118
                        height: 118
                        ramp: UiPalette.blue
                        icon: "1f48e"
                        text: "15"
                    }
                    UiPlate {
                        width: 118
                        height: 118
                        ramp: UiPalette.berry
                        icon: "26a1"
                        text: "50"
                    }
                }
            }
        }
    }
}
