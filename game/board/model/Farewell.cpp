#include "game/board/model/Farewell.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/MergeMapData.h"

bool Farewell::IsDue(MergeLevelType board)
{
    const auto* event = board == MergeLevelType::mainLine ? nullptr : BoardOrders::Of(board);
    if (!event)
        return false;
    const auto score = event->Score(board);
    return !event->IsOpen(board) || (score.target > 0 ? score.claimedAll : event->Open(board).isEmpty());
}

const char* Farewell::Words(MergeLevelType board)
{
    const auto* event = BoardOrders::Of(board);
    const auto end = event ? event->End(board) : QDateTime();
    const bool isTimeUp = end.isValid() && end <= event->Now(board) && !event->Score(board).claimedAll;
    return isTimeUp && IsBranch(board)        ? "Obj/SpurLine/Over"
        : isTimeUp && IsFestivalBranch(board) ? "Obj/Festival/Over"
                                              : "Obj/Chain/Orders_Button5";
}

static bool wantsNothing(MergeLevelType board) // a last gift may still wait to be taken
{
    const auto* event = BoardOrders::Of(board);
    return event && (Farewell::IsDue(board) || (event->Score(board).isFull && event->Open(board).isEmpty()));
}

const char* Farewell::WhyAsleep(const MergeItemData& producer)
{
    const auto* board = producer.Definition.NeedEnergy ? MergeMapData::Open() : nullptr;
    return board && wantsNothing(board->levelType) ? Words(board->levelType) : nullptr;
}
