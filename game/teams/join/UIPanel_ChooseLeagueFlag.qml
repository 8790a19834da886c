import QtQuick
import Vantorel
import "."

UIPanel_ChooseLeagueFlag {
    id: panel
    mainGroup: popup
    maskGroup: mask
    txtTitle: popup.ribbon
    flagTrans: flags
    imgCheck: tick
    uiType: UIPanelBase.Popup
    isDetour: true
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: popup
        ramp: UiPalette.teal

        Item {
            width: parent.width
            height: 800

            Repeater { // the washing lines
                model: 3
                Rectangle {
                    x: -30
                    y: 18 + index * 270
                    width: 896
                    height: 8
                    radius: 4
                    color: UiPalette.line
                }
            }
            Item {
                id: flags
                anchors.fill: parent
                Repeater {
                    model: panel.flags
                    UiClickable {
                        required property string modelData
                        required property int index
                        objectName: modelData
                        x: 8 + index % 4 * 210
                        y: Math.floor(index / 4) * 270
                        width: 190
                        height: 240
                        TeamFlag {
                            anchors.fill: parent
                            flag: parent.modelData
                        }
                    }
                }
                UiDot {
                    id: tick
                    height: 72
                    ramp: UiPalette.green
                    icon: "tick"
                }
            }
        }
    }
}
