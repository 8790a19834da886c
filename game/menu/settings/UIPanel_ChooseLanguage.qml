import QtQuick
import Vantorel
import "."

UIPanel_ChooseLanguage {
    id: panel
    mainGroup: slip
    maskGroup: mask
    text_Title: slip.title
    text_des: text
    languages: list
    anchors.fill: parent

    UiMask { id: mask }
    SlipFrame {
        id: slip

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
                    width: 370
                    height: 112
                }
            }
        }
        UiText {
            id: text
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
    }
}
