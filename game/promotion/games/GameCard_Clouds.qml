import QtQuick
import Vantorel
import "."

PennocUI_ResumePromotion_BottomItem {
    picture: "poster_clouds"

    Picture {
        x: 250
        y: 172
        width: 360
        height: 360
        source: "26f5"
        ObjBreathAnim { m_type: ObjBreathAnim.UpDown; degree: 1.6 }
    }
    Picture {
        x: 590
        y: 250
        width: 230
        height: 230
        source: "1f433"
        LightingAnimation {}
    }
    Picture {
        x: 90
        y: 40
        width: 120
        height: 120
        source: "1f388"
        LightingAnimation {}
    }
    Picture { // clouds that hide the boat's foot
        x: 140
        y: 334
        width: 340
        height: 340
        source: "2601-fe0f"
    }
    Picture {
        x: 370
        y: 344
        width: 330
        height: 330
        source: "2601-fe0f"
    }
}
