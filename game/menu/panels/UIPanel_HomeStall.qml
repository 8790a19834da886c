import QtQuick
import Vantorel
import "."

UIPanel_HomeStall {
    id: panel
    mainGroup: stall
    maskGroup: mask
    title: title
    shelves: shelves
    uiType: UIPanelBase.BASE // stays open below an offer: the player comes back to the stall
    anchors.fill: parent

    UiMask { id: mask }
    Item {
        id: stall
        anchors.centerIn: parent
        width: 1000
        height: 200 + 340 * panel.rows

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        TouchItem { anchors.fill: parent }
        FairWood {
            y: 40
            width: parent.width
            height: parent.height - 40
        }
        Repeater {
            model: panel.rows
            FairWood { // the board on which a row of offers stands
                piece: FairWood.Counter
                x: 20
                y: 380 + 340 * index
                width: 960
                height: 132
            }
        }
        Item {
            id: shelves
            objectName: "shelves"
            x: 30
            y: 196
            width: 940
        }
        UiAwning {
            x: -24
            width: 1048
            height: 140
            stripes: 13
        }
        FairWood {
            piece: FairWood.Sign
            x: 240
            y: -34
            width: 520
            height: 110
            UiTitle {
                id: title
                x: 16
                y: 6
                width: 488
                height: 90
                px: 62
                outline: 5
                edge: UiPalette.coral.edge
                alignment: Qt.AlignCenter
            }
        }
        UiButton {
            objectName: "close"
            x: 906
            y: -20
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
