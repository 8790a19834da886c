import QtQuick
import Vantorel
import "."

UIPanel_JokerCardChoose {
    mainGroup: album
    maskGroup: table
    autoChangeMaskAlphaWhenCovered: false // the table stays when UIPanel_FixChoose covers the album
    title: album.title
    joker: card
    btn_ShowTip: album.guide
    t_CountDownTime: plate.clock
    t_ChooseYouWant: words
    filter: filter
    btn_OnlyShowDontHaveCard: box
    t_OnlyShowLack: only
    trans_CardGroup: list
    anchors.fill: parent

    AlbumTable { id: table }
    OpenAlbum {
        id: album
        height: free
        title.ramp: UiPalette.berry

        UiBackdrop {
            x: 64
            y: 104
            width: 952
            height: album.pageHeight
            color: UiPalette.berry.base
            foot: UiPalette.berry.lip
        }
        RecyclingList {
            id: list
            x: 70
            y: 410
            width: 940
            height: album.pageHeight - 306
            view: scroll
            cell: Component { UI_ChooseCardGroup {} }

            Flickable {
                id: scroll
                objectName: "scroll"
                anchors.fill: parent
                clip: true
                bottomMargin: 40
            }
        }
        CardFace {
            id: card
            x: 96
            y: 142
            width: 180
            height: 242
            rotation: -6
        }
        ClockPlate {
            id: plate
            x: 310
            y: 154
            width: 290
        }
        UiText {
            id: words
            x: 312
            y: 232
            width: 680
            height: 52
            px: 40
            weight: Font.DemiBold
            shrinks: true
            color: UiPalette.chalk
        }
        UiClickable {
            id: filter
            x: 310
            y: 277
            width: 690
            height: 110

            UI_CheckBox {
                id: box
                objectName: "only"
                y: 19
                width: 72
                height: 72
            }
            UiText {
                id: only
                x: 90
                y: 31
                width: 590
                height: 50
                px: 38
                shrinks: true
                color: UiPalette.chalk
            }
        }
    }
}
