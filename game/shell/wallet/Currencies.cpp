/*
 * Keeps the amounts in memory and writes each change through to the save. Init() fills them, and
 * before that Spend() and Add() change nothing. Both go through Set() first, then deal with
 * reports, counters and achievements. Energy growth needs no running timer: RefreshEnergyValue()
 * works out whole units from the time since m_energySince, which is saved too, so time with the
 * game closed counts. A cloud copy goes only into the save, so Init() must follow
 * ResetData_ByFirestore().
 */
#include "game/shell/wallet/Currencies.h"
#include "base/AnalyticsUtil.h"
#include "base/AudioManager.h"
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/wallet/InfiniteEnergySystem.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/reports/LogUtils.h"
#include "ui/actions/UI_Manager.h"

using Quelto::ConvertExtensions::Parse, Quelto::ConvertExtensions::Text;
using DateText = Quelto::DateTimeOffsetString2JsonConverter;
using namespace std::chrono;

static constexpr auto energyStartKey = "Currency_EnergyCountDate";

// The currency's name in saved keys, the cloud copy, refresh groups and reports.
static QString nameOf(CurrencyID currency)
{
    // Indexed by the enum's number, so the order must match CurrencyID: Energy is 4 and finds
    // "Energy". Changing a name would lose the amount saved under it.
    static const char* const names[]
        = { "NONE", "Exp", "Coins", "Gems", "Energy", "Free", "AD", "GemsOrCoins", "Pay", "Needle" };
    return names[int(currency)];
}

namespace {
// What the wallet knows of a currency it holds. `start` applies when nothing is saved, and `sound`
// may be null.
struct Purse {
    CurrencyID currency;
    int start;
    AudioClipData AudioClipSO::*sound;
    AchievementType earned, spent;

    QString name() const { return nameOf(currency); }
    QString key() const { return "Currency_" + name(); }
};
}

static const Purse purses[] = {
    { CurrencyID::Coins, 100, &AudioClipSO::Get_Coins, AchievementType::getCoins, AchievementType::costCoins },
    { CurrencyID::Gems, 100, &AudioClipSO::Get_Gems, AchievementType::getDiamonds, AchievementType::costDiamonds },
    { CurrencyID::Energy, 100, &AudioClipSO::Get_Energy, AchievementType::none, AchievementType::costEnergy },
    { CurrencyID::Needle, 0, nullptr, AchievementType::none, AchievementType::none },
};

static const Purse* purseOf(CurrencyID currency)
{
    const auto* found = std::find_if(
        std::begin(purses), std::end(purses), [&](const Purse& purse) { return purse.currency == currency; });
    return found == std::end(purses) ? nullptr : found;
}

// RefreshCurrency() and HearCurrency() both take the group's name from here, so they can't drift
// apart.
static QString groupOf(CurrencyID currency) { return "RefreshCurrency_" + nameOf(currency); }

void RefreshCurrency(CurrencyID currency) { UI_Manager::InvokeRefreshEvent({}, groupOf(currency)); }

void HearCurrency(CurrencyID currency, QQuickItem* owner, std::function<void()> refresh)
{
    UI_Manager::RegisterRefreshEvent(
        owner, [refresh](const QString&) { refresh(); }, groupOf(currency));
}

Currencies& Currencies::Instance() { return single<Currencies>(); }

void Currencies::Init()
{
    for (const auto& purse : purses) {
        const int saved = SaveUtils::GetInt(purse.key(), purse.start);
        if (saved < 0)
            qWarning("%d %s were saved", saved, qPrintable(purse.name()));
        Set(purse.currency, std::max(saved, 0));
    }
    // Init() can run again after a cloud copy that had no date, so the old date must go first.
    m_energySince = {};
    if (SaveUtils::HasKey(energyStartKey))
        m_energySince = SaveUtils::FromTicks(SaveUtils::GetLong(energyStartKey));
    // Needs both the amounts and the date, since it credits the energy grown since the last
    // session.
    RefreshEnergyValue();
    for (const auto& purse : purses)
        RefreshCurrency(purse.currency);
}

