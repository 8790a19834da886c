import QtQuick
import Vantorel
import "."

BookGroup_Item {
    cover: cover
    progress_Collect: bar
    go_redPoint: dot
    width: 236
    height: 340

    BookCover {
        id: cover
        x: 6
        y: 8
        UiDot {
            id: dot
            x: 172
            y: 2
            height: 58
            text: "!"
        }
    }
    UiBar { // on the shelf's edge
        id: bar
        x: 22
        y: 290
        width: 190
        height: 42
    }
}
