// Plays the main line without its merging, and opens any panel without the way to it.
#include "app/drive/DriveCommand.h"
#include "engine/data/Catalogue.h"
#include "engine/scene/Stage.h"
#include "game/board/model/MergeMapData.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "ui/panels/UISystem.h"

static void Serve(Drive&)
{
    auto* board = MergeMapData::Open();
    if (!board)
        throw DriveFault("no board is open");
    auto& line = TaskGoalsManager::Instance();
    for (const QString& id : QStringList(line.leftTaskIdList())) {
        const auto* order = TaskGoalsDefinition::Find(id); // null: the table has no such order any more
        for (const auto& wanted : order ? order->needItemList : Rewards())
            for (int i = 0; i < wanted.num; ++i)
                if (const auto item = MergeItemData::Create(wanted.name)) // null: the table has no such item any more
                    board->storePackList.insert(item);
        if (const auto delivered = line.CompleteTask(id))
            GameManager::Instance().GiveRewardItem_anim(delivered->rewards, stage().center());
    }
    board->AddOrRemoveItemData();
}

static void Level(Drive&, double number)
{
    auto& line = TaskGoalsManager::Instance();
    const int level = int(number);
    if (level < 1 || level > line.PlayerMaxLevel())
        throw DriveFault(QString("there are levels 1 to %1").arg(line.PlayerMaxLevel()));
    line.SetSaveDataFromFirestore(
        Json::Object { { "level", level }, { "finalTask", "" }, { "completeAll", false }, { "keptOpen", "" } });
    line.changeLevelAction(level); // tells all features that a new level has begun
}

static const DriveCommand orderCommands[] {
    { "level", "NUMBER: the main line goes on from there", Level },
    { "serve", "every open order is served, whatever it wants; the board shows it when it opens again", Serve },
    { "show", "PANEL: opens by its name, in front",
        [](Drive&, const QString& name) {
            if (!catalogue().has(name))
                throw DriveFault("there is no panel '" + name + "'");
            UISystem::Instance().ShowUI(UIPanelDataBase(name, UIShowLayer::TopPopup));
        } },
};
