import QtQuick
import Vantorel
import "."

ItemChatMsgBase {
    line: "Obj/Team/Joined"
    txtTip: news.words
    width: 1080
    transformOrigin: Item.Top

    ChatNews {
        id: news
        icon: "1f44b"
    }
}
