// Rewards for a played game, written as tables do: coins,100;Desserts_2,1
#include "app/drive/DriveCommand.h"
#include "engine/Stage.h"
#include "game/items/RewardText.h"
#include "game/shell/GameManager.h"

static const DriveCommand commands[] {
    { "give", "REWARDS: a popup shows them, like coins,100;Desserts_2,1",
        [](Drive&, const DriveText& rewards) {
            GameManager::Instance().GiveRewardItem(RewardText::ParseList(rewards.text), "drive");
        } },
    { "drop", "REWARDS: they fly from the middle of the screen",
        [](Drive&, const DriveText& rewards) {
            GameManager::Instance().GiveRewardItem(RewardText::ParseList(rewards.text), "drive", stage().center());
        } },
};
