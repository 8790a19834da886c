#include "game/teams/UI_Energy_League.h"
#include "base/Localization.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/teams/LeagueManager.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UI_Energy_League)

using Localization::Translate;

void UI_Energy_League::onCreated()
{
    auto& teams = LeagueManager::Instance();
    btnAddAD->SetText(Translate("Obj/Chain/Level_Button"));
    btnAddAD->onClick = [this, &teams] {
        if (!teams.TakeEnergy(FlyTargets::MiddleOf(btnAddAD)))
            UiTip::Say(btnAddAD, Translate("Obj/Team/EnergyFull"));
    };
    teams.energyChanged.listen(this, &UI_Energy_League::RefreshUIData);
    RefreshUIData();
}

void UI_Energy_League::RefreshUIData()
{
    const auto& sent = LeagueManager::Instance().chatMsgProfileCores();
    if (sent.isEmpty())
        return;
    face->Show(sent.first().speakerAvatar);
    txtSent->SetText(Translate("{0} {1}", { sent.first().speakerName, Translate("Obj/Team/FreeEnergy") }));
}
