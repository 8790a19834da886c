#include "game/offers/savingpot/SavingPotManager.h"
#include "base/GameConfig.h"
#include "base/TimeManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "ui/panels/UISystem.h"

static constexpr int openLevel = 6, days = 3; // of a player's first one, and where its end isn't told

SavingPotManager::SavingPotManager()
{
    Currencies::Instance().spent.listen(nullptr, [this](auto currency, int cost) { AddPotValue(currency, cost); });
}

// ---- Rounds

static SavingPotDefinition read(PotType type, const Json& record)
{
    SavingPotDefinition pot { .type = type };
    const TableRow row(record);
    row.Read("startTime", pot.window.start);
    if (!row.Read("endTime", pot.window.end) && pot.window.start.isValid())
        pot.window.end = pot.window.start.addDays(days);
    row.Read("loopDay", pot.window.cycleDays);
    row.Read("Rate", pot.rate);
    row.Read("payID", pot.payID);
    return pot;
}

// Of both jars the one that ends first. None is there that would never fill, or that the store can't sell.
static SavingPotDefinition potAt(const QDateTime& time)
{
    SavingPotDefinition next;
    const auto remote = GameConfig::GetRemote("SavingPotGift");
    if (!remote)
        return next;
    for (const auto& [type, name] : { std::pair(PotType::Energy, "energy"), { PotType::Gems, "gems" } }) {
        const Json record = Json::parse(TableRow(*remote).Text(name).toUtf8());
        auto pot = read(type, record);
        const int round = pot.window.Round(time);
        pot.window = pot.window.At(round);
        const bool isGood = round >= 0 && pot.rate > 0 && pot.payID > 0;
        if (isGood && (next.type == PotType::none || pot.window.end <= next.window.end))
            next = pot;
    }
    return next;
}

SavingPotManager& SavingPotManager::Instance() { return single<SavingPotManager>(); }

void SavingPotManager::Init()
{
    ChooseRound();
    if (m_pot.type != PotType::none && m_lastSave.get() < m_pot.window.start)
        Clear();
}

// A player's first three days with a jar are his own, whatever the others have meanwhile.
void SavingPotManager::ChooseRound()
{
    const QDateTime now = TimeManager::ServerUtcNow(), first = m_firstTime;
    const QDateTime firstEnd = first.isValid() ? first.addDays(days) : QDateTime();
    const bool isFirst = first.isValid() && now <= firstEnd;
    m_pot = potAt(isFirst ? first : now);
    m_jar = m_pot.type == PotType::Gems ? &m_gems : &m_energy;
    if (isFirst || (first.isValid() && m_pot.window.start <= firstEnd))
        m_pot.window = { .start = first, .end = firstEnd };
}

void SavingPotManager::ToggleLevelToUnlock()
{
    if (TaskGoalsManager::Instance().curLevelIndex() != openLevel || m_firstTime.exists()
        || m_pot.type == PotType::none)
        return;
    m_firstTime = TimeManager::ServerUtcNow();
    ChooseRound();
    Save(); // what he has saved on the way stays in it
}

bool SavingPotManager::IsOpenSavingPot() const
{
    return m_pot.type != PotType::none && TaskGoalsManager::Instance().curLevelIndex() >= openLevel
        && m_pot.window.Holds(TimeManager::ServerUtcNow()) && !IsBought();
}

// ---- What is in it

void SavingPotManager::Save() { m_lastSave = TimeManager::ServerUtcNow(); }

void SavingPotManager::Clear()
{
    for (auto* jar : { &m_energy, &m_gems }) {
        jar->value = 0;
        jar->isBought = false;
    }
    m_hasShownFull = false;
    m_hasShownCanBuy = false;
    Save();
}

int SavingPotManager::GetPotValue() const
{
    constexpr float dust = .001f; // ten tenths are a little more than one
    return m_pot.type == PotType::none ? 0 : std::clamp(int(std::ceil(m_jar->value - dust)), 0, PotMaxValue);
}

static void showOnce(Saved<bool>& hasShown)
{
    if (hasShown)
        return;
    hasShown = true;
    UIPanelDataBase panel("UIPanel_SavingPot", UIShowLayer::Popup);
    panel.pause = .6; // who taps on a producer goes on tapping
    UISystem::Instance().AddToWaitShowList(panel);
}

void SavingPotManager::AddPotValue(CurrencyID currency, int cost)
{
    const auto fills = m_pot.type == PotType::Gems ? CurrencyID::Gems : CurrencyID::Energy;
    auto& value = m_jar->value;
    if (currency != fills || value >= PotMaxValue || !IsOpenSavingPot())
        return;
    value = std::min<float>(value + cost / m_pot.rate, PotMaxValue);
    Save();
    if (value >= PotMaxValue)
        showOnce(m_hasShownFull);
    else if (value >= CanBuyValue)
        showOnce(m_hasShownCanBuy);
    DataRefreshAction();
}

// ---- Taking it home

PayPackDefinition SavingPotManager::Pack() const
{
    const bool isGems = m_pot.type == PotType::Gems;
    return { .SaveID = isGems ? "PotGems" : "PotEnergy",
        .PayIdText = QString::number(m_pot.payID),
        .RewardItems = { { isGems ? "gems" : "energy", GetPotValue() } },
        .Cost = 1.99f,
        .refreshTime = GetEndTime().toSecsSinceEpoch() };
}

void SavingPotManager::Bought(const PayPackDefinition& pack)
{
    const bool isThisOne = pack.SaveID == Pack().SaveID && pack.refreshTime > m_pot.window.start.toSecsSinceEpoch();
    if (!isThisOne || !IsOpenSavingPot())
        return; // an older one, which comes late: this one is still to be had
    m_jar->isBought = true;
    Save();
    DataRefreshAction();
}
