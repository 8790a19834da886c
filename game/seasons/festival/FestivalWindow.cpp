#include "game/seasons/festival/FestivalWindow.h"
#include "base/Localization.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/shell/prizes/SimpleItem.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(FestivalWindow)

using Localization::Translate;

void FestivalWindow::onCreated()
{
    onClick = [this] { Tap(); };
    btn_Claim->SetText(Translate("Obj/Eliminate/Level/Button"));
}

void FestivalWindow::Show(MergeLevelType board, const RewardLadder::Step& step)
{
    using enum RewardLadder::State;
    const bool isSame = std::exchange(m_goalPoint, step.key) == step.key && m_board == board;
    m_board = board;
    if (!isSame && m_motion)
        m_motion->kill(true);

    const auto& track = PointsBoard::Of(board)->Track(board);
    m_state = track.Of(step.key, Side());
    m_isLit = m_state != Nothing && m_state != Locked;
    emit changed();
    const auto reward = step.rewards[Side()].value(0);
    itemTran->Show(reward.IsValidReward() ? SimpleItem::PictureOf(reward, board) : QString());
    itemTran->setOpacity(m_state == Taken ? .5 : 1);
    t_Count->SetText(reward.IsValidReward() ? (reward.IsCurrency() ? "" : "x") + reward.ShowRewardCountTxt() : "");
    btn_Info->RefreshPrefabName(reward.name, { .skinType = board });
    btn_Claim->setVisible(m_state == Ready);
    const auto ready = track.AllReady(RewardLadder::Free) + track.AllReady(RewardLadder::Paid);
    btn_Claim->SetPulse(m_state == Ready && step.key == std::ranges::min(ready)); // only on the first floor with gifts
    icon_Got->setVisible(m_state == Taken);
    ShowPadlock(m_isLuxury && m_state != Nothing && !FestivalSystem::Instance().ChickGemBuy(board), isSame);
}

void FestivalWindow::ShowPadlock(bool isLocked, bool isSame)
{
    const bool wasBought = isSame && !isLocked && icon_Lock->isVisible(); // the luxury side was bought just now
    if (wasBought && icon_Lock->rotation() != 0)                          // the padlock is falling already
        return;
    if (!wasBought) {
        tw::kill(icon_Lock);
        icon_Lock->setVisible(isLocked);
        icon_Lock->setOpacity(1);
        icon_Lock->setRotation(0);
        icon_Lock->setY(icon_Lock->property("rest").toDouble());
        return;
    }
    const auto drop = tw::sequence();
    drop->append(tw::y(icon_Lock, icon_Lock->y() + 240, .5, QEasingCurve::InQuad))
        .join(tw::turn(icon_Lock, 70, .5))
        .join(tw::fade(icon_Lock, 0, .5, QEasingCurve::InQuart));
    motion::play(drop, icon_Lock)->completed = [this] { icon_Lock->setVisible(false); };
}

void FestivalWindow::FirstOpenEffect(double delay)
{
    if (!m_isLit)
        return;
    m_isLit = false;
    emit changed();
    btn_Claim->setScale(0);
    firstEff->setScale(0);
    firstEff->setOpacity(1);
    const auto story = tw::sequence();
    story->interval(delay)
        .call([this] {
            m_isLit = true;
            emit changed();
        })
        .append(tw::scale(firstEff, 1.5, .5))
        .join(tw::scale(btn_Claim, 1, .4, QEasingCurve::OutBack))
        .append(tw::fade(firstEff, 0, .2));
    m_motion = motion::play(story, this);
}

void FestivalWindow::Tap()
{
    if (m_state == RewardLadder::Ready) {
        if (PointsBoard::Of(m_board)->ClaimReward(m_board, m_goalPoint, Side(), FlyTargets::MiddleOf(itemTran)))
            FlyOpen();
    } else if (icon_Lock->isVisible())
        UiTip::Say(this, Translate("Obj/Desc/LuxuryReward/Tip"));
    else if (m_state == RewardLadder::Locked)
        UiTip::Say(this, Translate("Obj/Desc/UnlockReward"));
}

void FestivalWindow::FlyOpen()
{
    const auto swing = [this](double to, double seconds, QEasingCurve::Type ease) {
        return tw::value(
            seconds,
            [=, this](double share) {
                m_open = to ? share : 1 - share;
                emit changed();
            },
            ease);
    };
    if (m_motion) // the window may still be about to light up
        m_motion->kill(true);
    const auto story = tw::sequence();
    story->append(swing(1, .35, QEasingCurve::OutBack)).interval(.7).append(swing(0, .3, QEasingCurve::InQuad));
    m_motion = motion::play(story, this);
}
