#include "game/cards/module/CollectCardSystem.h"
#include "base/GameConfig.h"

void CollectCardSystem::ReadTables()
{
    for (const TableRow row : GameConfig::GetTable("CollectCards")) {
        const CollectCardDefinition card(row);
        auto& all = card.itemType == CollectCardDefinition::pond ? m_packs : m_cards;
        const auto [place, isNew] = all.emplace(card.cardName, card);
        if (!isNew)
            GameConfig::ReportRepeatedKey("CollectCards", card.cardName);
        else if (card.itemType == CollectCardDefinition::common) {
            auto group = std::ranges::find(m_groups, card.groupName, &CardGroupData::groupName);
            if (group == m_groups.end())
                group = m_groups.insert(group, CardGroupData { card.groupName, card.key_GroupName, {} });
            group->cardList << &place->second;
        }
    }
}

static const CollectCardDefinition* find(const std::map<QString, CollectCardDefinition>& all, const QString& name)
{
    const auto found = all.find(name);
    return found == all.end() ? nullptr : &found->second;
}
const CollectCardDefinition* CollectCardSystem::Card(const QString& name) const { return find(m_cards, name); }
const CollectCardDefinition* CollectCardSystem::Pack(const QString& name) const { return find(m_packs, name); }

const CardGroupData* CollectCardSystem::Group(const QString& name) const
{
    const auto group = std::ranges::find(m_groups, name, &CardGroupData::groupName);
    return group == m_groups.end() ? nullptr : &*group;
}

QList<const CardGroupData*> CollectCardSystem::Groups() const
{
    QList<const CardGroupData*> groups;
    for (const auto& group : m_groups)
        if (group.groupName.startsWith(curSeason()))
            groups << &group;
    return groups;
}
