import QtQuick
import Vantorel
import "."

ItemChatMsg_BPSend {
    line: "BP/Team/Msg1"
    img_Avatar: paper.face
    txtName: paper.who
    txtCountDown: paper.age
    txtTip: paper.words
    btn_Claim: take
    t_count: count
    width: 1080
    transformOrigin: Item.TopLeft

    ChatPaper {
        id: paper
        ramp: UiPalette.honey
        light: "rays"
        icon: "1f381"
        indent: 250
        bar.visible: false
        UiDot {
            id: count
            x: 130
            y: 130
            height: 54
            ramp: UiPalette.honey
        }
        ChatButton {
            id: take
            objectName: "take"
            prize: "26a1"
            count: "20"
        }
    }
}
