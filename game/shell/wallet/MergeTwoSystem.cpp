/*
 * Keeps the switch and announces its turns. SetDoubleEnergy() ignores a call that changes nothing,
 * and stores the state before the signal because EnergyLever reads it back on hearing it.
 */
#include "game/shell/wallet/MergeTwoSystem.h"
#include "game/shell/player/PlayerData.h"
#include "ui/panels/UISystem.h"

MergeTwoSystem& MergeTwoSystem::Instance() { return single<MergeTwoSystem>(); }

bool MergeTwoSystem::UnlockDoubleEnergy() { return PlayerData::Instance().curLevelIndex >= UnlockDoubleEnergyLevel; }

void MergeTwoSystem::SetDoubleEnergy(bool active)
{
    if (active == m_isOn)
        return;
    m_isOn = active;
    doubleEnergy();
}

void MergeTwoSystem::ShowSwitchPanel()
{
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_ChangeDoubleEnergy", UIShowLayer::Popup));
}
