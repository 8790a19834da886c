#include "game/mainline/tutorial/UI_TutorMergeDrag.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/BoardRules.h"
#include "game/board/model/MergeMapData.h"
#include "game/board/model/StoreManager.h"
#include "ui/tutorial/TutorControl.h"
#include "ui/tutorial/UI_TutorManager.h"

static const TutorStepKind drag("drag", { "to" }, [](auto& settings) { return new UI_TutorMergeDrag(settings); });

UI_TutorMergeDrag::UI_TutorMergeDrag(const Json& settings)
    : UI_TutorAtomBaseData(settings),
      m_name(settings["drag"].toQString()),
      m_goal(settings["to"].toText() == "web"         ? Web
              : settings["to"].toText() == "storage"  ? Bag
              : settings["to"].toText() == "any item" ? Any
                                                      : Twin)
{
}

static bool hasStorageRoom()
{
    return MergeMapData::Open()->storePackList.size() < StoreManager::Instance().curMaxStoreGridCount();
}

std::optional<UI_TutorMergeDrag::Way> UI_TutorMergeDrag::Find() const
{
    const auto first = TutorBoard::Find(m_name);
    if (!first || !first->IsFree() || !first->Definition.CanMove)
        return {};
    if (m_goal == Bag)
        return hasStorageRoom() ? std::optional(Way { first->GridPos, {} }) : std::nullopt;
    const auto wanted // a tool isn't tried on an item that an order waits for
        = m_goal == Any ? BoardOrders::WantedItems(MergeMapData::Open()->levelType) : QSet<QString>();
    const auto fits = [&](const MergeItemData& item, const MergeItemData& other) {
        if (m_goal == Any)
            return &item == first.get() && other.IsFree() && BoardRules::CanUseTool(item, other)
                && !wanted.contains(other.PrefabName());
        return item.IsFree() && item.PrefabName() == first->PrefabName() && item.CanMergeWith(other)
            && other.IsLocked == (m_goal == Web);
    };
    std::optional<Way> best; // the shortest way; for a tool, the way to the item of the highest level
    int least = 0;
    const auto& items = MergeMapData::Open()->Items().items();
    for (const auto& item : items)
        for (const auto& other : items) {
            const int length
                = m_goal == Any ? -other->Definition.Level : BoardCell::Distance(item->GridPos, other->GridPos);
            if (item != other && (!best || length < least) && fits(*item, *other)) {
                best = Way { item->GridPos, other->GridPos };
                least = length;
            }
        }
    // If the finger holds the other one of two equal items, the way leads from there.
    if (best && m_goal == Twin && !TutorBoard::IsAtHome(best->to))
        std::swap(best->from, best->to);
    return best;
}

QList<TutorLight> UI_TutorMergeDrag::Lights() const
{
    const auto way = Find();
    const auto* bag = way && m_goal == Bag ? MergeController::CurrentController()->storeTrans.get() : nullptr;
    if (!way || (m_goal == Bag && !(bag && bag->isVisible()))) // only the main board has a storage
        return {};
    // While the finger holds the item, no hand needs to show the way.
    return { { TutorBoard::PlaceOf(way->from), TutorBoard::IsAtHome(way->from) ? TutorLight::Touch : TutorLight::Look },
        { bag ? TutorControl::PlaceOf(bag) : TutorBoard::PlaceOf(way->to), TutorLight::Goal, m_goal == Twin } };
}

void UI_TutorMergeDrag::OnTick()
{
    auto& lessons = UI_TutorManager::Instance();
    const auto way = Find();
    if (!way && m_goal == Any) // the player was quicker than the lesson, and has used the tool or put it away
        return lessons.ForceEndTutor();
    lessons.curMergeDragStartPos = way ? way->from : BoardCell();
    lessons.curMergeDragEndPos = way ? way->to : BoardCell();
}
