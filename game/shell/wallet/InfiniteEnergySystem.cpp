#include "game/shell/wallet/InfiniteEnergySystem.h"
#include "base/TimeManager.h"
#include "sdk/core/data/ConvertExtensions.h"

InfiniteEnergySystem& InfiniteEnergySystem::Instance() { return single<InfiniteEnergySystem>(); }

bool InfiniteEnergySystem::IsInInfiniteEnergy() const { return EndDate() >= TimeManager::ServerUtcNow(); }

void InfiniteEnergySystem::AddInfiniteEnergyTime(int seconds)
{
    if (seconds > 0)
        m_end = SaveUtils::Ticks(std::max(EndDate(), TimeManager::ServerUtcNow()).addSecs(seconds));
}

void InfiniteEnergySystem::SetLocalDataFromFirestore(const QString& data)
{
    if (const auto ticks = Quelto::ConvertExtensions::Parse<qint64>(data))
        m_end = *ticks;
}
