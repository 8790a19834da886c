#include "game/cards/album/UIPanel_CardGroup.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/Loop.h"
#include "game/cards/CollectCardShopConfig.h"
#include "game/cards/album/UIPanel_CollectCardData_Vorl.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_CardGroup)

using Localization::Translate;

static CollectCardSystem& album() { return CollectCardSystem::Instance(); }

void UIPanel_CardGroup::OnInitUI()
{
    SeasonPanel::OnInitUI();
    const auto opens = [](const char* panel) {
        return [=] { UISystem::Instance().ShowUI(UIPanelDataBase(panel, UIShowLayer::Popup)); };
    };
    btn_shop->onClick = opens("UIPanel_CardShop");
    btn_ShowTip->onClick = opens("UIPanel_CollectCardGuide");
    btn_Claim->onClick = opens("UIPanel_CompleteTotal");
    btn_shop->SetText(Translate("CollectCard/Shop/Title"));
    btn_Claim->SetText(Translate("Obj/CollectCards/ClaimReward"));
    t_title->SetText(Translate(album().curSeason() + "/Name"));
    t_RewardDesc->SetText(Translate("Obj/CollectCards/AlbumReward"));
    t_Complete->SetText(Translate("Obj/CollectCards/AlbumCompleted"));

    const auto& colours = palette();
    const UiRamp ramps[] { colours.teal, colours.green, colours.coral, colours.blue, colours.berry, colours.honey };
    for (const auto* group : album().Groups()) {
        auto* pocket = qobject_cast<Item_CardGroup*>(AssetSystem::Instance().Instantiate("Item_CardGroup", trans_Grid));
        pocket->InitCardGroup(*group, ramps[groupItemList.size() % std::size(ramps)]);
        pocket->btn_OpenCardPanel->onClick = [=, this] { OpenGroup(*pocket); };
        groupItemList << pocket;
    }
    const auto changed = [this] { m_isStale = true; };
    album().changed.listen(this, changed);
    album().newCardPointAction.listen(this, changed);
}

Steps UIPanel_CardGroup::OnShowUI()
{
    RefreshPanel();
    co_await SeasonPanel::OnShowUI();
    for (int i = 0; i < groupItemList.size(); ++i)
        groupItemList[i]->DropIn(.06 * i);
}

void UIPanel_CardGroup::onEnabled() { PutBack(); } // the album was over it

void UIPanel_CardGroup::onLate(double)
{
    if (std::exchange(m_isStale, false))
        RefreshPanel();
}

void UIPanel_CardGroup::RefreshPanel()
{
    t_LeftTime->RefreshEndTime(album().EndTime());
    btn_shop->setVisible(!CollectCardShopConfig::Shown().isEmpty());
    for (auto* group : groupItemList)
        group->RefreshCardGroup();
    RefreshPrize();
}

void UIPanel_CardGroup::RefreshPrize()
{
    const auto isPaid = [](auto* group) { return album().IsClaimed(group->groupName()); };
    m_prize = album().hasClaimFinalReward() ? Claimed : std::ranges::all_of(groupItemList, isPaid) ? Ready : Ahead;
    const int found = album().Found(), all = album().Total();
    slider_Progress->SetValue(all ? double(found) / all : 0);
    slider_Progress->SetText(QString("%1 / %2").arg(found).arg(all));
    rewards->Show(album().FinalRewards(), { .hasInfo = true, .showYes = m_prize == Claimed, .hasPlate = true });
    emit refreshed();
}

// ---- A card flies up and becomes the album

void UIPanel_CardGroup::OpenGroup(Item_CardGroup& group)
{
    if (!opened->isVisible())
        loop().startSteps(this, [this, pocket = QPointer(&group)] { return FlyUp(pocket); });
}

Steps UIPanel_CardGroup::FlyUp(QPointer<Item_CardGroup> group)
{
    const CardFace* card = group->img_GroupCard;
    const double small = card->width() / opened->width();
    const QPointF from = card->mapToItem(mainGroup, card->boundingRect().center()),
                  to = QPointF(mainGroup->width(), mainGroup->height()) / 2;
    const auto fly = [face = opened.get(), from, to, small](double share) {
        const QPointF middle = from + (to - from) * share;
        face->setPosition(middle - face->boundingRect().center());
        face->setScale(small + (1.7 - small) * share);
        face->setRotation(8 * std::sin(share * M_PI));
    };
    if (card->side() == CardFace::Front)
        opened->Show(card->card());
    opened->SetSide(card->side());
    opened->SetSpare(0);
    fly(0);
    opened->setVisible(true);
    group->img_GroupCard->setVisible(false);
    SwallowTaps(1);
    constexpr double seconds = .28;
    motion::play(tw::value(seconds, fly, QEasingCurve::InOutCubic), opened);
    co_await WaitSeconds { seconds, true };
    UISystem::Instance().ShowUI(UIPanel_CollectCardData_Vorl(group->groupName()));
    co_await WaitUntil { [] { return !UISystem::Instance().HasInShowingUI(); } };
    PutBack(); // in vain: there is no album
}

void UIPanel_CardGroup::PutBack()
{
    opened->setVisible(false);
    for (auto* group : groupItemList)
        group->img_GroupCard->setVisible(true);
}
