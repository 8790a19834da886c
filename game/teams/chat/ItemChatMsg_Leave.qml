import QtQuick
import Vantorel
import "."

ItemChatMsgBase {
    line: "Obj/Team/Left"
    txtTip: news.words
    width: 1080
    transformOrigin: Item.Top

    ChatNews {
        id: news
        icon: "1f9f3"
    }
}
