// The cards that a joker can become, page by page of the album.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/cards/jokers/JokerPanel.h"
#include "game/cards/module/CollectCardDefinition.h"
#include "ui/widgets/controls/UI_CheckBox.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_JokerCardChoose : public JokerPanel {
    Q_OBJECT
    REF(UiRibbon, title)
    REF(UiButton, btn_ShowTip)
    REF(ClockItem, t_CountDownTime)
    REF(UiText, t_ChooseYouWant)
    REF(UiClickable, filter)
    REF(UI_CheckBox, btn_OnlyShowDontHaveCard)
    REF(UiText, t_OnlyShowLack)
    REF(RecyclingList, trans_CardGroup)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    bool IsOnOffer() const override;
    void RefreshPanel();
    QList<CardGroupData> Offered(bool onlyLacking) const; // pages without such cards are left out

    QList<CardGroupData> m_pages;
};
