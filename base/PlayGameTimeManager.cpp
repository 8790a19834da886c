#include "base/PlayGameTimeManager.h"
#include "base/SaveUtils.h"
#include "base/TimeManager.h"

static const char key[] = "GameData_FirstGame";

PlayGameTimeManager& PlayGameTimeManager::Instance() { return single<PlayGameTimeManager>(); }

void PlayGameTimeManager::Init() { m_firstGame = SaveUtils::GetDate(key); }

void PlayGameTimeManager::SetFirstGame()
{
    m_firstGame = TimeManager::ServerUtcNow();
    SaveUtils::SetDate(key, m_firstGame);
}

bool PlayGameTimeManager::IsIgnoreAD() const
{
    return m_firstGame.isValid() && TimeManager::ServerUtcNow() < m_firstGame.addDays(1);
}
