/*
 * Keeps endless energy in one saved number that is either an end date or, until Begin(), a length
 * counted from tick zero. Left() subtracts the matching origin, so callers needn't know which it
 * is.
 */
#include "game/shell/wallet/InfiniteEnergySystem.h"
#include "base/TimeManager.h"
#include "sdk/core/data/ConvertExtensions.h"

InfiniteEnergySystem& InfiniteEnergySystem::Instance() { return single<InfiniteEnergySystem>(); }

// A date before 1970 in m_end is no end, but a length of time: nobody has endless energy for centuries.
bool InfiniteEnergySystem::Waits() const { return m_end > 0 && SaveUtils::FromTicks(m_end).toMSecsSinceEpoch() < 0; }

std::chrono::milliseconds InfiniteEnergySystem::Left() const
{
    return SaveUtils::FromTicks(m_end) - (Waits() ? SaveUtils::FromTicks(0) : TimeManager::ServerUtcNow());
}

bool InfiniteEnergySystem::IsInInfiniteEnergy() const { return Left().count() >= 0; }

void InfiniteEnergySystem::AddInfiniteEnergyTime(int seconds)
{
    // Extends the end or the waiting length: 600 s waiting plus 300 gives 900. With nothing left
    // it starts from zero and waits again.
    if (seconds > 0)
        m_end = SaveUtils::Ticks(SaveUtils::FromTicks(IsInInfiniteEnergy() ? m_end.get() : 0).addSecs(seconds));
}

void InfiniteEnergySystem::Begin()
{
    // Once the time runs this does nothing, so repeated calls don't extend it.
    if (Waits())
        m_end = SaveUtils::Ticks(TimeManager::ServerUtcNow().addMSecs(Left().count()));
}

void InfiniteEnergySystem::SetLocalDataFromFirestore(const QString& data)
{
    if (const auto ticks = Quelto::ConvertExtensions::Parse<qint64>(data))
        m_end = *ticks;
}
