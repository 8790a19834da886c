#include "game/mainline/tutorial/TutorBoard.h"
#include "game/board/controller/MergeController.h"
#include "game/board/view/MergeItem.h"

MergeItemPtr TutorBoard::Find(const QString& name)
{
    const auto* controller = MergeController::CurrentController();
    const auto* board = controller ? MergeMapData::Open() : nullptr;
    if (!board)
        return nullptr;
    if (name == "selected") {
        const auto& item = controller->currentSelectItemData();
        return item && board->Has(item) && !controller->IsRevoking() ? item : nullptr;
    }
    const auto& items = board->Items().items();
    const auto isIt = [&](const MergeItemPtr& item) { return item->IsFree() && item->PrefabName() == name; };
    const auto found = std::find_if(items.begin(), items.end(), isIt);
    return found == items.end() ? nullptr : *found;
}

bool TutorBoard::IsAtHome(BoardCell cell)
{
    const auto* controller = MergeController::CurrentController();
    const auto item = controller ? MergeMapData::Open()->ItemAt(cell) : nullptr;
    const auto* view = item ? controller->ViewOf(item) : nullptr;
    return view && view->IsNearHome();
}

QRectF TutorBoard::PlaceOf(const MergeItemData& item) { return PlaceOf(item.GridPos); }

QRectF TutorBoard::PlaceOf(BoardCell cell)
{
    const auto* controller = MergeController::CurrentController();
    constexpr double half = MergeItem::side / 2;
    return controller ? QRectF(controller->CanvasCenterOf(cell) - QPointF(half, half), QSizeF(half, half) * 2)
                      : QRectF();
}
