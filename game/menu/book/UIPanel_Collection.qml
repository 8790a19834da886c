import QtQuick
import Vantorel
import "."

UIPanel_Collection {
    mainGroup: stand
    maskGroup: mask
    t_Title: title
    book: book
    cover: cover
    propScrollRect: pages
    wrapContent: column
    anchors.fill: parent

    UiMask {
        id: mask
        glow: .7
        lightY: height / 2
    }
    Item {
        id: stand
        readonly property double most: parent.height - ScreenInsets.notch - ScreenInsets.foot - 264 - 60
        anchors.horizontalCenter: parent.horizontalCenter
        y: ScreenInsets.notch + (most - book.height) / 2
        width: 1080
        height: book.y + book.height + 60

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Sinks to the foot"
        }
        Picture { // Lily looks over the book's edge
            x: 26
            y: 112
            width: 210
            height: 210
            rotation: -6
            source: "Figures[Lily_0]"
        }
        TouchItem { anchors.fill: book } // without it, a tap on the paper would close the panel
        OpenBook {
            id: book
            x: 18
            y: 264
            height: Math.min(stand.most, column.height + 290)
        }
        Flickable {
            id: pages
            objectName: "pages"
            x: 64
            y: book.y + 66
            width: 952
            height: book.height - 146
            contentHeight: column.y + column.height + 40
            clip: true
            Item {
                id: column
                x: 18
                y: 66
                width: 916
            }
        }
        OpenBook {
            id: cover
            x: book.x
            y: book.y
            height: book.height
            TouchItem { anchors.fill: parent } // keeps taps from the gifts under the cover
        }
        UiRibbon {
            id: title
            x: 200
            y: book.y - 66
            width: 680
            height: 132
            px: 66
        }
        UiButton {
            objectName: "close"
            x: 944
            y: book.y - 46
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
