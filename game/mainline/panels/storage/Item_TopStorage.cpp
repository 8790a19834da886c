#include "game/mainline/panels/storage/Item_TopStorage.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/board/controller/MergeController.h"
#include "game/items/MergeItemDefinition.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/FlyTargets.h"

REGISTER(Item_TopStorage)

static MergeItemPtr stored(const MergeItemDefinition& item)
{
    const auto* board = MergeMapData::Open();
    return board ? board->topStorePackList.find(item.PrefabName) : nullptr;
}

void Item_TopStorage::SetData(const MergeItemDefinition& item)
{
    m_item = &item;
    t_level->SetText(Localization::Translate("Obj/Item/Info/Level", { QString::number(item.TopStoreLevel) }));
    onClick = [this] { Take(); };
    Refresh();
}

void Item_TopStorage::Refresh()
{
    const bool isLocked = PlayerData::Instance().curLevelIndex < m_item->TopStoreLevel;
    trans_lock->setVisible(isLocked);
    cell->SetIcon(isLocked ? QString() : AssetSystem::PictureOfItem(m_item->PrefabName));
    cell->setOpacity(isLocked || stored(*m_item) ? 1 : .6);
}

void Item_TopStorage::Take()
{
    auto* board = MergeController::CurrentController();
    if (const auto item = stored(*m_item); item && board)
        board->TakeFromStore(item, FlyTargets::MiddleOf(this));
    Refresh();
}
