// Rewards as tables and remote values write them: "coins,100", and lists of them "coins,100;gems,5".
#pragma once
#include "game/items/MergeRewardItem.h"
#include <optional>

class TableRow;
namespace Quelto {
class RewardPackContainer;
}

namespace RewardText {

std::optional<MergeRewardItem> TryParseMergeRewardItem(const QString& text); // nothing is trimmed off the name
Rewards ParseList(const QString& text);                                      // without the parts that can't be read
QString WriteList(const Rewards& rewards);
Rewards ReadCells(const TableRow& row, const std::string& column, int count); // "Reward1" to "Reward6"; the same

Rewards FromPacks(const Quelto::RewardPackContainer& packs); // of a letter or a code

// What a bag may hold, for showing it. Its energy and gems name a currency chest in place of a count.
struct Range {
    QString name;
    int min, max;
    bool operator==(const Range&) const = default;
};
QList<Range> GetBagDefinitionsWithRange(const QString& text);

}
