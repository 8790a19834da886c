#include "game/teams/page/LeagueLock.h"
#include "base/Localization.h"
#include "game/teams/LeagueManager.h"

REGISTER(LeagueLock)

void LeagueLock::onCreated()
{
    btnJoin->onClick = [this] {
        LeagueManager::Instance().isInGuide = false;
        playerJoinUI();
    };
}

void LeagueLock::RefreshUI()
{
    const bool isOpen = LeagueManager::Instance().IsOpenLeague();
    btnLevel->setVisible(!isOpen);
    txtUnLockTip->setVisible(!isOpen);
    btnJoin->setVisible(isOpen);
    btnJoin->SetText(Localization::Translate("Obj/Team/Join"));
    txtTitle->SetText(Localization::Translate("Obj/Team/Title"));
    txtRewardTip->SetText(Localization::Translate("Obj/Team/WillJoin"));
    txtReward->SetText(Localization::Translate("Obj/Team/FreeRewards"));
    const QString level = QString::number(LeagueManager::UnLockLevel);
    txtLevel->SetText(level);
    txtUnLockTip->SetText(Localization::Translate("Obj/Team/JoinCondition", { level }));
}
