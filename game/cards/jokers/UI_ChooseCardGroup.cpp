#include "game/cards/jokers/UI_ChooseCardGroup.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/cards/jokers/Item_ChooseCard.h"
#include "game/cards/jokers/UIPanel_FixChooseData.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/UISystem.h"

REGISTER(UI_ChooseCardGroup)

void UI_ChooseCardGroup::RefreshPage(const CardGroupData& offered, bool isGoldJokey)
{
    const auto& album = CollectCardSystem::Instance();
    const auto& page = *album.Group(offered.groupName);
    const int found = album.Found(page), all = int(page.cardList.size());
    img_HeadIcon->Show(offered.groupName);
    t_GroupName->SetText(offered.Name());
    t_OwnCardsThisGroup->SetText(QString("%1 / %2").arg(found).arg(all));
    const Rewards prize = album.IsClaimed(offered.groupName) ? Rewards() : album.RewardsOf(offered.groupName);
    t_SetPrize->SetText(prize.isEmpty() ? "" : Localization::Translate("Obj/CollectCards/SetPrize"));
    prizes->Show(prize, {});

    while (m_cells.size() < offered.cardList.size())
        m_cells << qobject_cast<Item_ChooseCard*>(
            AssetSystem::Instance().Instantiate("Item_ChooseCard", trans_CardParent));
    for (int i = 0; i < m_cells.size(); ++i) {
        const auto* card = offered.cardList.value(i);
        m_cells[i]->setVisible(card);
        if (!card)
            continue;
        const bool onlyLackOne = !album.Has(card->cardName) && found == all - 1;
        m_cells[i]->RefreshCard(card->cardName, onlyLackOne);
        m_cells[i]->onClick = [=, name = card->cardName] {
            UISystem::Instance().ShowUI(UIPanel_FixChooseData(isGoldJokey, name, onlyLackOne), { .skipHide = true });
        };
    }
}
