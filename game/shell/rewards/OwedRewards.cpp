#include "game/shell/rewards/OwedRewards.h"
#include "base/SaveUtils.h"
#include "engine/data/Store.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/Item_Reward.h"
#include "game/shell/rewards/UIPanel_ShowRewards.h"
#include "ui/panels/UISystem.h"

static constexpr auto saveKey = "OwedRewards";

OwedRewards& OwedRewards::Instance() { return single<OwedRewards>(); }

OwedRewards::OwedRewards()
{
    beforeLanding().listen(nullptr, [this] { SaveChanges(); });
}

OwedRewards::~OwedRewards() { SaveChanges(); }

QList<OwedRewards::Parcel>& OwedRewards::Parcels()
{
    if (m_parcels)
        return *m_parcels;
    m_parcels.emplace();
    const auto rewardOf = [](const Json& saved) {
        return MergeRewardItem { saved["name"].toQString(), int(saved["num"].toInt()) };
    };
    for (const Json& one : SaveUtils::GetList(saveKey)) {
        Parcel parcel { ++m_lastId, {}, one["season"].toQString(), MergeLevelType(one["board"].toInt()),
            one["desc"].toQString() };
        for (const Json& reward : one["rewards"].array())
            parcel.rewards << rewardOf(reward);
        if (one.find("name")) // a single reward, all that is left of a damaged parcel
            parcel.rewards << rewardOf(one);
        *m_parcels << parcel;
    }
    return *m_parcels;
}

Json OwedRewards::GetSaveDataToFirestore()
{
    Json all = Json::Array();
    for (const auto& parcel : Parcels()) {
        Json rewards = Json::Array();
        for (const auto& reward : parcel.rewards)
            rewards.add(Json::Object { { "name", reward.name }, { "num", reward.num } });
        Json one = Json::Object { { "season", parcel.season }, { "board", int(parcel.levelType) },
            { "rewards", std::move(rewards) } };
        if (!parcel.desc.isEmpty())
            one.set("desc", parcel.desc);
        all.add(std::move(one));
    }
    return all;
}

void OwedRewards::SetSaveDataFromFirestore(const Json& data)
{
    m_isChanged = false; // what this game owed goes with it, and must not replace what the copy owes
    m_parcels.reset();
    if (data.isArray())
        SaveUtils::SetString(saveKey, QString::fromStdString(data.write()));
}

void OwedRewards::SaveChanges()
{
    if (std::exchange(m_isChanged, false))
        SaveUtils::SetString(saveKey, QString::fromStdString(GetSaveDataToFirestore().write()));
}

static auto find(auto& rewards, const QString& name)
{
    return std::find_if(rewards.begin(), rewards.end(), [&](auto& one) { return one.name == name; });
}

static Rewards sorted(const Rewards& rewards)
{
    Rewards sorted;
    for (const bool currencies : { false, true })
        for (const auto& reward : rewards) {
            if (!reward.IsValidReward() || reward.IsCurrency() != currencies)
                continue;
            auto same = find(sorted, reward.name);
            if (same == sorted.end())
                same = sorted.insert(same, { reward.name });
            same->num = int(std::min<qint64>(qint64(same->num) + reward.num, same->MostAtOnce()));
        }
    return sorted;
}

OwedRewards::Ticket OwedRewards::Owe(
    const Rewards& rewards, const QString& season, MergeLevelType levelType, const QString& desc)
{
    const Rewards content = sorted(rewards);
    if (content.isEmpty())
        return {};
    Parcels() << Parcel { ++m_lastId, content, season, levelType, desc };
    m_isChanged = true;
    const auto ticket = std::make_shared<const int>(m_lastId);
    m_tickets[m_lastId] = ticket;
    return ticket;
}

void OwedRewards::Keep(const MergeRewardItem& reward, const QString& season, MergeLevelType levelType)
{
    Parcels() << Parcel { ++m_lastId, { reward }, season, levelType };
    m_isChanged = true;
}

void OwedRewards::KeepForHome(const Rewards& rewards, const QString& season, const QString& desc)
{
    if (const auto ticket = Owe(rewards, season, MergeLevelType::mainLine, desc))
        m_tickets.remove(*ticket);
}

bool OwedRewards::ShowNext()
{
    const auto next = std::ranges::find_if(
        Parcels(), [this](auto& parcel) { return !parcel.desc.isEmpty() && !m_tickets.contains(parcel.id); });
    if (next == Parcels().end())
        return false;
    const auto ticket = std::make_shared<const int>(next->id);
    m_tickets[next->id] = ticket;
    // A parcel with nothing to show is given at the end of this frame.
    if (std::ranges::any_of(next->rewards, Item_Reward::CanShow))
        UISystem::Instance().AddToWaitShowList(ShowRewardsData(ticket, false, {}, next->desc));
    return true;
}

const OwedRewards::Parcel* OwedRewards::Find(int id)
{
    auto& parcels = Parcels();
    const auto found = std::find_if(parcels.begin(), parcels.end(), [&](auto& parcel) { return parcel.id == id; });
    return found == parcels.end() ? nullptr : &*found;
}

void OwedRewards::Give(int id, const QString& name, int num)
{
    auto* parcel = const_cast<Parcel*>(Find(id));
    const auto reward = parcel ? find(parcel->rewards, name) : Rewards::iterator();
    if (!parcel || reward == parcel->rewards.end())
        return;
    const MergeRewardItem given { name, std::min(num, reward->num) };
    const QString season = given.IsCurrency() ? QString() : parcel->season; // reports name no reason for currencies
    const auto levelType = parcel->levelType;
    reward->num -= given.num;
    if (!reward->num)
        parcel->rewards.erase(reward);
    if (parcel->rewards.isEmpty())
        Parcels().removeIf([&](auto& one) { return one.id == id; });
    m_isChanged = true;
    // Struck off first: the reward's route may lead back here.
    GameManager::Instance().GiveRewardItem(given, season, {}, { .needFlyCurrency = false, .levelType = levelType });
}

void OwedRewards::GiveRest(int id)
{
    if (const auto* parcel = Find(id))
        for (const auto& reward : Rewards(parcel->rewards))
            Give(id, reward.name, reward.num);
}

void OwedRewards::GiveAll()
{
    for (const auto& parcel : QList(Parcels()))
        if (parcel.desc.isEmpty() && !m_tickets.contains(parcel.id))
            GiveRest(parcel.id);
}

void OwedRewards::GiveLeftOver()
{
    for (const auto& [id, ticket] : QMap(m_tickets).asKeyValueRange())
        if (ticket.expired()) {
            m_tickets.remove(id);
            GiveRest(id);
        }
}
