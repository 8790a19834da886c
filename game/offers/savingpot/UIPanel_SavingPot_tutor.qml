import QtQuick
import Vantorel
import "."

UIPanel_SavingPot_tutor {
    id: panel
    mainGroup: frame
    maskGroup: mask
    t_title: frame.ribbon
    t_content1: first.words
    t_content2: second.words
    t_content3: third.words
    btn_continue: seen
    uiType: UIPanelBase.Popup
    isDetour: true
    anchors.fill: parent

    component Step: Item {
        property alias words: words
        property alias turn: label.turn
        property alias picture: picture.source
        property alias number: number.text
        width: parent.width
        height: 270

        JamLabel { id: label; anchors.fill: parent }
        Picture { id: picture; x: 36; y: 50; width: 170; height: 170 }
        UiStep { id: number; x: -24; y: -14; width: 84; height: 84; reached: true }
        UiText {
            id: words
            x: 236
            y: 34
            width: parent.width - 280
            height: 200
            px: 40
            weight: Font.DemiBold
            alignment: Qt.AlignLeft | Qt.AlignVCenter
        }
    }

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        buttons: UiButton { id: seen; objectName: "seen"; width: 440; height: 140; px: 60 }

        Step { id: first; number: "1"; picture: panel.content; turn: -1 }
        Step { id: second; number: "2"; picture: "1f380"; turn: 1 }
        Step { id: third; number: "3"; picture: "1f944"; turn: -1 }
    }
}
