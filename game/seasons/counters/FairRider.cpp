/*
 * Sets the picture and the bar's colours for a board, and moves the picture with the filled end of
 * the bar on every tick.
 */
#include "game/seasons/counters/FairRider.h"
#include "engine/drawing/Picture.h"
#include "game/seasons/boards/FairBoard.h"

REGISTER(FairRider)

void FairRider::SetBoard(int board)
{
    m_board = board;
    const auto& look = FairBoard::Of(MergeLevelType(board));
    if (auto* picture = qobject_cast<Picture*>(item()))
        picture->setSource(look.rider);
    if (bar)
        bar->SetRamp(look.ramp);
}

void FairRider::onTick(double)
{
    // An empty bar already ends one height in, and a full one at its right edge. At x 0, 200 wide,
    // 20 high and half full: 20 + 180 * .5 = 110.
    const double end = bar->x() + bar->height() + (bar->width() - bar->height()) * bar->shown();
    item()->setX(end - item()->width() / 2);
}
