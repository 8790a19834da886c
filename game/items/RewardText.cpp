#include "game/items/RewardText.h"
#include "base/GameTable.h"
#include "game/items/CurrencyChest.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/RewardPack.h"

using Quelto::ConvertExtensions::Parse;

std::optional<MergeRewardItem> RewardText::TryParseMergeRewardItem(const QString& text)
{
    const auto parts = text.split(',');
    const auto count = parts.size() == 2 && !parts[0].isEmpty() ? Parse<int>(parts[1]) : std::nullopt;
    return count ? std::optional<MergeRewardItem>({ parts[0], *count }) : std::nullopt;
}

static void complain(const QString& text) { qCritical("data error！%s", qPrintable(text)); }

Rewards RewardText::ParseList(const QString& text)
{
    Rewards rewards;
    for (const auto& part : text.isEmpty() ? QStringList() : text.split(';'))
        if (const auto reward = TryParseMergeRewardItem(part))
            rewards << *reward;
        else
            complain(text);
    return rewards;
}

QString RewardText::WriteList(const Rewards& rewards)
{
    QStringList parts;
    for (const auto& reward : rewards)
        parts << QString("%1,%2").arg(reward.name).arg(reward.num);
    return parts.join(';');
}

Rewards RewardText::ReadCells(const TableRow& row, const std::string& column, int count)
{
    Rewards rewards;
    for (int i = 1; i <= count; ++i)
        if (const auto reward = TryParseMergeRewardItem(row.Text(column + std::to_string(i))))
            rewards << *reward;
    return rewards;
}

Rewards RewardText::FromPacks(const Quelto::RewardPackContainer& packs)
{
    Rewards rewards;
    for (const auto& pack : packs.Rewards())
        rewards << MergeRewardItem { pack.Name, pack.Num };
    return rewards;
}

QList<RewardText::Range> RewardText::GetBagDefinitionsWithRange(const QString& text)
{
    QList<Range> ranges;
    for (const auto& part : text.split(';')) {
        const auto pieces = part.split(',');
        if (pieces.size() != 2)
            continue;
        const QString &name = pieces[0], &amount = pieces[1];
        if (name != "energy" && name != "gems") {
            const int count = Parse<int>(amount).value_or(1);
            ranges << Range { name, count, count };
        } else if (const auto* chest = CurrencyChest::Find(amount)) {
            Range range { name, -1, -1 };
            for (const auto& entry : chest->rewardItemsList()) {
                const int count = entry.rewardItem.num;
                range.min = range.min < 0 ? count : std::min(range.min, count);
                range.max = std::max(range.max, count);
            }
            ranges << range;
        }
    }
    return ranges;
}
