import QtQuick
import Vantorel
import "."

UIPanel_ChangeName {
    mainGroup: slip
    maskGroup: mask
    text_Title: slip.title
    intputPlayerName: field
    text_des: text
    btn_Fix: okay
    anchors.fill: parent

    UiMask { id: mask }
    SlipFrame {
        id: slip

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
        UiPopupButton {
            id: okay
            objectName: "okay"
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
