/*
 * The common course of the panels that celebrate something complete. OnInitUI fills in the prize
 * but hides it and the postmark; the derived class brings them in from Celebrate with Stamp and
 * ShowPrize. Whether there still is a prize is asked anew in OnShowUI, and the tap on the button
 * leads through Collect to the derived Claim.
 */
#include "game/cards/prizes/CompletePanel.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/cards/prizes/Postmark.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/widgets/motion/UiMotion.h"

void CompletePanel::OnInitUI()
{
    UIPanelBase::OnInitUI();
    t_Reward->SetText(Localization::Translate("Obj/CollectCards/Reward"));
    btn_Claim->SetText(Localization::Translate("Obj/CollectCards/ClaimReward"));
    btn_Claim->onClick = [this] { Collect(); };
    // Without a prize the row stays empty, and OnShowUI then closes the panel.
    rewards->Show(Prize().value_or(Rewards()), { .hasPlate = true });
    foot->setVisible(false);
    t_Complete->setVisible(false);
}

Steps CompletePanel::OnShowUI()
{
    if (!Prize()) { // the season ended while this panel waited for its turn
        Close();
        co_return;
    }
    co_await UIPanelBase::OnShowUI();
    // Runs on its own, so that showing the panel doesn't wait for the end of the celebration.
    loop().startSteps(this, [this] { return Celebrate(); });
}

void CompletePanel::Stamp()
{
    t_Complete->setVisible(true);
    t_Complete->setScale(2.6);
    t_Complete->setOpacity(0);
    const auto story = tw::sequence();
    story->append(tw::scale(t_Complete, 1, .18, QEasingCurve::InQuad)).join(tw::fade(t_Complete, 1, .1)).call([this] {
        AudioManager::PlayEffect(&AudioClipSO::stamp);
        // The shaking starts 24 down and fades to exactly 0, so the group's own place must be y =
        // 0.
        const auto shake = [this](double share) { mainGroup->setY(24 * (1 - share) * std::cos(share * 14)); };
        motion::play(tw::value(.3, shake, QEasingCurve::Linear), mainGroup);
    });
    motion::play(story, t_Complete);
}

void CompletePanel::ShowPrize()
{
    foot->setVisible(true);
    // Home is read before the foot is moved down, so this is meant to be called once.
    const double home = foot->y();
    foot->setY(home + 800);
    constexpr double rise = .4;
    SwallowTaps(rise); // the button slides up under the finger of a player who taps on and on
    motion::play(tw::y(foot, home, rise, QEasingCurve::OutBack), foot);
}

void CompletePanel::Collect()
{
    // Shut before anything else, as the panel may still be seen for a while after Close and must
    // not take a second tap.
    btn_Claim->setEnabled(false);
    Claim(FlyTargets::MiddleOf(rewards->item())); // does nothing if the prize was paid meanwhile
    Close();
}
