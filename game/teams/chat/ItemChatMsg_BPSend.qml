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
        ramp: gift.look.ribbon
        indent: 208
        bar.visible: false

        Item {
            x: 20
            y: 14
            width: 480 // the size that the globe's rim and shine are made for
            height: 480
            scale: .36
            transformOrigin: Item.TopLeft

            GlobeBack {
                anchors.fill: parent
                look: gift.look
            }
            MonthPlace {
                anchors {
                    fill: parent
                    margins: 6
                }
                look: gift.look
            }
            GlobeGlass { anchors.fill: parent }
        }
        Picture {
            x: 14
            y: 102
            width: 92
            height: 92
            rotation: -6
            source: "1f381"
        }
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
