import QtQuick
import Vantorel
import "."

UIPanel_Tutorial_Merge {
    id: panel
    mainGroup: frame
    maskGroup: mask
    t_Title: frame.ribbon
    btn_Close: okay
    tutorRoot: [merging, storing]
    uiType: UIPanelBase.Tip // Tip: the page may open over the storage panel
    anchors.fill: parent

    component Lesson: UiCard {
        default property alias pictures: pictures.data
        property int line
        width: 836
        height: 306
        row: true
        Row {
            id: pictures
            anchors.horizontalCenter: parent.horizontalCenter
            y: 30
            height: 150
            spacing: 24
        }
        UiText {
            x: 30
            y: 194
            width: parent.width - 60
            height: 90
            px: 38
            weight: Font.DemiBold
            alignment: Text.AlignHCenter | Text.AlignVCenter
            text: panel.lines[parent.line] ?? ""
        }
    }
    component Next: UiSign {
        anchors.verticalCenter: parent.verticalCenter
        sign: "next"
        color: UiPalette.ink2
    }

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.blue
        closable: false

        Column {
            id: merging
            width: parent.width
            spacing: 20
            Lesson {
                UiCell { icon: "Items[Desserts_1]" }
                UiCell { icon: "Items[Desserts_1]" }
                Next {}
                UiCell { icon: "Items[Desserts_2]"; selected: true }
            }
            Lesson {
                line: 1
                UiCell { icon: "Items[Blender_4]"; producer: true }
                Next {}
                UiCell { icon: "Items[Candy_1]" }
                UiCell { icon: "Items[Desserts_1]" }
            }
            Lesson {
                line: 2
                UiCell { icon: "Items[Desserts_3]"; wanted: true }
                Next {}
                UiPlate { width: 150; height: 150; icon: "1fa99" }
                UiPlate { width: 150; height: 150; icon: "2b50" }
            }
        }
        Column {
            id: storing
            width: parent.width
            spacing: 20
            Lesson {
                UiCell { icon: "Items[Blender_4]"; producer: true }
                Next {}
                UiPlate { width: 150; height: 150; icon: "1f4e6"; ramp: UiPalette.cream }
            }
            Lesson {
                line: 1
                UiPlate { width: 150; height: 150; icon: "1f446"; ramp: UiPalette.cream }
                Next {}
                UiCell { icon: "Items[Blender_4]"; producer: true }
            }
            Lesson {
                line: 2
                UiPlate { width: 150; height: 150; icon: "1fa99" }
                Next {}
                UiCell {}
                UiCell {}
            }
        }
        buttons: UiButton {
            id: okay
            objectName: "okay"
            width: 460
            height: 140
            radius: 50
            px: 60
        }
    }
}
