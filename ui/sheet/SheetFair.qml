import QtQuick
import Vantorel
import "."

SheetFair {
    implicitWidth: 982
    implicitHeight: 1278
    offers: offers
    dots: dots
    line: line
    step: step

    component Offer: UiCard {
        property alias icon: picture.source
        property alias title: title.text
        property alias text: text.text
        bright: true
        Picture {
            id: picture
            x: 60
            anchors.verticalCenter: parent.verticalCenter
            width: 220
            height: 220
            ObjBreathAnim { m_type: ObjBreathAnim.UpDown }
        }
        UiText {
            id: title
            x: 330
            y: 66
            width: 530
            px: 56
            weight: Font.Bold
            lines: 1
            shrinks: true
        }
        UiText {
            id: text
            x: 330
            y: 142
            width: 530
            kind: UiText.Second
        }
    }
    component Prize: UiCard {
        property alias icon: picture.source
        y: 10
        width: 300
        height: 156
        Picture {
            id: picture
            anchors.centerIn: parent
            width: 112
            height: 112
        }
    }

    Flickable {
        id: stall
        objectName: "stall"
        x: 36
        y: 12
        width: parent.width - 72
        height: 316
        clip: true
        AutoScrollWindow {
            id: offers
            cellSize: Qt.size(stall.width, 300)
            spacing: 20
            autoLoop: byItself.isChecked
            loopSpace: 3
        }
        Offer { icon: "1f383"; title: "Pumpkin crate"; text: "Three large ones, and one that giggles" }
        Offer { icon: "1f36f"; title: "Honey jar"; text: "From the hives behind the mill" }
        Offer { icon: "1f9f6"; title: "Ball of wool"; text: "Enough for one scarf, or one cat" }
    }
    ToggleView {
        id: dots
        objectName: "dots"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 344
    }
    Flickable {
        objectName: "track"
        x: 36
        y: 404
        width: parent.width - 72
        height: parent.height - y - 166
        clip: true
        contentHeight: 176 * 8
        UI_MiddleProgress {
            id: line
            objectName: "line"
            anchors.horizontalCenter: parent.horizontalCenter
            f_cellTop: -88
            f_cellBottom: 88
            f_cellH: 176
            time: .8
        }
        Column {
            Repeater {
                model: ["26a1", "1fa99", "1f381", "1f48e", "1f33b", "1f9f0", "1fa99", "1f3c6"]
                Item {
                    width: 910
                    height: 176
                    Prize { x: 40; icon: modelData }
                    Prize { x: 570; ramp: UiPalette.honey; icon: "1f48e" }
                }
            }
        }
    }
    UiButton {
        id: step
        objectName: "step"
        x: 36
        y: parent.height - 146
        width: 420
        height: 120
        ramp: UiPalette.honey
        text: "Next step"
        BtnOutlineFX {}
    }
    UI_CheckBox {
        id: byItself
        objectName: "byItself"
        x: 510
        y: parent.height - 130
    }
    UiText {
        x: 616
        width: 330
        anchors.verticalCenter: byItself.verticalCenter
        lines: 1
        shrinks: true
        text: "Offers go round"
    }
}
