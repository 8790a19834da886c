/*
 * Shows the points of the month as a stage number and a bar. SetData jumps straight to a value,
 * and ShowAnim calls it again and again while it counts from the old points to the new.
 */
#include "game/seasons/pass/panels/UI_TopProgress.h"
#include "base/Localization.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UI_TopProgress)

void UI_TopProgress::SetData(int value)
{
    const auto next = BattlePassSystem::ProgressOf(value);
    t_lv->SetText(Localization::Translate("BP/Stage", { QString::number(next.stage) }));
    m_progress->SetText(QString("%1 / %2").arg(next.have).arg(next.needed));
    m_progress->JumpTo(next.Share());
}

void UI_TopProgress::ShowAnim(int preV, int endV, std::function<void()> endCB)
{
    const auto count = [=, this, reached = BattlePassSystem::GetLvIndexByExp(preV)](double share) mutable {
        // Cut down to whole points: from 10 to 15, half the way shows 12. At share 1 it is exactly
        // endV.
        const int value = preV + int((endV - preV) * share);
        SetData(value);
        const int stage = BattlePassSystem::GetLvIndexByExp(value);
        // reached takes the new stage at every step, so each rise flashes once. Two stages passed
        // within one step give a single flash.
        if (stage > std::exchange(reached, stage))
            Flash();
    };
    const auto story = tw::sequence();
    story->interval(f_wait).append(tw::value(f_time, count, QEasingCurve::Linear));
    motion::play(story, this)->completed = std::move(endCB);
}

void UI_TopProgress::Flash()
{
    const auto flash = tw::sequence();
    flash->append(tw::scale(m_progress, 1.2, .1)).join(tw::fade(light, 1, .1));
    flash->append(tw::scale(m_progress, 1, .1)).join(tw::fade(light, 0, .1));
    motion::play(flash, m_progress);
    eff->play(8);
}
