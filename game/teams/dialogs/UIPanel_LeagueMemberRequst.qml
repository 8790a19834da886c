import QtQuick
import Vantorel
import "."

UIPanel_LeagueMemberRequst {
    mainGroup: frame
    maskGroup: mask
    txtTitle: frame.ribbon
    memberRequst: list
    uiType: UIPanelBase.Popup
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.teal

        MemberRequstManager {
            id: list
            width: parent.width
            height: Math.min(flick.contentHeight, 990) // half a row tells that there are more
            view: flick
            cell: Component { ItemLeagueRequest {} }
            Flickable {
                id: flick
                objectName: "applicants"
                anchors.fill: parent
                clip: true
            }
        }
    }
}
