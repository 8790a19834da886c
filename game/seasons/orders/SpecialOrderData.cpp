#include "game/seasons/orders/SpecialOrderData.h"
#include "game/items/MergeItemDefinition.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/ConvertExtensions.h"

static const QStringList collectors { "Alex", "Rozez", "Andrew", "Benjamin", "George", "Lena", "Lily", "Max", "Robert",
    "Victoria", "William" };

QString SpecialOrderData::Collector() const { return collectors.value(NPCIndex - 1); }

QList<int> SpecialOrderData::LvList()
{
    const auto set = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_String("specialorderlvlist");
    QList<int> levels;
    for (const QString& part : set.split(';'))
        if (const auto points = Quelto::ConvertExtensions::Parse<int>(part))
            levels << *points;
    const bool isAscending = std::ranges::adjacent_find(levels, std::greater_equal()) == levels.end();
    return levels.size() == 6 && levels[0] > 0 && isAscending ? levels : QList { 150, 280, 500, 720, 1000, 1500 };
}

std::optional<SpecialOrderData> SpecialOrderData::Of(const QString& type, const QStringList& items, int npcIndex)
{
    static constexpr const char* rewards[] { "Season_Pack1", "Season_Pack2", "Season_Pack3", "Season_Pack4",
        "Season_Pack5", "Joker_Card", "Joker_GoldenCard" };
    if ((type != Normal && type != Week) || items.isEmpty() || items.size() > 2)
        return {};
    SpecialOrderData order { .Type = type, .NPCIndex = std::clamp(npcIndex, 1, int(collectors.size())) };
    int points = 0;
    for (const QString& name : items) {
        const auto* item = MergeItemDefinition::Find(name);
        if (!item || item->BatterPassExp < 1)
            return {};
        points += 10 * item->BatterPassExp;
        order.NeedItems << MergeRewardItem { name, 1 };
    }
    const auto levels = LvList();
    const auto level = std::ranges::lower_bound(levels, points) - levels.begin();
    order.Level = int(level) + 1;
    order.RewardItems << MergeRewardItem { rewards[level], 1 };
    return order;
}

std::optional<SpecialOrderData> SpecialOrderData::Read(const QString& text)
{
    const auto parts = text.split("--");
    if (parts.size() != 3)
        return {};
    QStringList items = parts[1].split(';', Qt::SkipEmptyParts);
    items.removeDuplicates();
    return Of(parts[0], items, parts[2].toInt());
}

QString SpecialOrderData::GetSaveString() const
{
    QString items;
    for (const auto& item : NeedItems)
        items += item.name + ';';
    return Type + "--" + items + "--" + QString::number(NPCIndex);
}
