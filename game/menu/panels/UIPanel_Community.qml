import QtQuick
import Vantorel
import "."

UIPanel_Community {
    mainGroup: frame
    maskGroup: mask
    tmp_title: frame.ribbon
    text_content: words
    btn_facebook: postcards
    btn_Instagram: photos
    btn_Youtube: songs
    btn_TikTok: dances
    btn_Twitter: news
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    component Page: UiPopupButton { ramp: UiPalette.blue }

    UiMask {
        id: mask
        glow: .7
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "Figures[Mirel_0]"
        ramp: UiPalette.berry

        UiText {
            id: words
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        Flow {
            width: parent.width
            spacing: 24
            Page { id: postcards; objectName: "postcards"; width: 836; icon: "1f3a8" }
            Page { id: photos; objectName: "photos"; icon: "1f4f8" }
            Page { id: songs; objectName: "songs"; icon: "1f3a4" }
            Page { id: dances; objectName: "dances"; icon: "1f483" }
            Page { id: news; objectName: "news"; icon: "1f4f0" }
        }
    }
}
