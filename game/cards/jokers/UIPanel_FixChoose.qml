import QtQuick
import Vantorel
import "."

UIPanel_FixChoose {
    mainGroup: frame
    maskGroup: mask
    t_CardYouWant: frame.ribbon
    item_ChooseCard: card
    btn_Confirm: yes
    btn_Cancel: no
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.berry
        closable: false
        Item {
            width: parent.width
            height: 620
            Picture { x: 40; y: -70; width: 760; height: 760; source: "glow"; tint: "#FFE27A" }
            Item_ChooseCard { id: card; x: (parent.width - width) / 2; y: 114; scale: 1.5 }
        }
        buttons: [
            UiButton { id: no; objectName: "cancel"; width: 300; height: 120; radius: 44; px: 46; ramp: UiPalette.honey },
            UiButton { id: yes; objectName: "confirm"; width: 420; height: 140; radius: 50; px: 56 }
        ]
    }
}
