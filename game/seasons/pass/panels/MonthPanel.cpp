#include "game/seasons/pass/panels/MonthPanel.h"
#include "game/seasons/pass/BattlePassAsset.h"

void MonthPanel::Dress(const BattlePassData* month)
{
    m_look = month ? month->look : MonthLook();
    emit dressed();
}
