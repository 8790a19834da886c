import QtQuick
import Vantorel
import "."

UIPanel_CrossPromotion {
    mainGroup: frame
    maskGroup: mask
    txt_title: frame.ribbon
    txt_desc: words
    bgGO: art
    loadingIcon: hourglass
    prizes: prizes
    btn_ok: okay
    btnOutlineFX: shine
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.berry
        UiCard {
            width: parent.width
            height: 372
            radius: 40
            Picture {
                id: hourglass
                anchors.centerIn: parent
                width: 110
                height: 110
                source: "231b"
            }
            MaskedPicture {
                id: art
                anchors {
                    fill: parent
                    margins: 10
                    bottomMargin: 16
                }
                radius: 32
            }
        }
        UiText {
            id: words
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 24
            PrizeRow { id: prizes }
        }
        buttons: UiButton {
            id: okay
            objectName: "okay"
            width: 460
            height: 140
            radius: 50
            px: 56
            BtnOutlineFX { id: shine }
        }
    }
}
