/*
 * Keeps the one shared purse. Take checks the amount first and then goes through Give, so both
 * report changes by purseChanged.
 */
#include "ui/sheet/SheetState.h"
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
