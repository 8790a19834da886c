import QtQuick
import Vantorel
import "."

UIPanel_ChangeName {
    mainGroup: frame
    maskGroup: mask
    text_Title: frame.ribbon
    intputPlayerName: field
    text_des: text
    btn_Fix: okay
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.blue

        UiText {
            id: text
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        UiField {
            id: field
            objectName: "name"
            width: parent.width
            icon: "270f-fe0f"
        }
        buttons: UiPopupButton { id: okay; objectName: "okay" }
    }
}
