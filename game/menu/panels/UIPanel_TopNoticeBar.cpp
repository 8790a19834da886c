/*
 * Slides a short notice in from above and leads to what it speaks of. The type in the panel's data
 * picks text, icon and target through noticeOf, both when the notice is shown and again when it is
 * tapped. OnShowUI closes at once if there is nothing to tell. The close button and LeaveSoon end
 * in TweenBack, which slides the notice out before it closes; the other button closes without
 * that.
 */
#include "game/menu/panels/UIPanel_TopNoticeBar.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "game/ads/AdRetry.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/tips/ItemTips.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_TopNoticeBar)

using Localization::Translate;

constexpr double slide = .6;

namespace {
struct Notice {
    QString text, icon;
    const char* panel = nullptr;
};
}

static std::optional<Notice> film() // an advert can be watched for a reward; none: no longer
{
    static const QMap<ADTag, const char*> rewards { { ADTag::Energy, "energy" },
        { ADTag::dailydeals_EnergyChest, "EnergyChest" }, { ADTag::dailydeals_coin, "coins" },
        { ADTag::dailydeals_gem, "gems" }, { ADTag::dailydeals_needle, "needle" } };
    const auto tag = AdRetry::Instance().OnOffer();
    if (!tag)
        return {};
    // A tag that isn't in the map yields a null pointer and so an empty name. The notice then
    // speaks of an advert without naming a prize.
    const MergeRewardItem reward { rewards.value(*tag) };
    if (reward.name.isEmpty())
        return Notice { Translate("Obj/Chain/WatchVideo_Ready"), "1f3ac" };
    return Notice { Translate("Obj/Chain/WatchVideo_Text7", { WordsOf(reward).name }),
        AssetSystem::PictureOfItem(reward.ShowRewardPrefabName()) };
}

static std::optional<Notice> noticeOf(TopNoticeType type)
{
    switch (type) {
    case TopNoticeType::ADReady:
        return film();
    case TopNoticeType::CompleteDailyTask:
        return Notice { Translate("Obj/Banner/Text3"), "1f4c5", "UIPanel_DailyTask" };
    case TopNoticeType::PlayerLevelRewardReady:
        return Notice { Translate("Obj/Banner/Text4"), "2b50", "UIPanel_LevelGrowthFund" };
    case TopNoticeType::StarRewardReady:
        return Notice { Translate("Obj/Banner/Text5"), "1f31f", "UIPanel_StarRewards" };
    case TopNoticeType::LevelRewardReady:
        return Notice { Translate("Obj/Banner/Text6"), "1f381", "UIPanel_LevelRewards" };
    case TopNoticeType::None:
        break;
    }
    return {};
}

void UIPanel_TopNoticeBar::OnInitUI()
{
    UIPanelBase::OnInitUI();
    // Read before anything moves the item: both slides reckon from this place.
    m_startPosY = tweenRoot->y();
    btn_Goto->onClick = [this] {
        const auto type = data<UIPanelData_TopNoticeBar>()->type;
        // Has to be asked first, since the notice from film() has no panel to open.
        if (type == TopNoticeType::ADReady)
            AdRetry::Instance().Watch(FlyTargets::MiddleOf(btn_Goto));
        else if (const auto notice = noticeOf(type))
            UISystem::Instance().ShowUI(UIPanelDataBase(notice->panel, UIShowLayer::Popup));
        Close();
    };
    btn_Close->onClick = [this] { TweenBack(); };
}

Steps UIPanel_TopNoticeBar::OnShowUI()
{
    co_await UIPanelBase::OnShowUI();
    tweenRoot->setY(m_startPosY);
    const auto type = data<UIPanelData_TopNoticeBar>()->type;
    const auto notice = noticeOf(type);
    if (!notice) {
        Close();
        co_return;
    }
    icon->setSource(notice->icon);
    t_Desc->SetText(notice->text);
    co_await WaitFrame {};
    // The way is the height plus the safe area. From -200, with a height of 200 and a safe area of
    // 44, the notice comes to rest at 44, just below that area.
    tw::play(tw::y(tweenRoot, m_startPosY + tweenRoot->height() + stage().safeArea().top(), slide), tweenRoot);
    // Taps are swallowed for .9 seconds, and the close button wakes after 1.6, both counted from
    // the start of the slide.
    SwallowTaps(slide + .3);
    btn_Close->setEnabled(false);
    loop().after(slide + 1, btn_Close, [this] { btn_Close->setEnabled(true); }); // time to read the notice
    if (type == TopNoticeType::ADReady) // this notice comes by itself, and leaves by itself
        loop().startSteps(this, [this] { return LeaveSoon(); });
}

Steps UIPanel_TopNoticeBar::LeaveSoon()
{
    constexpr double stays = 12;
    // Unscaled time, so the notice leaves on time even if the game's clock is slowed or halted.
    // The 12 seconds include the slide in.
    const double end = loop().unscaledTime + stays;
    co_await WaitUntil { [end] { return loop().unscaledTime >= end || UISystem::Instance().HasWaiting(); } };
    TweenBack();
}

void UIPanel_TopNoticeBar::TweenBack()
{
    // Keeps a second tap from starting the way back again while the notice is leaving.
    btn_Close->setEnabled(false);
    tw::play(tw::y(tweenRoot, m_startPosY, slide), tweenRoot);
    loop().after(slide + LastClick::burst, this, [this] { Close(); }); // a last tap was still meant for the notice
}
