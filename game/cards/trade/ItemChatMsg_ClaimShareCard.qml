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
    btn_Claim: paper.button
    item_CollectCard: paper.card
    width: 1080
    transformOrigin: Item.TopLeft

    ChatCard {
        id: paper
        button.objectName: "take"
    }
}
