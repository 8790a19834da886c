// Gives a played game rewards, written as tables do: coins,100;Desserts_2,1. Also opens the tips that explain items.
#include "app/drive/DriveCommand.h"
#include "engine/scene/Stage.h"
#include "game/items/RewardText.h"
#include "game/shell/GameManager.h"
#include "game/shell/tips/ItemTips.h"

static const DriveCommand rewardCommands[] {
    { "give", "REWARDS: a popup shows them, like coins,100;Desserts_2,1",
        [](Drive&, const DriveText& rewards) {
            GameManager::Instance().GiveRewardItem(RewardText::ParseList(rewards.text), "drive");
        } },
    { "drop", "REWARDS: they fly from the middle of the screen",
        [](Drive&, const DriveText& rewards) {
            GameManager::Instance().GiveRewardItem(RewardText::ParseList(rewards.text), "drive", stage().center());
        } },
    { "tip", "ITEM: what its info button opens",
        [](Drive&, const DriveText& key) {
            const auto* item = MergeItemDefinition::Find(key.text);
            if (!item)
                throw DriveFault("there is no item '" + key.text + "'");
            ShowItemTip(*item);
        } },
};
