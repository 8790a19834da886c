// So many of something: what an order asks for, what a chest holds, what the player is given. The name is the key of an
// item on the board, or one of the words below: a currency, a counter, or goods of another feature.
#pragma once
#include <QString>
#include <optional>

struct MergeRewardItem {
    QString name;
    int num = 0;       // of "InfiniteEnergy": seconds
    QString source {}; // where it comes from, for reports

    bool IsValidReward() const { return !name.isEmpty() && num > 0; }
    int MostAtOnce() const; // no more of it is given, whatever a table says
    bool operator==(const MergeRewardItem&) const = default;

    void Members(auto& member) // as it is saved, and sent
    {
        member("name", name);
        member("num", num);
        auto known = source.isNull() ? std::nullopt : std::optional(source);
        member("source", known);
        source = known.value_or(QString());
        bool isCurrency = IsCurrency(); // for others to see
        member("IsCurrency", isCurrency);
    }

    // Currencies and counters, in small or capital letters.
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
    bool IsActiveItem() const; // of the tile-match game

    bool IsRewardPrefab() const;          // shown as an item; needles, SubEXP and InfiniteEnergy are too
    QString ShowRewardPrefabName() const; // of the template that shows it
    QString ShowRewardCountTxt() const;   // of time: in minutes, "30min"

private:
    bool Is(const char* word) const { return !name.compare(QLatin1StringView(word), Qt::CaseInsensitive); }
};
using Rewards = QList<MergeRewardItem>;
