/*
 * Shows one festival's points on a slider and marks the moment a new step is reached. SetBoard
 * ties the bar to a board and notes the steps already reached; points refreshed later move the
 * slider, and DoAniOut compares the new count with that note.
 */
#include "game/seasons/counters/NextGift.h"
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "game/seasons/boards/FairBoard.h"
#include "game/seasons/festival/UIPanelData_FestivalRedeem.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/panels/UISystem.h"

REGISTER(NextGift)

void NextGift::SetBoard(int board)
{
    if (board == int(std::exchange(m_board, MergeLevelType(board))))
        return;
    auto* fair = PointsBoard::Of(m_board);
    setVisible(fair);
    if (!fair)
        return;
    const auto& look = FairBoard::Of(m_board);
    icon->setSource(look.picture);
    slider->SetRamp(look.ramp);
    btn_Gifts->onClick = [this] { UISystem::Instance().ShowUI(UIPanelData_FestivalRedeem(m_board)); };
    news->Ask([this, fair] { return fair->HasCanClaim(m_board) ? "!" : ""; });
    FlyTargets::Instance().branchPoints = this;
    fair->refreshed.listen(this, [this] { // the points of an order are counted a moment before they fly here
        loop().after(1, this, [this] { RefreshUI(); });
    });
    RefreshUI();
    // Noted at once, so steps reached before this board was set cause no effect when the next
    // points land.
    m_reached = StepsReached();
}

int NextGift::StepsReached() const
{
    const auto& fair = *PointsBoard::Of(m_board);
    return int(std::ranges::count_if(
        fair.Track(m_board).steps, [&](auto& step) { return step.key <= fair.ReturnCurScore(m_board); }));
}

void NextGift::DoAniOut() // all points have landed
{
    const int reached = StepsReached();
    // Stores the new count while comparing, so a step sets off the sound and the flash once: going
    // from 1 to 2 plays them, landing at 2 again does not.
    if (std::exchange(m_reached, reached) == reached)
        return;
    AudioManager::PlayEffect(
        m_board == MergeLevelType::halloween ? &AudioClipSO::wolfHowls : &AudioClipSO::finishTaskAndGetStar);
    const auto flash = tw::sequence();
    flash->append(tw::fade(light, 1, .3)).interval(.8).append(tw::fade(light, 0, .9));
    tw::play(flash, light);
}
