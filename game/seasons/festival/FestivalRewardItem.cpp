#include "game/seasons/festival/FestivalRewardItem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(FestivalRewardItem)

void FestivalRewardItem::SetData(MergeLevelType board, int number)
{
    const auto& fair = *PointsBoard::Of(board);
    const auto& steps = fair.Track(board).steps;
    const int points = fair.ReturnCurScore(board);
    const auto isReached = [&](int floor) { return floor <= steps.size() && points >= steps[floor - 1].key; };
    if (std::exchange(m_number, number) != number) // the flash was the other floor's
        tw::kill(firstEff, true);
    m_isReached = isReached(number);
    m_isNext = !m_isReached && (number == 1 || isReached(number - 1));
    m_leadsOn = isReached(number + 1);
    emit changed();
    storey->SetBoard(int(board));
    for (auto* window : { free.get(), vip.get() })
        window->Show(board, steps[number - 1]);
}

void FestivalRewardItem::FirstOpenEffect(double delay)
{
    free->FirstOpenEffect(delay);
    vip->FirstOpenEffect(delay + .1);
    if (!m_isReached)
        return;
    firstEff->setScale(0);
    firstEff->setRotation(0);
    firstEff->setOpacity(1);
    const auto flash = tw::sequence();
    flash->interval(delay)
        .append(tw::scale(firstEff, 1.5, .8))
        .join(tw::turn(firstEff, 90, .8))
        .append(tw::fade(firstEff, 0, .2));
    motion::play(flash, firstEff);
}
