import QtQuick
import Vantorel
import "."

ItemChatMsg_Share {
    line: "Obj/Team/SendingCard"
    img_Avatar: paper.face
    txtName: paper.who
    txtCountDown: paper.age
    txtTip: paper.words
    helpProgress: paper.bar
    item_CollectCard: paper.card
    width: 1080
    transformOrigin: Item.TopRight

    ChatCard {
        id: paper
        own: true
        end: 870
        button.visible: false
    }
}
