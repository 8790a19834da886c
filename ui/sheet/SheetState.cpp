#include "ui/sheet/SheetState.h"
#include "base/AudioManager.h"
#include "engine/sound/Sound.h"
#include "engine/wiring/Single.h"

SheetState& sheetState() { return single<SheetState>(); }

void SheetState::Give(Purse purse, qint64 amount)
{
    this->*purse += amount;
    emit purseChanged();
}

bool SheetState::Take(Purse purse, qint64 amount)
{
    if (this->*purse < amount)
        return false;
    Give(purse, -amount);
    return true;
}

void SheetState::ApplyVolume() const
{
    AudioManager::Instance().isEffectOn = hasEffects;
    sound().setVolume(hasEffects ? effectsVolume : 0, musicVolume);
}
