import QtQuick
import Vantorel
import "."

UIPanel_LeagueInfo {
    mainGroup: frame
    maskGroup: mask
    imgTeamLogo: flag
    txtTeamNameContent: frame.ribbon
    txtDescription: about
    inputDescription: field
    txtTeamType: type.label
    txtTeamTypeContent: type.value
    btnTypeArrowLeft: type.less
    btnTypeArrowRight: type.more
    txtTeamRequired: level.label
    txtRequiredLevel: level.value
    btnRequiredLeft: level.less
    btnRequiredRight: level.more
    btnSave: save
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    component Arrow: UiButton {
        y: 10
        width: 92
        height: 92
        radius: 46
        ramp: UiPalette.honey
        quick: true
    }
    component Picker: Item {
        property alias label: label
        property alias value: value
        property alias less: less
        property alias more: more
        width: parent.width
        height: 112

        UiText {
            id: label
            width: 330
            height: parent.height
            px: 42
            weight: Font.Bold
            alignment: Qt.AlignLeft | Qt.AlignVCenter
            lines: 2
        }
        UiTray {
            x: 350
            width: 486
            height: parent.height
            radius: 56
        }
        Arrow {
            id: less
            objectName: "less"
            x: 360
            icon: "back"
        }
        UiText {
            id: value
            x: 460
            width: 266
            height: parent.height
            px: 44
            weight: Font.Bold
            alignment: Qt.AlignCenter
            lines: 1
            shrinks: true
        }
        Arrow {
            id: more
            objectName: "more"
            x: 734
            icon: "next"
        }
    }

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.teal

        Row {
            spacing: 36
            TeamFlag { id: flag; width: 160; height: 200 }
            Column {
                spacing: 16
                UiText { id: about; width: 640; px: 42; weight: Font.Bold; lines: 1; shrinks: true }
                UiField { id: field; objectName: "about"; width: 640; limit: 80 }
            }
        }
        Picker { id: type; objectName: "type" }
        Picker { id: level; objectName: "level" }
        buttons: UiPopupButton { id: save; objectName: "save"; width: 480 }
    }
}
