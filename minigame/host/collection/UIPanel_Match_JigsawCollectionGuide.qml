import QtQuick
import Vantorel
import "."

UIPanel_Match_JigsawCollectionGuide {
    mainGroup: frame
    maskGroup: mask
    t_title: frame.ribbon
    t_content1: first.words
    t_content2: second.words
    t_content3: third.words
    btn_goto: go
    t_tips: rest
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    component Step: Item {
        property alias words: words
        property alias picture: picture.source
        property alias number: number.text
        width: parent.width
        height: 230

        UiCard { anchors.fill: parent }
        Picture { id: picture; x: 40; y: 34; width: 160; height: 160 }
        UiStep { id: number; x: -20; y: -14; width: 84; height: 84; reached: true }
        UiText {
            id: words
            x: 230
            y: 24
            width: parent.width - 266
            height: 182
            px: 40
            weight: Font.DemiBold
            alignment: Qt.AlignLeft | Qt.AlignVCenter
        }
    }

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.teal

        Step { id: first; number: "1"; picture: "1f9e9" }
        Step { id: second; number: "2"; picture: "1f5bc-fe0f" }
        Step { id: third; number: "3"; picture: "1f381" }
        Item {
            width: parent.width
            height: 168
            UiButton {
                id: go
                objectName: "go"
                anchors.horizontalCenter: parent.horizontalCenter
                width: 560
                height: 152
                radius: 64
                px: 66
                ramp: UiPalette.honey
            }
            UiText {
                id: rest
                anchors.fill: parent
                weight: Font.DemiBold
                alignment: Qt.AlignCenter
            }
        }
    }
}
