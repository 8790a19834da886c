// Something lies on the board that the player has never had: Lily, the town's detective, has it under her looking
// glass. Her clues come one after the other, then a star for each degree of rarity. From then on a tap anywhere leads
// on.
//
//   UISystem::Instance().ShowUI(NewContainerItemData("Lamp_7"));
#pragma once
#include "engine/scene/Touch.h"
#include "game/menu/discovery/ClueNote.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

class UI_ItemDiscovered : public UIPanelBase {
    Q_OBJECT
    REF(UiTitle, text_title)
    REF(IconRoot, itemTrans)
    REF(UiRibbon, text_itemName)
    REF(ClueNote, cg_rating)
    REF(ClueNote, cg_volume)
    REF(ClueNote, cg_cd)
    Q_PROPERTY(QList<QQuickItem*> starGOList MEMBER starGOList)
    REF(UiTitle, text_continue)
    REF(TouchItem, btn_bgClose)
public:
    QList<QQuickItem*> starGOList; // in the order in which they appear

    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    Steps RefreshUI();
    void RefreshLanguageText();
    void ResetActionState(int stars);
    void GoOn();
    QList<ClueNote*> Clues() const { return { cg_rating, cg_volume, cg_cd }; }

    QStringList m_finds;     // the first one is shown now
    QList<double> m_resting; // the clues' places, from the top
};
