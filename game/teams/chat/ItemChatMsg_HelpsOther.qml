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
    btn_Claim: help
    width: 1080
    transformOrigin: Item.TopLeft

    ChatPaper {
        id: paper
        ramp: UiPalette.honey
        light: "glow"
        icon: "26a1"
        ChatButton {
            id: help
            objectName: "helpOut"
            prize: "1fa99"
            count: "5"
        }
    }
}
