import QtQuick
import Vantorel
import "."

UIPanel_LeagueRemoveMember {
    mainGroup: frame
    maskGroup: mask
    title: frame.ribbon
    tip: frame.tip
    face: face
    btnCance: frame.cancel
    btnSure: frame.sure
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    LeagueQuestionFrame {
        id: frame
        Portrait { id: face; y: 10; width: 200; height: 200; kind: Portrait.Framed }
    }
}
