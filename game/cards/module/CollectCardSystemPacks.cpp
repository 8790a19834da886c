// What comes out of a pack.
#include "engine/run/Random.h"
#include "game/cards/module/CollectCardSystem.h"

QStringList CollectCardSystem::OpenCardPackage(const QString& name, const std::function<bool()>& takeOut)
{
    const auto* pack = Pack(name);
    const QStringList cards = IsRunning() && pack ? Draw(*pack) : QStringList();
    if (cards.isEmpty() || !takeOut())
        return {};
    for (const QString& card : cards)
        Receive(*Card(card), 1);
    Save();
    changed();
    return cards;
}

void CollectCardSystem::CheckCompleteGroupByOpenPackage()
{
    for (const auto* group : Groups())
        TellIfComplete(*group);
}

const PondDefinition* CollectCardSystem::PondOf(const CollectCardDefinition& pack, const QString& season) const
{
    const QString ponds = "Lootable_Season" + QString(season).remove("Season");
    const auto pond = m_ponds.find(QString(pack.pondName).replace("Lootable_Season", ponds));
    return pond == m_ponds.end() ? nullptr : &pond->second;
}

// The cards of a pack are all different. First comes one of each tag that the pond always gives, then others by chance;
// if they are still too few, both again.
QStringList CollectCardSystem::Draw(const CollectCardDefinition& pack) const
{
    const auto* pond = PondOf(pack, curSeason());
    if (!pond)
        return {};
    QStringList cards;
    const auto drawOf = [&](const QString& tag) {
        QStringList left = m_cardsByTag.value(tag);
        left.removeIf([&](const QString& card) { return cards.contains(card); });
        if (!left.isEmpty())
            cards << left[chance().below(int(left.size()))];
    };
    for (int round = 0; round < 10 && cards.size() < pack.createCount; ++round) {
        for (const QString& tag : pond->defaultCardTagList)
            if (cards.size() < pack.createCount)
                drawOf(tag);
        for (auto lacking = pack.createCount - cards.size(); lacking > 0; --lacking)
            drawOf(DrawTag(*pond));
    }
    return cards;
}

static QString drawByWeight(const QList<RandomCardWithWidget>& entries) // empty: no entry has a weight
{
    if (entries.size() == 1)
        return entries[0].cardTag;
    int sum = 0;
    for (const auto& entry : entries)
        sum += entry.weight;
    int drawn = chance().below(sum) + 1;
    for (const auto& entry : entries)
        if ((drawn -= entry.weight) <= 0)
            return entry.cardTag;
    return {};
}

QString CollectCardSystem::DrawTag(const PondDefinition& pond, int depth) const
{
    const QString tag = drawByWeight(pond.randomCardTagList);
    const auto next = m_ponds.find(tag); // an entry may name another pond in place of a tag
    return m_cardsByTag.contains(tag) || next == m_ponds.end() || depth == 10 ? tag : DrawTag(next->second, depth + 1);
}
