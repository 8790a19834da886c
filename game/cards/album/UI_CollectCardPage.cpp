#include "game/cards/album/UI_CollectCardPage.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/drawing/ImageNode.h"
#include "engine/scene/Scene.h"
#include "game/cards/album/Item_CollectCard.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/prizes/UIPanel_CompleteCardGroupData.h"
#include "game/shell/GameManager.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UI_CollectCardPage)

using Localization::Translate;

void UI_CollectCardPage::onCreated()
{
    btn_claim->onClick
        = [this] { UISystem::Instance().ShowUI(UIPanel_CompleteCardGroupData(m_group), { .skipHide = true }); };
    motion::shine(rays);
}

Steps UI_CollectCardPage::InitPage(QString name, bool atOnce)
{
    const auto* group = CollectCardSystem::Instance().Group(name);
    if (!group || content->opacity() > 0)
        co_return;
    m_group = name;
    if (!atOnce)
        co_await untilImagesCome();
    GameManager::ShowPicture(img_GroupHead, name);
    if (!atOnce)
        co_await untilImagesCome();
    RefreshPage();
    while (m_cards.size() < group->cardList.size()) {
        AddCard(group->cardList[m_cards.size()]->cardName);
        if (!atOnce)
            co_await untilImagesCome();
    }
    co_await untilImagesCome();
    ShowRays();
    content->setOpacity(1);
}

void UI_CollectCardPage::AddCard(const QString& name)
{
    m_cards << qobject_cast<Item_CollectCard*>(AssetSystem::Instance().Instantiate("Item_CollectCard", itemGroup));
    m_cards.last()->InitCard(name);
    RefreshCard(m_cards.last());
}

void UI_CollectCardPage::RefreshCard(Item_CollectCard* cell)
{
    const bool wasThere = cell->face->side() == CardFace::Front;
    cell->RefreshCard();
    if (!wasThere && CollectCardSystem::Instance().IsNewCard(cell->face->card()))
        cell->Await();
}

void UI_CollectCardPage::ShowRays()
{
    const auto golden = std::ranges::find_if(m_cards, &Item_CollectCard::Shines);
    rays->setVisible(golden != m_cards.end());
    if (golden == m_cards.end())
        return;
    itemGroup->ensurePolished(); // the cards may have been added in this frame, and not have their places yet
    const QPointF middle = (*golden)->mapToItem(this, (*golden)->boundingRect().center());
    rays->setPosition(middle - rays->boundingRect().center());
}

void UI_CollectCardPage::DestroyCard()
{
    for (auto* card : std::exchange(m_cards, {}))
        destroyItem(card);
    content->setOpacity(0);
    img_GroupHead->setSource({});
}

void UI_CollectCardPage::RefreshPage()
{
    const auto& album = CollectCardSystem::Instance();
    const auto* group = album.Group(m_group);
    if (!group)
        return; // the page hasn't been filled yet
    for (auto* card : m_cards)
        RefreshCard(card);
    const int owned = album.Found(*group), all = group->cardList.size();
    const bool canClaim = album.CanClaim(m_group), isOver = owned == all && !canClaim;

    completeRoot->setVisible(isOver);
    t_CompleteGroup->SetText(Translate("Obj/CollectCards/SetCompleted"));
    notCompleteRoot->setVisible(!isOver);
    t_RewardDesc->SetText(Translate("Obj/CollectCards/SetReward"));
    rewards->Show(album.RewardsOf(m_group), { .hasInfo = true, .hasPlate = true });
    slider_Progress->setVisible(!canClaim);
    slider_Progress->SetValue(double(owned) / all);
    slider_Progress->SetText(QString("%1 / %2").arg(owned).arg(all));
    btn_claim->setVisible(canClaim);
    btn_claim->SetText(Translate("Obj/CollectCards/ClaimReward"));
    ShowRays();
}

void UI_CollectCardPage::SlapNewCards()
{
    int slapped = 0;
    for (auto* card : m_cards)
        slapped += card->Slap(.3 + .12 * slapped);
}
