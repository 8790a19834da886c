/*
 * Shows the piece that a level has won and celebrates it. OnShowUI() sets the stage as it was
 * before the win, with the paper on and the prizes shrunk to nothing, and then starts Celebrate(),
 * which brings them in one after another. Both rely on m_picture, which is set once at the
 * showing.
 */
#include "minigame/host/jigsaw/UIPanel_Match_Complation_Active.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "minigame/host/MatchGameManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_Match_Complation_Active)

using Match::JigsawActiveManager;

void UIPanel_Match_Complation_Active::OnInitUI()
{
    UIPanelBase::OnInitUI();
    t_Title->SetText(Localization::Translate("Match/Won"));
    btn_Continue->SetText(Localization::Translate("Obj/Note/Continue"));
    btn_Continue->onClick = [] { MatchGameManager::Instance().BackToEasel(); };
}

Steps UIPanel_Match_Complation_Active::OnShowUI()
{
    const auto& jigsaw = JigsawActiveManager::Instance();
    // An unknown group gives a default value with an empty BGid, which closes the panel below
    // before anything is shown.
    m_picture = jigsaw.NowActiveJigsaw().value(jigsaw.UnlockGroup);
    if (m_picture.BGid.isEmpty()) { // nothing was won
        Close();
        co_return;
    }
    view->Show(m_picture, jigsaw.UnlockIndex);
    trans_reward->Show(MatchGameManager::Instance().curMatchLvReward(), { .hasPlate = true });
    // The picture already counts the new piece, so one is taken off until the brush is done: with
    // 7 won the label says 6 first and 7 after Count(0).
    Count(-1);
    for (auto* prize : trans_reward->item()->childItems())
        prize->setScale(0);
    chest->setVisible(false);
    btn_Continue->setVisible(false);
    co_await UIPanelBase::OnShowUI();
    // Started on its own instead of awaited, so OnShowUI() ends while the celebration still runs.
    loop().startSteps(this, [this] { return Celebrate(); });
}

void UIPanel_Match_Complation_Active::Count(int more)
{
    t_Collect->SetText(QString("%1/%2").arg(m_picture.CompleteCount() + more).arg(JigsawActiveManager::pieces));
}

static void grow(QQuickItem* item, double seconds, double delay = 0)
{
    // Set at once and not by the tween, or the item would be seen at full size during its delay.
    item->setScale(0);
    motion::play(tw::scale(item, 1, seconds, QEasingCurve::OutBack), item)->delay = delay;
}

Steps UIPanel_Match_Complation_Active::Celebrate()
{
    constexpr double untilContinue = 1, grows = .3;
    // The button has its own timer, so the player needn't wait for the steps below, which take
    // over 2 seconds for a complete picture. Taps are swallowed while it grows.
    loop().after(untilContinue, this, [this] {
        btn_Continue->setVisible(true);
        SwallowTaps(grows);
        grow(btn_Continue, grows);
    });
    view->Colour();
    co_await WaitSeconds { JigsawCloseUp::seconds, true };
    Count(0);
    grow(counter, .3);
    confetti->play(60);
    AudioManager::PlayEffect(m_picture.IsAllComplete() ? &AudioClipSO::pageComplete : &AudioClipSO::getNewMergeItem);
    double delay = 0;
    // The delay is raised before it is used: the prizes start after .07, .14, .21 seconds and so
    // on.
    for (auto* prize : trans_reward->item()->childItems())
        grow(prize, .32, delay += .07);
    if (!m_picture.IsAllComplete())
        co_return;
    co_await WaitSeconds { .6, true };
    view->StepBack();
    // A little shorter than the .8 seconds of StepBack(), so the chest begins to grow just before
    // the picture comes to rest.
    co_await WaitSeconds { .7, true };
    chest->ShowNext();
    grow(chest, .4);
}
