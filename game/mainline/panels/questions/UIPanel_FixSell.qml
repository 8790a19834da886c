import QtQuick
import Vantorel
import "."

UIPanel_FixSell {
    mainGroup: frame
    maskGroup: mask
    t_title: frame.ribbon
    tF_ItemBg: item
    t_ItemName: name
    t_Describe: text
    btn_FixSell: sell
    btn_Cancel: keep
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.blue

        Row {
            width: parent.width
            spacing: 40
            UiCell {
                id: item
                anchors.verticalCenter: parent.verticalCenter
                width: 200
                height: 200
            }
            Column {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - 240
                spacing: 8
                UiText { id: name; width: parent.width; px: 46; weight: Font.Bold }
                UiText { id: text; width: parent.width; px: 38; color: UiPalette.ink2 }
            }
        }
        buttons: [
            UiPopupButton {
                id: keep
                objectName: "keep"
                width: 392
                ramp: UiPalette.cream
            },
            UiPopupButton {
                id: sell
                objectName: "sell"
                width: 392
                px: 58
                icon: "1fa99"
                ramp: UiPalette.teal
                costs: true
            }
        ]
    }
}
