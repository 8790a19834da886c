import QtQuick
import Vantorel
import "."

UI_Panel_Daily {
    id: daily
    mainGroup: frame
    maskGroup: mask
    place: place
    otherPlace: otherPlace
    host: host
    speech: speech
    text_title: frame.ribbon
    text_des: heading
    text_countDown: plate.clock
    rewardGrid: gifts
    text_awardDes: consolation
    control: control
    btn_enter: enter
    btn_award: award
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask {
        id: mask
        rays: daily.isEnd ? .75 : 0
        glow: daily.isEnd ? .9 : 0
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: daily.isEnd ? "1f381" : ""
        ramp: daily.ramp

        Item {
            width: parent.width
            height: daily.isEnd ? 360 : 470

            DailyPlace {
                id: place
                anchors.fill: parent
            }
            Item {
                id: otherPlace
                anchors.fill: parent
            }
            Picture {
                id: host
                x: 8
                y: parent.height - height
                width: 350
                height: 350
            }
            SpeechBubble {
                x: 352
                y: daily.isEnd ? 112 : 94
                width: 466
                height: 176
                UiText {
                    id: speech
                    anchors {
                        fill: parent
                        leftMargin: 26
                        rightMargin: 22
                        topMargin: 8
                        bottomMargin: 12
                    }
                    px: 38
                    weight: Font.DemiBold
                    alignment: Qt.AlignLeft | Qt.AlignVCenter
                }
            }
            Picture {
                x: 600
                y: 264
                width: 196
                height: 196
                source: place.picture
                visible: !daily.isEnd
            }
            ClockPlate {
                id: plate
                x: parent.width - width - 18
                y: 18
                visible: !daily.isEnd
            }
        }
        UiText {
            id: consolation
            visible: daily.isEnd
            width: parent.width
            px: 60
            weight: Font.Bold
            alignment: Text.AlignHCenter
        }
        Item {
            visible: daily.isEnd
            width: parent.width
            height: 300
            UINovicePackageItem {
                id: control
                anchors.centerIn: parent
                width: 540
                height: 214
                scale: 1.4
            }
        }
        UiText {
            id: heading
            width: parent.width
            px: daily.isEnd ? 34 : 44
            weight: Font.Bold
            alignment: Text.AlignHCenter
        }
        Item {
            id: gifts
            width: parent.width
            height: daily.isEnd ? 96 : 152
            opacity: daily.isEnd ? .55 : 1
        }
        buttons: [
            UiButton {
                id: enter
                objectName: "enter"
                visible: !daily.isEnd
                width: 460
                height: 150
                radius: 56
                px: 66
                pulse: true
            },
            UiButton {
                id: award
                objectName: "award"
                visible: daily.isEnd
                width: 460
                height: 150
                radius: 56
                px: 66
                pulse: true
            }
        ]
    }
}
