// The chests of one kind by their numbers, from 1 on. The player opens one after the other.
#pragma once
#include "base/GameConfig.h"
#include "engine/wiring/Single.h"
#include "game/items/RewardText.h"
#include <QMap>

template <class Chest> struct ChestLadder : QMap<int, Chest> {
    static const Chest* Find(int id)
    {
        const auto& chests = single<ChestLadder>();
        const auto found = chests.find(id);
        return found == chests.end() ? nullptr : &*found;
    }

    // `readCondition` reads what opens the chest, which differs from kind to kind.
    static void Load(const QString& table, void (*readCondition)(const TableRow&, Chest&))
    {
        auto& chests = single<ChestLadder>() = {};
        for (const TableRow row : GameConfig::GetTable(table)) {
            Chest chest;
            if (!row.Read("ID", chest.Id))
                continue;
            if (chests.contains(chest.Id)) {
                GameConfig::ReportRepeatedKey(table, QString::number(chest.Id));
                continue;
            }
            readCondition(row, chest);
            chest.rewardItemList = RewardText::ReadCells(row, "Reward", 6);
            chests[chest.Id] = chest;
        }
    }
};
