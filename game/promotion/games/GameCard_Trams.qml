import QtQuick
import Vantorel
import "."

PennocUI_ResumePromotion_BottomItem {
    picture: "poster_trams"

    Picture { // a sloth on the roof: the tram has no seats left
        x: 330
        y: 66
        width: 230
        height: 230
        source: "1f9a6"
        ObjBreathAnim { m_type: ObjBreathAnim.UpDown; degree: 1.6 }
    }
    Picture {
        x: 230
        y: 204
        width: 400
        height: 400
        source: "1f68b"
        ObjBreathAnim { m_type: ObjBreathAnim.UpDown; degree: .6 }
    }
    Picture {
        x: 30
        y: 400
        width: 170
        height: 170
        source: "1f9a6"
        ObjBreathAnim { m_type: ObjBreathAnim.Breath }
    }
}
