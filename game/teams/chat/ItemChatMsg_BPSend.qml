import QtQuick
import Vantorel
import "."

ItemChatMsg_BPSend {
    id: gift
    line: "BP/Team/Msg1"
    img_Avatar: paper.face
    txtName: paper.who
    txtTip: paper.words
    btn_Claim: take
    t_count: count
    width: 1080
    transformOrigin: own ? Item.TopRight : Item.TopLeft

    ChatPaper {
        id: paper
        own: gift.own
        end: gift.own ? 870 : 610
        ramp: UiPalette.honey
        light: "glow"
        icon: "1f381"
        bar.visible: false
        UiDot {
            id: count
            x: 96
            y: 130
            height: 54
            ramp: UiPalette.honey
        }
        ChatButton {
            id: take
            objectName: "take"
            visible: !gift.own
            prize: "26a1"
            count: "20"
        }
    }
}
