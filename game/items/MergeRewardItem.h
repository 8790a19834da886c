// So many of something: what an order asks for, what a chest holds, what the player is given. The name is the key of an
// item on the board, or one of the words below: a currency, a counter, or goods of another feature.
#pragma once
#include <QString>
#include <optional>

struct MergeRewardItem {
    QString name;
    int num = 0;       // "InfiniteEnergy" counts in seconds
    QString source {}; // for reports: where the player got it

    bool IsValidReward() const { return !name.isEmpty() && num > 0; }
    int MostAtOnce() const; // the largest number given at once, whatever a table says
    bool operator==(const MergeRewardItem&) const = default;

    void Members(auto& member) // the fields in saved games and in messages
    {
        member("name", name);
        member("num", num);
        auto known = source.isNull() ? std::nullopt : std::optional(source);
        member("source", known);
        source = known.value_or(QString());
        bool isCurrency = IsCurrency(); // written for those who read it; never read back
        member("IsCurrency", isCurrency);
    }

    // Currencies and counters. Small and capital letters count as the same.
    bool IsRewardGems() const { return Is("gems"); }
    bool IsRewardCoins() const { return Is("coins"); }
    bool IsRewardExp() const { return Is("exp"); }
    bool IsRewardEnergy() const { return Is("energy"); }
    bool IsNeedle() const { return Is("needle"); }
    bool IsRewardLove() const { return Is("love"); }
    bool IsRewardBranchPoint() const { return Is("points"); }
    bool IsRewardSubEXP() const { return Is("SubEXP"); }
    bool IsInfiniteEnergyTime() const { return Is("InfiniteEnergy"); }
    bool IsCurrency() const;

    // Goods of other features. Here capital letters count.
    bool IsCollectCardItem() const { return name.startsWith("Season") || name.startsWith("Joker_"); }
    bool IsAvatarItem() const { return name.startsWith("Avatar"); }
    bool IsDressNpcSkin() const { return name.startsWith("DressNpc_"); }
    bool IsActiveItem() const; // goods of the tile-match game

    bool IsRewardPrefab() const;          // the template that shows it has the same name
    QString ShowRewardPrefabName() const; // the key of the template that shows it
    QString ShowRewardCountTxt() const;   // the count as the player reads it; time in minutes, "30min"

private:
    bool Is(const char* word) const { return !name.compare(QLatin1StringView(word), Qt::CaseInsensitive); }
};
using Rewards = QList<MergeRewardItem>;
