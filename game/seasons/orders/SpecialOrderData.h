// What a collector asks for: one or two items, against a pack of cards or a joker.
#pragma once
#include "game/items/MergeRewardItem.h"
#include <QStringList>
#include <optional>

struct SpecialOrderData {
    static constexpr auto Normal = "normal", Week = "week";

    QString Type; // Normal: there always is one. Week: on Saturday and on Sunday there is another one for two hours
    Rewards NeedItems;   // one of each
    Rewards RewardItems; // one: the harder to make, the better
    int NPCIndex = 1;    // 1 to 11: who asks
    int Level = 1;       // the reward's level, 1 to 7

    QString Collector() const; // "Andrew": his figure's name

    // None: this game doesn't have such items.
    static std::optional<SpecialOrderData> Of(const QString& type, const QStringList& items, int npcIndex);
    static QList<int> LvList(); // the most points, in tenths, for which the first six rewards are paid

    // As it is saved: "normal--Candy_3;Drinks_4;--7". The reward follows from the items. None: damaged, or not of this
    // game.
    static std::optional<SpecialOrderData> Read(const QString& text);
    QString GetSaveString() const;
};
