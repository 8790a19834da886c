import QtQuick
import Vantorel
import "."

ItemChatMsg_Helps {
    line: "Obj/Team/AskingForEnergy"
    img_Avatar: paper.face
    txtName: paper.who
    txtCountDown: paper.age
    txtTip: paper.words
    helpProgress: paper.bar
    width: 1080
    transformOrigin: Item.TopRight

    ChatPaper {
        id: paper
        own: true
        end: 870
        ramp: UiPalette.honey
        light: "glow"
        icon: "26a1"
    }
}
