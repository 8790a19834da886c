#include "game/cards/album/UI_CollectCardPage.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/ImageNode.h"
#include "engine/Loop.h"
#include "engine/Scene.h"
#include "game/cards/album/Item_CollectCard.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/prizes/UIPanel_CompleteCardGroupData.h"
#include "game/shell/GameManager.h"
#include "ui/panels/UISystem.h"

REGISTER(UI_CollectCardPage)

using Localization::Translate;

void UI_CollectCardPage::onCreated()
{
    btn_claim->onClick = [this] { UISystem::Instance().ShowUI(UIPanel_CompleteCardGroupData(m_group)); };
}

void UI_CollectCardPage::InitPage(const QString& name)
{
    const auto& album = CollectCardSystem::Instance();
    const auto* group = album.Group(name);
    if (!m_cards.isEmpty() || !group)
        return;
    m_group = name;
    GameManager::ShowPicture(img_GroupHead, name);
    for (const auto* card : group->cardList) {
        m_cards << qobject_cast<Item_CollectCard*>(AssetSystem::Instance().Instantiate("Item_CollectCard", itemGroup));
        m_cards.last()->InitCard(card->cardName);
        if (album.IsNewCard(card->cardName))
            m_cards.last()->Await();
    }
    RefreshPage();
    loop().startSteps(this, [this] { return ShowCards(); })->outlivesHiding = true;
}

Steps UI_CollectCardPage::ShowCards() // all at once
{
    itemGroup->setOpacity(0);
    co_await untilImagesCome();
    itemGroup->setOpacity(1);
}

void UI_CollectCardPage::DestroyCard()
{
    for (auto* card : std::exchange(m_cards, {}))
        destroyItem(card);
    img_GroupHead->setSource({});
}

void UI_CollectCardPage::RefreshPage()
{
    const auto& album = CollectCardSystem::Instance();
    int owned = 0;
    for (auto* card : m_cards)
        owned += card->RefreshCard();
    const Rewards prizes = album.RewardsOf(m_group);
    const bool isComplete = owned == m_cards.size();
    const bool isOver = isComplete && (album.IsClaimed(m_group) || prizes.isEmpty());

    completeRoot->setVisible(isOver);
    t_CompleteGroup->SetText(Translate("Obj/CollectCards/SetCompleted"));
    notCompleteRoot->setVisible(!isOver);
    t_RewardDesc->SetText(Translate("Obj/CollectCards/SetReward"));
    rewards->Show(prizes, { .hasInfo = true, .hasPlate = true });
    slider_Progress->setVisible(!isComplete);
    slider_Progress->SetValue(double(owned) / std::max<int>(1, m_cards.size()));
    slider_Progress->SetText(QString("%1 / %2").arg(owned).arg(m_cards.size()));
    btn_claim->setVisible(isComplete);
    btn_claim->SetText(Translate("Obj/CollectCards/ClaimReward"));
}

void UI_CollectCardPage::RefreshCardIsNew()
{
    int slapped = 0;
    for (auto* card : m_cards)
        slapped += card->Slap(.15 + .12 * slapped);
    CollectCardSystem::Instance().TrySetCardNotNew(m_group);
}
