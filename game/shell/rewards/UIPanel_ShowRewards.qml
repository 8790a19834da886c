import QtQuick
import Vantorel
import "."

UIPanel_ShowRewards {
    mainGroup: frame
    maskGroup: mask
    textTitle: frame.ribbon
    t_desc: line
    groupTrans: prizes
    btnClose: collect
    confetti: confetti
    opensQuietly: true
    anchors.fill: parent

    component Star: Picture {
        width: 140
        height: 140
        source: "2b50"
    }

    UiMask {
        id: mask
        closes: false
        rays: .75
        glow: .9
        lightY: frame.y + 300
    }
    UiPopupFrame {
        id: frame
        hero: "1f381"
        closable: false
        crown: [
            Star { x: 270; y: 232; rotation: -14 },
            Star { x: 670; y: 232; rotation: 14 },
            Star { x: 470; y: 34 },
            Confetti {
                id: confetti
                x: 540
                y: 300
            }
        ]

        UiText {
            id: line
            visible: text !== ""
            width: parent.width
            px: 42
            alignment: Text.AlignHCenter
        }
        UiTray {
            width: parent.width
            height: prizes.height * prizes.scale + 64
            radius: 40

            Item {
                id: prizes
                anchors.centerIn: parent
                scale: Math.min(1, (parent.width - 48) / width, 800 / height)
            }
        }
        buttons: UiButton {
            id: collect
            objectName: "collect"
            quick: true // takes taps at once, since it appears late enough
            width: 480
            height: 148
            radius: 54
            px: 60
        }
    }
}
