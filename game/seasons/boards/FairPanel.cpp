#include "game/seasons/boards/FairPanel.h"
#include "game/seasons/boards/PointsBoard.h"

bool FairPanel::IsOnOffer() const
{
    const auto* fair = PointsBoard::Of(curLevelType);
    return fair && fair->IsRunning(curLevelType);
}

Steps FairPanel::OnHideUI()
{
    co_await OfferPanel::OnHideUI();
    constexpr double untilSeen = .5;
    if (!FairPanel::IsOnOffer()) // it went by itself: who taps on must not pay on the board below
        co_await WaitSeconds { untilSeen, true };
}
