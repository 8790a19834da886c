#include "game/shell/player/AchievementManager.h"
#include "base/ExtensionTool.h"
#include "base/GameConfig.h"
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "engine/wiring/Guard.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/data/ConvertExtensions.h"

static constexpr auto saveKey = "SaveKey_Achievement";

// What the table calls each AchievementType. The totals are saved by these names, too.
static const char* const names[] = { "", "level", "getCoins", "getDiamonds", "costCoins", "costDiamonds", "costEnergy",
    "unlockBubble", "speedCharge", "chapter", "warehouse" };

static bool countsUp(AchievementType kind)
{
    return kind >= AchievementType::getCoins && kind <= AchievementType::speedCharge;
}

AchievementManager& AchievementManager::Instance() { return single<AchievementManager>(); }

void AchievementManager::LoadTable()
{
    auto& goals = Instance().m_goals = {};
    for (const TableRow row : GameConfig::GetTable("Achievements")) {
        const auto* const name = std::find(std::begin(names), std::end(names), row.Text("Type"));
        Goal goal { row.Text("ID"), 0 };
        row.Read("Rate", goal.rate);
        if (!goal.id.isEmpty() && name != std::end(names))
            goals[AchievementType(name - names)] << goal;
    }
}

void AchievementManager::InitSystem()
{
    const QString saved = SaveUtils::GetString(saveKey);
    const Json totals = Json::parse(saved.toUtf8());
    if (!saved.isEmpty() && totals.isNull())
        SaveUtils::SetAside(saveKey);
    Read(totals);
    m_isInit = true;
}

void AchievementManager::Read(const Json& data)
{
    for (int i = 0; i < int(std::size(names)); ++i)
        if (const auto* total = data.find(names[i]); total && countsUp(AchievementType(i)))
            m_totals[AchievementType(i)] = Quelto::ConvertExtensions::Int(*total, m_totals.value(AchievementType(i)));
}

Json AchievementManager::GetSaveDataToFirestore() const
{
    Json data = Json::Object();
    for (int i = 0; i < int(std::size(names)); ++i)
        if (countsUp(AchievementType(i)))
            data.set(names[i], m_totals.value(AchievementType(i)));
    return data;
}

void AchievementManager::SetSaveDataFromFirestore(const Json& data)
{
    Read(data);
    Save();
}

void AchievementManager::Save() const
{
    SaveUtils::SetString(saveKey, QString::fromStdString(GetSaveDataToFirestore().write()));
}

void AchievementManager::UpdateAchievement(AchievementType kind, int num)
{
    if (!m_isInit || num < 0 || kind == AchievementType::none)
        return;
    if (countsUp(kind)) {
        auto& total = m_totals[kind];
        num = total = ExtensionTool::SumInRange(total, num);
        Save();
    }
    const QDateTime now = TimeManager::ServerUtcNow();
    for (const auto& goal : m_goals.value(kind)) {
        int percent = num < 1 || goal.rate < 1 ? 0 : 100;
        if (percent && num < goal.rate) { // an achievement half reached is reported every ten minutes at most
            auto& last = m_lastReport[kind];
            if (last.isValid() && now <= last.addSecs(600))
                continue;
            last = now;
            percent = int(100ll * num / goal.rate);
        }
        guard("the phone's achievements",
            [&] { Quelto::BraxoSdk::Instance().UpdateArchievement("s" + goal.id, percent); });
    }
}
