import QtQuick
import Vantorel
import "."

UIPanel_LeagueLeave {
    mainGroup: frame
    maskGroup: mask
    title: frame.ribbon
    tip: frame.tip
    btnCance: frame.cancel
    btnSure: frame.sure
    flag: flag
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    LeagueQuestionFrame {
        id: frame
        TeamFlag { id: flag; x: 12; width: 176; height: 220 }
    }
}
