#include "game/cards/album/UIPanel_CardGroup.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/cards/CollectCardShopConfig.h"
#include "game/cards/album/UIPanel_CollectCardData_Vorl.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_CardGroup)

using Localization::Translate;

void UIPanel_CardGroup::OnInitUI()
{
    SeasonPanel::OnInitUI();
    btn_shop->onClick = Opens("UIPanel_CardShop");
    btn_ShowTip->onClick = Opens("UIPanel_CollectCardGuide");
    btn_Claim->onClick = Opens("UIPanel_CompleteTotal");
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
    constexpr double untilLit = .15; // the stand is one picture as it fades in, and nothing may move in it
    for (int i = 0; i < groupItemList.size(); ++i)
        groupItemList[i]->DropIn(untilLit + .06 * i);
}

void UIPanel_CardGroup::onLate(double)
{
    if (std::exchange(m_isStale, false))
        RefreshPanel();
}

void UIPanel_CardGroup::RefreshPanel()
{
    t_LeftTime->RefreshEndTime(album().EndTime());
    btn_shop->setVisible(CollectCardShopConfig::Isinit());
    for (auto* group : groupItemList)
        group->RefreshCardGroup();
    RefreshPrize();
}

void UIPanel_CardGroup::RefreshPrize()
{
    m_prize = album().hasClaimFinalReward() ? Claimed : album().CanClaimFinal() ? Ready : Ahead;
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
        loop().startSteps(this, [this, pocket = &group] { return FlyUp(pocket); });
}

Steps UIPanel_CardGroup::FlyUp(Item_CardGroup* group)
{
    CardFace* const card = group->img_GroupCard;
    const QRectF place = mapRectFromItem(card, card->boundingRect()), all = boundingRect();
    const double small = place.width() / opened->width(), large = all.height() * .62 / opened->height();
    const auto fly = [=, face = opened.get()](double share) {
        const QPointF middle = place.center() + (all.center() - place.center()) * share;
        face->setPosition(middle - face->boundingRect().center());
        face->setScale(small + (large - small) * share);
        face->setRotation(8 * std::sin(share * M_PI));
    };
    if (card->side() == CardFace::Front)
        opened->Show(card->card());
    opened->SetSide(card->side());
    opened->SetSpare(0);
    fly(0);
    opened->setVisible(true);
    card->setVisible(false);
    constexpr double seconds = .28;
    SwallowTaps(seconds + .5);
    motion::play(tw::value(seconds, fly, QEasingCurve::InOutCubic), opened);
    co_await WaitSeconds { seconds / 2, true }; // ShowUI takes a moment: the album comes when the card has arrived
    UISystem::Instance().ShowUI(UIPanel_CollectCardData_Vorl(group->groupName()), { .skipHide = true });
    co_await WaitUntil { [] { return !UISystem::Instance().HasInShowingUI(); } }; // the album covers the card now
    opened->setVisible(false);
    card->setVisible(true);
}
