#include "game/offers/savingpot/SavingPotManager.h"
#include "base/GameConfig.h"
#include "base/TimeManager.h"
#include "engine/scene/Stage.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/panels/UISystem.h"

using DateText = Quelto::DateTimeOffsetString2JsonConverter;

static constexpr int openLevel = 6, days = 3; // days: a first jar stands so long, and any jar without a start or an end
static constexpr int keptJars = 4;
static constexpr auto jarsKey = "Pot_jars";

SavingPotManager::SavingPotManager()
{
    for (const Json& record : SaveUtils::GetList(jarsKey))
        if (const auto jar = Quelto::TryFromJson<Jar>(record))
            m_jars << *jar;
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
    else if (!pot.window.start.isValid())
        pot.window.start = pot.window.end.addDays(-days);
    row.Read("loopDay", pot.window.cycleDays);
    row.Read("Rate", pot.rate);
    row.Read("payID", pot.payID);
    return pot;
}

// Of the two jars the one that ends first. A jar that would never fill, or that the store can't sell, doesn't count.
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
    if (!SaveUtils::HasKey(jarsKey))
        ReadOldJar();
    ChooseRound(TimeManager::ServerUtcNow());
}

void SavingPotManager::ReadOldJar() // an older game saved a single jar, and the time when it did so
{
    const QDateTime lastSave = SaveUtils::GetDate("Pot_saveTime");
    if (!lastSave.isValid())
        return;
    ChooseRound(lastSave);
    if (m_pot.type == PotType::none)
        return;
    const bool isGems = m_pot.type == PotType::Gems;
    Jar& jar = m_jars.first();
    jar.value = SaveUtils::GetFloat(isGems ? "Pot_gemsValue" : "Pot_energyValue");
    jar.isBought = SaveUtils::GetBool(isGems ? "Pot_GemBuy" : "Pot_EnergyBuy");
    jar.hasShownFull = SaveUtils::GetBool("Pot_ShowPop");
    jar.hasShownCanBuy = SaveUtils::GetBool("Pot_ShowPop_canbuy");
    Save();
}

// A player's first jar stands for three days, whatever others have meanwhile. It doesn't count if the clock was ahead
// as it began.
void SavingPotManager::ChooseRound(const QDateTime& now)
{
    const QDateTime first = m_firstTime, firstEnd = first.addDays(days);
    const bool hasBegun = first.isValid() && first <= now, isFirst = hasBegun && now <= firstEnd;
    m_pot = potAt(isFirst ? first : now);
    if (isFirst || (hasBegun && m_pot.window.start <= firstEnd))
        m_pot.window = { .start = first, .end = firstEnd };
    if (m_pot.type == PotType::none)
        return;
    const Jar empty { m_pot.type, m_pot.window.start.toSecsSinceEpoch() };
    const auto known = std::ranges::find_if(
        m_jars, [&](const Jar& jar) { return jar.type == empty.type && jar.start == empty.start; });
    if (known == m_jars.end())
        m_jars.prepend(empty);
    else
        std::rotate(m_jars.begin(), known, known + 1);
    m_jars.resize(std::min<qsizetype>(m_jars.size(), keptJars));
}

void SavingPotManager::ToggleLevelToUnlock()
{
    if (TaskGoalsManager::Instance().curLevelIndex() != openLevel || m_firstTime.exists()
        || m_pot.type == PotType::none)
        return;
    m_firstTime = TimeManager::ServerUtcNow();
    m_jars.first().start = m_firstTime->toSecsSinceEpoch(); // what the player has saved so far stays in the jar
    ChooseRound(m_firstTime);
    Save();
}

bool SavingPotManager::IsOpenSavingPot() const
{
    return m_pot.type != PotType::none && TaskGoalsManager::Instance().curLevelIndex() >= openLevel
        && m_pot.window.Holds(TimeManager::ServerUtcNow()) && !IsBought();
}

// ---- What is in the jar

void SavingPotManager::Save() const
{
    SaveUtils::SetString(jarsKey, QString::fromStdString(Quelto::ToJson(m_jars).write()));
}

int SavingPotManager::CountOf(const Jar& jar)
{
    constexpr float dust = .001f; // ten tenths are a little more than one
    return std::clamp(int(std::ceil(jar.value - dust)), 0, PotMaxValue);
}

int SavingPotManager::GetPotValue() const { return m_pot.type == PotType::none ? 0 : CountOf(m_jars.first()); }

static void showOnce(bool& hasShown)
{
    if (hasShown)
        return;
    hasShown = true;
    UIPanelDataBase panel("UIPanel_SavingPot", UIShowLayer::Popup);
    panel.pause = .6; // seconds: a player who taps on a producer goes on tapping
    UISystem::Instance().AddToWaitShowList(panel);
}

void SavingPotManager::AddPotValue(CurrencyID currency, int cost)
{
    const auto fills = m_pot.type == PotType::Gems ? CurrencyID::Gems : CurrencyID::Energy;
    if (currency != fills || !IsOpenSavingPot())
        return;
    Jar& jar = m_jars.first();
    if (jar.value >= PotMaxValue)
        return;
    jar.value = std::min<float>(jar.value + cost / m_pot.rate, PotMaxValue);
    if (jar.value >= PotMaxValue)
        showOnce(jar.hasShownFull);
    else if (jar.value >= CanBuyValue)
        showOnce(jar.hasShownCanBuy);
    Save();
    DataRefreshAction();
}

// ---- Taking the jar home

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
    const PotType type = pack.SaveID == "PotGems" ? PotType::Gems : PotType::Energy;
    // The jar that was paid for: the last one that began before the pack's end. By now another may stand there.
    Jar* sold = nullptr;
    for (Jar& jar : m_jars)
        if (jar.type == type && jar.start < pack.refreshTime && (!sold || jar.start > sold->start))
            sold = &jar;
    if (!sold || sold->isBought)
        return;
    const MergeRewardItem paid = pack.RewardItems.value(0);
    const int more = CountOf(*sold) - paid.num;
    sold->isBought = true;
    Save();
    if (more > 0)
        GameManager::Instance().GiveRewardItem({ paid.name, more }, "Billing", stage().center());
    DataRefreshAction();
}

// ---- The cloud copy

Json SavingPotManager::GetSaveDataToFirestore() const
{
    return Json::Object { { "firstTime", DateText::Write(m_firstTime) }, { "jars", Quelto::ToJson(m_jars) } };
}

void SavingPotManager::SetSaveDataFromFirestore(const Json& data)
{
    if (!data.isObject())
        return;
    SaveUtils::SetString(jarsKey, QString::fromStdString(data["jars"].write()));
    if (const QDateTime first = DateText::Read(data["firstTime"]); first.isValid())
        m_firstTime = first;
}
