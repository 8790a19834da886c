import QtQuick
import Vantorel
import "."

UIPanel_PhoneDialog {
    id: dialog
    popup: popup
    agree: agree
    refuse: refuse
    field: field
    anchors.fill: parent

    UiPopup {
        id: popup
        objectName: "popup"
        ramp: UiPalette.blue
        title: dialog.title

        Row {
            spacing: 24
            Picture {
                id: picture
                visible: dialog.picture !== ""
                width: 190
                height: 190
                source: dialog.picture
            }
            Column {
                width: picture.visible ? 620 : 836
                anchors.verticalCenter: parent.verticalCenter
                spacing: 8
                UiText {
                    visible: text !== ""
                    width: parent.width
                    px: 46
                    weight: Font.Bold
                    text: dialog.heading
                }
                UiText {
                    visible: text !== ""
                    width: parent.width
                    color: UiPalette.ink2
                    text: dialog.text
                }
            }
        }
        UiField {
            id: field
            objectName: "field"
            visible: dialog.asksName
            width: parent.width
            icon: "1f3f7-fe0f"
            hint: "Name"
        }
        buttons: [
            UiPopupButton {
                id: refuse
                objectName: "no"
                visible: text !== ""
                width: 350
                ramp: UiPalette.cream
                text: dialog.no
            },
            UiPopupButton {
                id: agree
                objectName: "yes"
                visible: text !== ""
                text: dialog.yes
            }
        ]
    }
}
