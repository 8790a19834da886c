import QtQuick
import Vantorel
import "."

UIPanel_ShowTip {
    id: tip
    mainGroup: frame
    maskGroup: mask
    lbl_Title: frame.ribbon
    m_LblCollection: chain.line
    m_ChainRoot: chain.cells
    m_LblDiscribe: origins.line
    m_SpawnBgGrid: origins.cells
    m_LblDiscribe2: contents.line
    m_ContainRoot: contents.cells
    uiType: UIPanelBase.Tip
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        ramp: UiPalette.blue
        hero: tip.hero
        crown: Picture {
            visible: tip.hero !== ""
            z: -1
            x: 305
            width: 470
            height: 470
            source: "glow"
        }

        Flickable {
            width: parent.width
            height: Math.min(contentHeight, tip.height - 420)
            contentHeight: shelves.height
            interactive: contentHeight > height
            clip: interactive

            Column {
                id: shelves
                width: parent.width
                spacing: 26
                TipShelf {
                    id: chain
                    width: parent.width
                }
                TipShelf {
                    id: origins
                    width: parent.width
                }
                TipShelf {
                    id: contents
                    width: parent.width
                }
            }
        }
    }
}
