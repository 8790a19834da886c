import QtQuick
import Vantorel
import "."

UIPanel_EmailLogin {
    mainGroup: frame
    maskGroup: mask
    lbl_Title: frame.ribbon
    lbl_Email: addressTitle
    input_Email: address
    lbl_Password: passwordTitle
    input_Password: password
    btn_login: enter
    anchors.fill: parent

    component Line: Column {
        width: parent.width
        spacing: 12
    }

    UiMask {
        id: mask
        closes: false // what was typed would be gone
        glow: .7
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "1f48c"

        Line {
            UiText { id: addressTitle; px: 42; weight: Font.DemiBold }
            UiField {
                id: address
                objectName: "address"
                width: parent.width
                kind: UiField.Address
                icon: "2709-fe0f"
                limit: 254
            }
        }
        Line {
            UiText { id: passwordTitle; px: 42; weight: Font.DemiBold }
            UiField {
                id: password
                objectName: "password"
                width: parent.width
                kind: UiField.Password
                icon: "1f511"
                limit: 128
            }
        }
        buttons: UiButton {
            id: enter
            objectName: "enter"
            width: 460
            height: 140
            radius: 50
            px: 56
        }
    }
}