void Currencies::Set(CurrencyID currency, int amount)
{
    // The currency must be one of the purses, because its key is taken from there without a check.
    m_amounts[currency] = amount;
    SaveUtils::SetInt(purseOf(currency)->key(), amount);
    if (currency == CurrencyID::Coins || currency == CurrencyID::Gems)
        guard("the phone's user properties", [&] { // a fault there mustn't stop a purchase between price and goods
            Quelto::BraxoSdk::Instance().SetUserProperty(nameOf(currency).toLower(), QString::number(amount));
        });
}

bool Currencies::CanAfford(CurrencyID currency, int cost) const
{
    // A currency that isn't held can't be afforded even at a cost of 0.
    return m_amounts.contains(currency) && m_amounts.value(currency) >= cost;
}

bool Currencies::CanAffordOrTip(CurrencyID currency, int cost)
{
    const bool can = CanAfford(currency, cost);
    if (!can)
        NotEnoughCoinsOrGems(currency);
    return can;
}

bool Currencies::Spend(CurrencyID currency, int cost, const QString& reason)
{
    const auto* purse = purseOf(currency);
    if (cost < 0)
        Quelto::LogUtils::LogErrorToSDK(
            QString("Charge error ,delta <0 ,delta:%1 CurrencyID:%2").arg(cost).arg(nameOf(currency)));
    // Zero is refused too, though without an error report, so false doesn't always mean that the
    // player has too little.
    if (cost <= 0)
        return false;
    // Endless energy: the caller gets true, but nothing is taken, tallied or announced through
    // `spent`.
    if (currency == CurrencyID::Energy && InfiniteEnergySystem::Instance().IsInInfiniteEnergy())
        return true;
    if (!purse || !m_amounts.contains(currency)) {
        Quelto::LogUtils::LogErrorToSDK(QString("spend error ,not Found CurrencyID:%1").arg(nameOf(currency)));
        return false;
    }
    if (!CanAffordOrTip(currency, cost))
        return false;

    const int left = m_amounts[currency] - cost;
    Set(currency, left);
    if (currency == CurrencyID::Energy) {
        // Energy is only tallied by reason here; TrickEnergy() reports the sums later. Other
        // currencies are reported with each purchase.
        m_energySpent[reason] += cost;
        // If the amount has just dropped below the limit, this starts the clock for growth.
        RefreshEnergyValue();
    } else
        AnalyticsUtil::spendVirtualCurrency(purse->name(), reason, cost, left);
    RefreshCurrency(currency);
    AchievementManager::Instance().UpdateAchievement(purse->spent, cost);
    // Sent last, when the amount is saved and the counters are refreshed, so listeners read the
    // new state.
    spent(currency, cost);
    return true;
}

bool Currencies::Add(CurrencyID currency, int addNum, const QString& reason, bool refreshUI)
{
    // The sum stops at the largest int: 5 below it, adding 20 adds 5. With no room left, Add()
    // returns false.
    const int before = m_amounts.value(currency), room = std::numeric_limits<int>::max() - before;
    if (addNum <= 0 || !m_amounts.contains(currency) || !room)
        return false;
    const auto& purse = *purseOf(currency);
    Set(currency, before + std::min(addNum, room));
    if (addNum <= room)
        AnalyticsUtil::earnVirtualCurrency(purse.name(), reason, addNum, before + addNum);
    if (purse.sound)
        AudioManager::PlayEffect(purse.sound);
    // Added energy may reach or pass the limit. Growth then stops, and the start date is dropped
    // so that time spent full earns nothing later.
    if (currency == CurrencyID::Energy && IsEnergyFull())
        CountEnergySince({});
    if (refreshUI)
        RefreshCurrency(currency);
    AchievementManager::Instance().UpdateAchievement(purse.earned, addNum);
    return true;
}

