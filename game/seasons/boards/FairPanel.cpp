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
    // The panel closes by itself: a tap that was meant for it must not pay on the board below.
    if (!FairPanel::IsOnOffer())
        co_await WaitSeconds { untilSeen, true };
}
