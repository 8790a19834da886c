import QtQuick
import Vantorel
import "."

UIPanel_DailyTask {
    id: panel
    mainGroup: room
    maskGroup: wall
    autoChangeMaskAlphaWhenCovered: false // the panel stays in sight behind the tip that tells what a prize is
    t_Title: title
    t_LeftTime: day.clock
    t_RewardDesc: task
    slider_DailyProgress: boxes
    t_DailyProgress: count
    stageRewardParent: chest
    stageReward: inside
    btn_ClaimStageReward: open
    go_Completed: done
    sheet: sheet
    itemGrid: lines
    go_hideTask: more
    t_LockTaskCount: moreText
    t_Praise: praise
    trans_WeekContent: week
    t_Week: weekTitle
    clock_Week: weekTime.clock
    t_WeekProgress: points
    slider_WeekProgress: ruler
    bottonScoreTarge: pencil
    bottomWeekItems: prizes
    uiType: UIPanelBase.BASE // the popup with what was left yesterday doesn't close the panel
    anchors.fill: parent

    TouchItem {
        id: wall
        anchors.fill: parent
        ClassroomWall {
            anchors.fill: parent
            floor: week.visible ? week.height + ScreenInsets.foot : 0
        }
    }
    Item {
        id: room
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        BelowCounters {
            id: page
            height: free

            Blackboard {
                x: 24
                y: 66
            }
            Picture { // the chest can be opened
                visible: panel.isChestReady
                x: 398
                y: 124
                width: 640
                height: 640
                source: "glow"
                tint: UiPalette.sunTop
            }
            ClockPlate {
                id: day
                x: 206
                y: 156
                width: 270
                color: UiPalette.slateShade
            }
            UiText {
                id: task
                x: 92
                y: 252
                width: 500
                height: 126
                px: 50
                weight: Font.Bold
                color: UiPalette.chalk
            }
            GoalBoxes {
                id: boxes
                x: 92
                y: 398
            }
            UiText {
                id: count
                x: 92
                y: 474
                width: 320
                height: 70
                px: 54
                weight: Font.Bold
                color: UiPalette.sunLow
                shrinks: true
            }
            TeacherAtDesk {
                x: 580
                y: 138
            }
            UiShadow {
                x: 596
                y: 530
                width: 270
                height: 50
                strength: .6
            }
            UiClickable {
                id: chest
                objectName: "chest"
                x: 592
                y: 318
                width: 252
                height: 252

                PrizeHop { on: panel.isChestReady }
                UiChest {
                    anchors.fill: parent
                    ramp: UiPalette.berry
                    icon: "2b50"
                    open: panel.isChestClaimed
                    empty: true
                }
            }
            UiCard {
                x: 420
                y: 472
                width: 160
                height: 144
                radius: 40
                visible: !panel.isChestClaimed

                SimpleItem {
                    id: inside
                    x: 16
                    y: 4
                    width: 128
                    height: 128
                }
            }
            UiButton {
                id: open
                objectName: "openChest"
                visible: panel.isChestReady
                x: 600
                y: 560
                width: 300
                height: 106
                pulse: true
                ramp: UiPalette.honey
            }
            UiText {
                id: done
                visible: panel.isChestClaimed
                x: 600
                y: 560
                width: 424
                height: 76
                px: 42
                weight: Font.Bold
                color: UiPalette.ink
                alignment: Qt.AlignCenter
                shrinks: true
            }

            ExerciseSheet { // the next page
                x: 40
                y: sheet.y
                height: sheet.height
            }
            TapShield {
                id: sheet
                x: 40
                y: 672
                width: 1000
                height: page.height - y - (week.visible ? week.height : 40) - 24
                transform: Scale { xScale: 1 - panel.turned }

                ExerciseSheet {
                    anchors.fill: parent
                    visible: panel.turned > 0
                }
                Item { // the room below the goals
                    id: rest
                    y: 10 + lines.height
                    width: 1000
                    height: parent.height - y - 14
                    visible: height > 0

                    Repeater {
                        model: Math.max(0, Math.floor(rest.height / 122))
                        SheetLine {
                            y: 122 * index
                            height: 122
                        }
                    }
                    Item {
                        visible: rest.height > 240
                        x: 560
                        y: rest.height - 232

                        Picture {
                            y: 10
                            width: 190
                            height: 190
                            rotation: -12
                            source: "1f4d0"
                        }
                        Picture {
                            x: 216
                            width: 200
                            height: 200
                            rotation: 24
                            source: "270f-fe0f"
                        }
                    }
                }
                Flickable {
                    objectName: "scroll"
                    anchors {
                        fill: parent
                        topMargin: 10
                        bottomMargin: 14
                    }
                    clip: true
                    contentHeight: lines.height

                    Item {
                        id: lines
                        width: 1000

                        SheetLine {
                            id: more
                            height: 122
                            z: 1

                            Picture {
                                x: 104
                                y: 14
                                width: 90
                                height: 90
                                source: "1f512"
                            }
                            UiText {
                                id: moreText
                                x: 222
                                width: 740
                                height: 118
                                px: 38
                                weight: Font.DemiBold
                                color: UiPalette.ink2
                                alignment: Qt.AlignLeft | Qt.AlignVCenter
                                shrinks: true
                            }
                        }
                        UiText {
                            id: praise
                            x: 560
                            width: 400
                            height: 90
                            px: 50
                            weight: Font.Bold
                            color: UiPalette.coral.base
                            alignment: Qt.AlignCenter
                            rotation: -6
                        }
                    }
                }
            }
            Item {
                id: week
                y: page.height - height
                height: 360

                WeekRuler {
                    id: ruler
                    x: 30
                    y: 190
                }
                Item {
                    id: pencil
                    y: 190
                    Picture {
                        x: 30 - 4
                        y: -80
                        width: 104
                        height: 104
                        source: "270f-fe0f"
                    }
                }
                Item {
                    id: prizes
                    x: 30
                    y: 62
                }
                Item {
                    x: 24
                    y: -26

                    UiShadow {
                        width: 440
                        height: 74
                        radius: 36
                    }
                    Rectangle {
                        width: 440
                        height: 74
                        radius: 37
                        color: UiPalette.bark
                    }
                    UiText {
                        id: weekTitle
                        x: 28
                        width: 180
                        height: 72
                        px: 38
                        weight: Font.Bold
                        color: UiPalette.lamp
                        alignment: Qt.AlignLeft | Qt.AlignVCenter
                        shrinks: true
                    }
                    ClockPlate {
                        id: weekTime
                        x: 210
                        y: 4
                        width: 224
                        color: UiPalette.bark
                    }
                }
                Item {
                    x: 484
                    y: -26

                    Rectangle {
                        width: 180
                        height: 74
                        radius: 37
                        color: UiPalette.bark
                        Picture {
                            x: 20
                            y: 10
                            width: 54
                            height: 54
                            source: "1f3af"
                        }
                        UiText {
                            id: points
                            x: 84
                            width: 86
                            height: 72
                            px: 40
                            weight: Font.Bold
                            color: UiPalette.lamp
                            alignment: Qt.AlignLeft | Qt.AlignVCenter
                            shrinks: true
                        }
                    }
                }
            }
            UiRibbon {
                id: title
                x: 150
                width: 740
                height: 136
                px: 72
            }
            UiButton {
                objectName: "close"
                x: 940
                y: 12
                width: 112
                height: 112
                radius: 56
                ramp: UiPalette.coral
                icon: "cross"
            }
        }
    }
}
