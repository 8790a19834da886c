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
    doubleCompleteBtn: twice
    confetti: confetti
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    component Guests: Row {
        id: guests
        property alias model: figures.model
        property real size
        readonly property real side: Math.min(size, done.width / (.8 * figures.count + .2))
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: -side / 5
        Repeater {
            id: figures
            Picture {
                width: guests.side
                height: guests.side
                source: modelData
                LightingAnimation {}
            }
        }
    }
    component Call: UiButton {
        width: 600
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
            clip: contentHeight > 0 // without rows nothing is cut off, so that the confetti can fly anywhere

            TaskRows {
                id: rows
                width: parent.width
            }
            Item {
                id: done
                readonly property int front: Math.floor(root.guests.length / 2) + 1
                width: parent.width
                height: 980
                Picture {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: -180
                    width: 960
                    height: 960
                    source: "rays"
                    tint: UiPalette.honey.light
                }
                Picture {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 70
                    width: 420
                    height: 420
                    source: "1f389"
                }
                UiText {
                    id: doneText
                    y: 490
                    width: parent.width
                    height: 120
                    px: 82
                    weight: Font.Bold
                    alignment: Qt.AlignCenter
                    shrinks: true
                }
                Guests { // the second row: guests between those in front
                    y: 844 - side
                    model: root.guests.slice(done.front)
                    size: 190
                }
                Guests {
                    y: 964 - side
                    model: root.guests.slice(0, done.front)
                    size: 260
                }
                Rectangle { // a bar in front of the guests
                    y: 920
                    width: parent.width
                    height: 44
                    radius: 18
                    color: UiPalette.bark
                    Rectangle {
                        x: 4
                        y: 4
                        width: parent.width - 8
                        height: 32
                        radius: 14
                        color: UiPalette.woodLight
                    }
                }
                Confetti {
                    id: confetti
                    x: parent.width / 2
                    y: 300
                }
            }
        }
        buttons: [
            Call {
                id: notYet
                disabled: true
            },
            Call {
                id: end
                objectName: "end"
                enabled: !twice.waiting // while an advert is asked for, the level must not end
                pulse: true
            }
        ]
        below: Call {
            id: twice
            objectName: "twice"
            width: 480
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
    }
}
