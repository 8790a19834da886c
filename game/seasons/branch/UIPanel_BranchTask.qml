import QtQuick
import Vantorel
import "."

UIPanel_BranchTask {
    mainGroup: frame
    maskGroup: mask
    t_Title: frame.ribbon
    t_curScoreText: caption
    t_curScore: points
    slider: slider
    place: place
    itemGrid: rows
    canClaimTag: done
    host: host
    t_NoOrders: doneText
    completeBtn: gifts
    redPoint: news
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame

        UiTray {
            width: parent.width
            height: 150
            radius: 40

            FestivalSlider {
                id: slider
                x: 12
                y: 10
                width: 590
            }
            UiText {
                id: caption
                x: 620
                y: 20
                width: 196
                height: 44
                kind: UiText.Second
                lines: 1
                shrinks: true
                alignment: Qt.AlignCenter
            }
            UiTitle {
                id: points
                x: 620
                y: 60
                width: 196
                height: 74
                px: 62
                alignment: Qt.AlignCenter
            }
        }
        Flickable {
            id: list
            width: parent.width
            height: 825 // room for three orders; the list stays as high when there are fewer
            contentHeight: rows.height
            interactive: contentHeight > height
            clip: true

            TaskRows {
                id: rows
                width: parent.width
            }
            Item { // fills the room that the orders leave
                visible: height > 200
                y: rows.height
                width: parent.width
                height: list.height - y

                FairPlace {
                    id: place
                    anchors.fill: parent
                    radius: 34
                }
                Picture {
                    id: host
                    anchors {
                        horizontalCenter: parent.horizontalCenter
                        bottom: parent.bottom
                    }
                    width: Math.min(400, parent.height - 20)
                    height: width
                }
                UiCard {
                    id: done
                    x: 60
                    y: 60
                    width: parent.width - 120
                    height: 150
                    UiText {
                        id: doneText
                        anchors.fill: parent
                        anchors.margins: 16
                        px: 52
                        weight: Font.Bold
                        alignment: Qt.AlignCenter
                    }
                }
            }
        }
        buttons: UiButton {
            id: gifts
            objectName: "gifts"
            width: 680
            height: 140
            radius: 50
            px: 56
            ramp: UiPalette.honey
            icon: "1f381"
            UiDot {
                id: news
                x: parent.width - 44
                y: -18
                height: 64
                text: "!"
            }
        }
    }
}
