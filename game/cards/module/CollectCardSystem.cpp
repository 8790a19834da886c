#include "game/cards/module/CollectCardSystem.h"
#include "base/GameConfig.h"
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "game/items/MergeItemDefinition.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/reports/AnalyticsUtils.h"
#include <QRegularExpression>

using DateText = Quelto::DateTimeOffsetString2JsonConverter;

static constexpr auto saveKey = "SaveKey_CollectCard";

CollectCardSystem& CollectCardSystem::Instance() { return single<CollectCardSystem>(); }

// ---- What there is

void CollectCardSystem::ReadTables()
{
    if (!m_cards.empty())
        return;
    for (const TableRow row : GameConfig::GetTable("CollectCards")) {
        const CollectCardDefinition card(row);
        const bool isPack = card.itemType == CollectCardDefinition::pond;
        const auto [place, isNew] = (isPack ? m_packs : m_cards).emplace(card.cardName, card);
        if (!isNew) {
            GameConfig::ReportRepeatedKey("CollectCards", card.cardName);
            continue;
        }
        if (!isPack && !card.cardTag.isEmpty())
            m_cardsByTag[card.cardTag] << card.cardName;
        if (card.itemType != CollectCardDefinition::common)
            continue;
        auto group = std::ranges::find(m_groups, card.groupName, &CardGroupData::groupName);
        if (group == m_groups.end())
            group = m_groups.insert(group, CardGroupData { card.groupName, card.key_GroupName, {} });
        group->cardList << &place->second;
    }
    for (const TableRow row : GameConfig::GetTable("Lootable_CollectCards")) {
        const PondDefinition pond(row);
        m_ponds[pond.pondName] = pond;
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

bool CollectCardSystem::IsOf(const QString& season, const QString& name) // "Season10_Town" is not of "Season1"
{
    return name.startsWith(season) && !(name + '_').at(season.size()).isDigit();
}

QList<const CardGroupData*> CollectCardSystem::GroupsOf(const QString& season) const
{
    QList<const CardGroupData*> groups;
    for (const auto& group : m_groups)
        if (IsOf(season, group.groupName))
            groups << &group;
    return groups;
}
QList<const CardGroupData*> CollectCardSystem::Groups() const { return GroupsOf(curSeason()); }

// ---- What the player has

int CollectCardSystem::Found(const CardGroupData& group) const
{
    return int(std::ranges::count_if(group.cardList, [this](auto* card) { return Has(card->cardName); }));
}

int CollectCardSystem::Found() const
{
    int found = 0;
    for (const auto* group : Groups())
        found += Found(*group);
    return found;
}

int CollectCardSystem::Total() const
{
    int total = 0;
    for (const auto* group : Groups())
        total += int(group->cardList.size());
    return total;
}

void CollectCardSystem::Receive(const CollectCardDefinition& card, int count)
{
    if (card.IsJoker()) {
        const JokeyCardSaveData joker { card.cardName, TimeManager::ServerUtcNow() };
        m_album.jokeyCardList << QList<JokeyCardSaveData>(count, joker);
        return;
    }
    if (!Has(card.cardName))
        m_album.newGetCardList << card.cardName;
    m_album.saveCardDic[card.cardName] += count;
    for (int copy = 0; copy < count; ++copy)
        Quelto::AnalyticsUtils::TrackEvent("collect_card", { { "label", card.cardName } });
}

void CollectCardSystem::AddCardByNameAndCount(const QString& name, int count)
{
    const auto* card = Card(name);
    if (!IsRunning() || !card || count < 1)
        return;
    Receive(*card, count);
    Save();
    changed();
    if (const auto* group = Group(card->groupName))
        TellIfComplete(*group);
}

bool CollectCardSystem::ReduceCard(const QString& card, int count) // a card without copies still counts as found
{
    if (!IsRunning() || count < 1 || Count(card) < count)
        return false;
    m_album.saveCardDic[card] -= count;
    Save();
    changed();
    return true;
}

bool CollectCardSystem::IsOwnNewThisGroup(const QString& name) const
{
    const auto* group = Group(name);
    return group && std::ranges::any_of(group->cardList, [this](auto* card) { return IsNewCard(card->cardName); });
}

void CollectCardSystem::TrySetCardNotNew(const QString& group)
{
    const auto isInGroup = [&](const QString& card) { return Card(card) && Card(card)->groupName == group; };
    if (!IsRunning() || !m_album.newGetCardList.removeIf(isInGroup))
        return;
    Save();
    newCardPointAction();
}

// ---- Saving. Lists and maps are texts in the record: {"season":"Season1","totalCards":"{\"Season1_Town_1\":2}",…}

static bool isWhole(const QString& record)
{
    const auto parse = [](const QString& text, Json::Fault& fault) { return Json::parse(text.toUtf8(), &fault); };
    Json::Fault fault;
    const Json all = parse(record, fault);
    for (const char* member : { "totalCards", "jokeyCard", "claimProgress", "newCard", "packs" })
        if (fault.what.empty() && all[member].isText())
            parse(all[member].toQString(), fault);
    return fault.what.empty() && all.isObject();
}

// Reads damaged records, too: a name counts wherever it stands beside its value.
CollectCardSystem::Album CollectCardSystem::ReadAlbum(QString record)
{
    using namespace Quelto::ConvertExtensions;
    static const QRegularExpression pair(R"re("([^"]+)"\s*:\s*"?([^"{}\[\],]*)(?=["{}\[\],]))re"),
        joker(R"re("jName"\s*:\s*"([^"]+)"\s*,\s*"jStartTime"\s*:\s*"([^"]+)")re"),
        listed(R"re("([^"]+)"\s*(?=[,\]]))re");
    record.remove('\\');
    Album album;
    QMap<QString, QString> values;
    for (const auto& one : pair.globalMatch(record))
        values[one.captured(1)] = one.captured(2);
    album.season = values.take("season");
    album.startTime = DateText::Read(values.take("startTime"));
    album.lastSendCardTime = DateText::Read(values.take("lastSendTime"));
    album.sendCardCountToday = Int(values.take("sendCountToday"));
    album.isOnlyShowDontHaveCard = values.take("isShowDontHave") != "false";
    album.hasClaimFinalReward = Bool(values.take("claimFinal"));
    album.curScore = std::max(0, Int(values.take("score")));
    album.isOver = values.remove("packs");
    for (const auto& [name, value] : values.asKeyValueRange()) // those left are cards, packs and groups
        if (const auto count = Parse<int>(value))
            (MergeItemDefinition::Find(name) ? album.packs : album.saveCardDic)[name] = std::max(0, *count);
        else if (value == "true" || value == "false")
            album.hasClaimGroupRewards[name] = value == "true";
    for (const auto& one : joker.globalMatch(record))
        if (const QDateTime date = DateText::Read(one.captured(2)); date.isValid())
            album.jokeyCardList << JokeyCardSaveData { one.captured(1), date };
    for (const auto& one : listed.globalMatch(record))
        if (album.saveCardDic.contains(one.captured(1)))
            album.newGetCardList << one.captured(1);
    return album;
}

QString CollectCardSystem::WriteAlbum(const Album& album)
{
    const auto text = [](const Json& json) { return Json(json.write()); };
    const auto textOf = [&](const auto& map) {
        Json::Object all;
        for (const auto& [name, value] : map.asKeyValueRange())
            all.emplace_back(name.toStdString(), value);
        return text(all);
    };
    Json::Array jokers;
    for (const auto& joker : album.jokeyCardList)
        jokers.push_back(
            Json::Object { { "jName", joker.jokeyCardName }, { "jStartTime", DateText::Write(joker.getCardTime) } });
    Json record = Json::Object {
        { "startTime", DateText::Write(album.startTime) },
        { "season", album.season },
        { "totalCards", textOf(album.saveCardDic) },
        { "lastSendTime", DateText::Write(album.lastSendCardTime) },
        { "sendCountToday", album.sendCardCountToday },
    };
    if (!jokers.empty())
        record.set("jokeyCard", text(jokers));
    record.set("isShowDontHave", album.isOnlyShowDontHaveCard);
    record.set("claimProgress", textOf(album.hasClaimGroupRewards));
    record.set("claimFinal", album.hasClaimFinalReward);
    record.set("newCard", text(Json::Array(album.newGetCardList.begin(), album.newGetCardList.end())));
    record.set("score", album.curScore);
    if (album.isOver)
        record.set("packs", textOf(album.packs));
    return QString::fromStdString(record.write());
}

void CollectCardSystem::Save() const { SaveUtils::SetString(saveKey, WriteAlbum(m_album)); }

void CollectCardSystem::Load()
{
    const QString record = SaveUtils::GetString(saveKey);
    m_album = ReadAlbum(record);
    if (record.isEmpty() || isWhole(record))
        return;
    SaveUtils::SetAside(saveKey);
    Save(); // so that the next start doesn't set the same damage aside again
}

Json CollectCardSystem::GetSaveDataToFirestore() const { return SaveUtils::GetString(saveKey); }

// A cloud copy without an album empties this one: its wallet lacks what this album has paid out.
void CollectCardSystem::SetSaveDataFromFirestore(const Json& record)
{
    m_lastAlbum = "";
    SaveUtils::SetString(saveKey, record.toQString());
    Load(); // mends a damaged record, and saves it
}
