#include "game/mainline/tutorial/UI_TutorMergeClick.h"
#include "game/board/controller/MergeController.h"
#include "ui/tutorial/UI_TutorManager.h"

static const TutorStepKind tap("tap", {}, [](auto& settings) { return new UI_TutorMergeClick(settings); });

UI_TutorMergeClick::UI_TutorMergeClick(const Json& settings)
    : UI_TutorAtomBaseData(settings), ClickItemName(settings["tap"].toQString())
{
}

QList<TutorLight> UI_TutorMergeClick::Lights() const
{
    const auto item = TutorBoard::Find(ClickItemName);
    return item ? QList<TutorLight> { { TutorBoard::PlaceOf(*item) } } : QList<TutorLight>();
}

void UI_TutorMergeClick::OnBeginTutor(UI_TutorLayer&)
{
    MergeController::tapped().listen(this, [this] { GoNext(); });
}

void UI_TutorMergeClick::OnTick()
{
    const auto item = TutorBoard::Find(ClickItemName);
    if (!item)
        return;
    UI_TutorManager::Instance().curMergeClickPos = item->GridPos;
    auto* board = MergeController::CurrentController();
    if (board->currentSelectItemData() != item) // if not, the first tap would only select the item
        board->SetCurrentSelectData(item);
}
