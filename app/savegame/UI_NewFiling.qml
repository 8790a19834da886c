import QtQuick
import Vantorel
import "."

UI_NewFiling {
    mainGroup: frame
    maskGroup: mask
    t_Title: frame.ribbon
    t_Describe: question
    scales: scales
    t_PhoneTitle: phone.title
    t_PhoneLevel: phone.level
    t_PhoneDate: phone.date
    t_CloudTitle: cloud.title
    t_CloudLevel: cloud.level
    t_CloudDate: cloud.date
    phoneCard: phone
    cloudCard: cloud
    btn_Cancel: keep
    btn_OK: take
    anchors.fill: parent

    component Game: UiCard {
        property alias title: title
        property alias level: level
        property alias date: date
        width: 404
        height: 186
        radius: 36
        UiText { id: title; y: 18; width: parent.width; px: 34; weight: Font.DemiBold; color: UiPalette.ink2; alignment: Qt.AlignHCenter }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 56
            spacing: 10
            Picture { width: 72; height: 72; source: "1f3e1" }
            UiText { id: level; anchors.verticalCenter: parent.verticalCenter; px: 56; weight: Font.Bold }
        }
        UiText { id: date; y: 126; width: parent.width; px: 32; color: UiPalette.ink2; alignment: Qt.AlignHCenter }
    }

    UiMask { id: mask; closes: false } // the question is asked only once
    UiPopupFrame {
        id: frame
        ramp: UiPalette.honey

        UiText { id: question; width: parent.width; px: 42; weight: Font.DemiBold; alignment: Qt.AlignHCenter }
        SavedGameScales { id: scales }
        Row {
            spacing: 28
            Game { id: phone }
            Game { id: cloud }
        }
        buttons: [
            UiPopupButton { id: keep; objectName: "keep"; width: 404; ramp: UiPalette.cream; costs: true },
            UiPopupButton { id: take; objectName: "take"; width: 404; ramp: UiPalette.cream; costs: true }
        ]
    }
}
