// Rewards as tables and remote values write them: "coins,100", and lists of them "coins,100;gems,5".
#pragma once
#include "game/items/MergeRewardItem.h"
#include <optional>

class TableRow;
namespace Quelto {
class RewardPackContainer;
}

namespace RewardText {

std::optional<MergeRewardItem> TryParseMergeRewardItem(const QString& text); // spaces stay in the name
Rewards ParseList(const QString& text);                                      // leaves out parts that can't be read
QString WriteList(const Rewards& rewards);
// Reads columns like "Reward1" to "Reward6"; leaves out cells that can't be read.
Rewards ReadCells(const TableRow& row, const std::string& column, int count);

Rewards FromPacks(const Quelto::RewardPackContainer& packs); // what a letter or a code brings

// What a bag may hold, as its tip shows it. Energy and gems may name a currency chest in place of a count.
struct Range {
    QString name;
    int min, max;
    bool operator==(const Range&) const = default;
};
QList<Range> GetBagDefinitionsWithRange(const QString& text);

}
