import QtQuick
import Vantorel
import "."

UIPanel_NewAvatarTips {
    mainGroup: frame
    maskGroup: mask
    t_title: frame.ribbon
    t_desc: text
    trans_icon: icon
    btn_changeAvatar: wear
    btn_cancel: later
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask {
        id: mask
        rays: .75
        glow: .9
        lightY: height / 2 - 130
    }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.berry

        UiTray {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 340
            height: 340
            radius: 170
            ramp: UiPalette.berry
            IconRoot {
                id: icon
                anchors.centerIn: parent
                width: 250
                height: 250
            }
        }
        UiText {
            id: text
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        buttons: [
            UiPopupButton {
                id: later
                width: 350
                ramp: UiPalette.cream
            },
            UiPopupButton { id: wear }
        ]
    }
}
