import QtQuick
import Vantorel
import "."

UIPanel_ChooseLanguage {
    id: panel
    mainGroup: frame
    maskGroup: mask
    text_Title: frame.ribbon
    text_des: text
    languages: list
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.blue

        Grid {
            id: list
            anchors.horizontalCenter: parent.horizontalCenter
            columns: panel.languageList.length > 1 ? 2 : 1
            spacing: 22
            Repeater {
                model: panel.languageList
                UiButton {
                    required property string modelData
                    objectName: modelData
                    text: modelData
                    width: 406
                    height: 112
                }
            }
        }
        UiText {
            id: text
            width: parent.width
            px: 38
            alignment: Text.AlignHCenter
        }
    }
}
