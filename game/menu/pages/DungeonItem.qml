import QtQuick
import Vantorel
import "."

DungeonItem {
    id: item
    awning: stall.awning
    host: stall.host
    text_title: stall.title
    text_desc: stall.speech
    text_countDown: stall.clock
    rewardRoot: stall.prizes
    btn_desc: stall.btn_desc
    btn_enter: stall.btn_enter
    width: 1040
    height: 494

    FairStall {
        id: stall
        of: item
        isMine: true
        FairPlace {
            anchors.fill: parent
            board: item.board
        }
    }
}
