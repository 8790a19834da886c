import QtQuick
import Vantorel
import "."

BookType_Item {
    id: type
    t_Title: title
    icon: sign
    trans_Content: volumes
    width: parent ? parent.width : 1080
    implicitHeight: 100 + 374 * shelves

    Repeater {
        model: type.shelves
        BookWood {
            y: 352 + 374 * index
            width: type.width
            piece: BookWood.Board
        }
    }
    BookWood {
        x: (type.width - width) / 2
        width: title.implicitWidth + 164
        height: 84
        piece: BookWood.Plate

        Picture {
            id: sign
            x: 14
            y: -12
            width: 96
            height: 96
        }
        UiTitle {
            id: title
            x: 116
            y: 10
            px: 46
            edge: UiPalette.honey.edge
        }
    }
    Item {
        id: volumes
        x: type.width / 2 - 502
        y: 80
    }
}
