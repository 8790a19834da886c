import QtQuick
import Vantorel
import "."

DailyGoItem {
    place: place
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
        ramp: place.ramp

        DailyPlace {
            id: place
            anchors.fill: parent
            radius: 0
        }
        Picture {
            x: 678
            y: 26
            width: 300
            height: 300
            source: "glow"
        }
        Picture {
            x: 640
            y: 62
            width: 100
            height: 100
            rotation: -8
            source: place.things[0]
        }
        Picture {
            x: 726
            y: 96
            width: 190
            height: 190
            source: place.picture
        }
        Picture {
            x: 896
            y: 186
            width: 106
            height: 106
            source: place.things[1]
        }
    }
}
