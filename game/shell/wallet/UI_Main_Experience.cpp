#include "game/shell/wallet/UI_Main_Experience.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/run/EventManager.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UI_Main_Experience)

using Quelto::EventManager;

static constexpr const char* rewardsChanged = "LevelGFRedTipRefresh";

void UI_Main_Experience::onCreated()
{
    HearCurrency(CurrencyID::Exp, this, [this] { Refresh(); });
    gift->Ask([] { return PlayerData::Instance().hasLevelReward() ? "!" : ""; });
}

void UI_Main_Experience::onEnabled()
{
    EventManager::RegisterEvent(rewardsChanged, gift.get(), &RedPoint::Refresh);
    Refresh();
}

void UI_Main_Experience::onDisabled() { EventManager::UnregisterEvent(rewardsChanged, gift.get(), &RedPoint::Refresh); }

void UI_Main_Experience::Refresh()
{
    if (m_isCelebrating) // experience that lands meanwhile is shown after the celebration
        return;
    const auto& player = PlayerData::Instance();
    const int level = player.CurExpLevel(), before = std::exchange(m_level, level);
    if (before && level > before && isActive())
        return Celebrate();
    lbl_exp->SetText(QString::number(level));
    if (const int needed = player.NextExpLevelNeedExp())
        slider_exp->SetValue(double(player.UnCollectedExp()) / needed);
}

// The bar fills up, the star swells and shows its new number, and only then come the words, which would cover it.
void UI_Main_Experience::Celebrate()
{
    constexpr double full = .5;
    m_isCelebrating = true;
    slider_exp->SetValue(1);
    const auto swell = tw::sequence();
    swell->interval(full)
        .append(tw::scale(star, 1.7, .25, QEasingCurve::OutBack))
        .interval(.5)
        .append(tw::scale(star, 1, .3, QEasingCurve::InOutQuad));
    motion::play(swell, star)->completed = [this] {
        if (UISystem::Instance().IsBaseUIFirst()) // over an open panel, the words would cover it
            UiTip::Say(this, Localization::Translate("Obj/Wallet/StarLevel", { QString::number(m_level) }));
    };
    loop().after(full, this, [this] {
        AudioManager::PlayEffect(&AudioClipSO::Get_EXPReward);
        sparks->play(16);
        slider_exp->JumpTo(0);
        m_isCelebrating = false;
        Refresh();
    });
}
