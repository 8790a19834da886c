import QtQuick
import Vantorel
import "."

UIPanel_Task {
    id: root
    mainGroup: frame
    maskGroup: mask
    text_Title: frame.ribbon
    star: star
    slider: bar
    rewardGrid: prizes
    list: list
    itemGrid: rows
    completeTaskTag: done
    text_CompleteAllTask: doneText
    notCompleteBtn: notYet
    completeBtn: end
    doubleRewardRoot: choice
    doubleCompleteBtn: twice
    singleCompleteBtn: once
    confetti: confetti
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    component Call: UiButton {
        width: 404
        height: 140
        radius: 50
        px: 44
    }

    UiMask { id: mask }
    UiPopupFrame {
        id: frame

        UiTray {
            width: parent.width
            height: 150
            radius: 40

            UiBar {
                id: bar
                x: 70
                y: 48
                width: Math.min(360, prizes.x - x)
                height: 54
                ramp: UiPalette.honey
            }
            Picture {
                id: star
                x: 16
                y: 27
                width: 96
                height: 96
                source: "2b50"
            }
            Row {
                id: prizes
                anchors {
                    right: parent.right
                    rightMargin: 20
                    verticalCenter: parent.verticalCenter
                }
                spacing: -20
            }
        }
        Flickable {
            id: list
            width: parent.width
            height: done.height
            contentHeight: rows.height
            interactive: contentHeight > height
            clip: contentHeight > 0 // the confetti may fly anywhere

            Column {
                id: rows
                width: parent.width
                enabled: !moveUp.running
                move: Transition {
                    id: moveUp
                    NumberAnimation {
                        property: "y"
                        duration: 280
                        easing.type: Easing.OutCubic
                    }
                }
            }
            Item {
                id: done
                width: parent.width
                height: 1000
                Picture {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 120
                    width: 420
                    height: 420
                    source: "1f389"
                }
                UiText {
                    id: doneText
                    y: 580
                    width: parent.width
                    px: 70
                    weight: Font.Bold
                    alignment: Text.AlignHCenter
                }
                Row {
                    anchors {
                        horizontalCenter: parent.horizontalCenter
                        top: doneText.bottom
                        topMargin: 70
                    }
                    spacing: -10
                    Repeater {
                        model: root.guests
                        Picture {
                            width: Math.min(170, done.width / root.guests.length)
                            height: width
                            source: modelData
                            LightingAnimation {}
                        }
                    }
                }
                Burst {
                    id: confetti
                    x: parent.width / 2
                    y: 340
                    source: "2b50"
                    size: 60
                    speed: 1000
                    life: 1.5
                }
            }
        }
        buttons: [
            Call {
                id: notYet
                width: 600
                disabled: true
            },
            Call {
                id: end
                objectName: "end"
                width: 600
                pulse: true
            },
            Row {
                id: choice
                spacing: 28
                Call {
                    id: twice
                    objectName: "twice"
                    ramp: UiPalette.blue
                    icon: "1f3ac"
                    ADIgnoreComponent {}
                    UiTag {
                        x: -12
                        y: -24
                        ramp: UiPalette.berry
                        text: "x2"
                    }
                }
                Call {
                    id: once
                    objectName: "once"
                    width: twice.visible ? 404 : 600
                    enabled: !twice.waiting // the level must not end meanwhile
                    pulse: true
                }
            }
        ]
    }
}
