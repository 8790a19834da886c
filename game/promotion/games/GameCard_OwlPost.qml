import QtQuick
import Vantorel
import "."

PennocUI_ResumePromotion_BottomItem {
    picture: "poster_owlpost"

    Picture {
        x: 290
        y: 40
        width: 330
        height: 330
        source: "1f989"
        LightingAnimation {}
    }
    Picture {
        x: 400
        y: 320
        width: 130
        height: 130
        rotation: -8
        source: "2709-fe0f"
        LightingAnimation {}
    }
    Picture {
        x: 660
        y: 190
        width: 110
        height: 110
        rotation: 14
        source: "2709-fe0f"
        ObjBreathAnim { m_type: ObjBreathAnim.UpDown; degree: 2 }
    }
    Picture {
        x: 760
        y: 70
        width: 76
        height: 76
        rotation: -12
        source: "2709-fe0f"
        ObjBreathAnim { m_type: ObjBreathAnim.UpDown; degree: 1.2 }
    }
}