void Currencies::NotEnoughCoinsOrGems(CurrencyID currency)
{
    // A lack of energy or needles gives no event and no signal, so CanAffordOrTip() just returns
    // false for them.
    if (currency != CurrencyID::Coins && currency != CurrencyID::Gems)
        return;
    Quelto::AnalyticsUtils::TrackEvent(currency == CurrencyID::Coins ? "coins_lack" : "gems_lack");
    shortOf(currency);
}

void Currencies::CountEnergySince(const QDateTime& start)
{
    m_energySince = start;
    if (start.isValid())
        SaveUtils::SetLong(energyStartKey, SaveUtils::Ticks(start));
    else
        SaveUtils::DeleteKey(energyStartKey);
}

void Currencies::RefreshEnergyValue()
{
    // Before Init() energy would read as 0, and a new start date would overwrite the saved one,
    // losing the growth since then.
    if (m_amounts.isEmpty())
        return;
    const QDateTime now = TimeManager::ServerUtcNow();
    if (IsEnergyFull()) {
        // Checked first, so that a full purse doesn't touch the save at every call.
        if (IsCountingEnergy())
            CountEnergySince({});
    } else if (!IsCountingEnergy() || now < m_energySince) // `now` is earlier if the clock was set back
        CountEnergySince(now);
    else if (const qint64 grown = m_energySince.secsTo(now) / chargeEnergySeconds.count()) {
        // With 95 energy, a limit of 100 and 250 s gone, `grown` is 2: energy becomes 97 and the
        // start moves on by 240 s, so the other 10 s count towards the next one. The sum is 64
        // bits wide until it is capped, so a long absence can't overflow it.
        Set(CurrencyID::Energy, int(std::min<qint64>(Energy() + grown, MaxAutoAddCount_Energy())));
        CountEnergySince(IsEnergyFull() ? QDateTime() : m_energySince.addSecs(grown * chargeEnergySeconds.count()));
        RefreshCurrency(CurrencyID::Energy);
    }
}

milliseconds Currencies::NextAddEnergyDate() const
{
    if (!IsCountingEnergy())
        return {};
    // 30 s after the start this gives 120 + 1 - 30 = 91 s.
    return chargeEnergySeconds + 1s - milliseconds(m_energySince.msecsTo(TimeManager::ServerUtcNow()));
}

int Currencies::ReturnRecoveryEnergyTime() const
{
    if (IsEnergyFull() || !IsCountingEnergy())
        return 0;
    // One of the missing units is already growing, and NextAddEnergyDate() covers it. At 97 of 100
    // with 30 s gone: 2 * 120 + 91 = 331 s.
    const auto missing = MaxAutoAddCount_Energy() - Energy() - 1;
    return int((missing * chargeEnergySeconds + duration_cast<seconds>(NextAddEnergyDate())).count());
}

void Currencies::TrickEnergy()
{
    // The tally is emptied as it is taken, so no amount is reported twice.
    for (const auto& [reason, amount] : std::exchange(m_energySpent, {}).toStdMap())
        AnalyticsUtil::spendVirtualCurrency("Energy", reason, amount, Energy());
}

Json Currencies::GetData_ToFirestore() const
{
    Json data = Json::Object();
    for (const auto& purse : purses)
        data.set(purse.name().toStdString(), m_amounts.value(purse.currency));
    // Left out when energy isn't growing; ResetData_ByFirestore() then deletes the saved date.
    if (IsCountingEnergy())
        data.set("EnergyStartDate", DateText::Write(m_energySince));
    return data;
}

void Currencies::ResetData_ByFirestore(const Json& data)
{
    if (!data.isObject())
        return;
    // An amount that can't be parsed leaves the saved one as it is, unlike the date below, which
    // is deleted.
    for (const auto& purse : purses)
        if (const auto amount = Parse<int>(Text(data[purse.name().toStdString()])))
            SaveUtils::SetInt(purse.key(), *amount);
    const QDateTime start = DateText::Read(data["EnergyStartDate"]);
    if (start.isValid())
        SaveUtils::SetLong(energyStartKey, SaveUtils::Ticks(start));
    else
        SaveUtils::DeleteKey(energyStartKey);
}
