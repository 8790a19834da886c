#include "game/teams/page/itemMember.h"
#include "base/Localization.h"
#include "game/teams/LeagueManager.h"

static const TypeRegistration registered_itemMember( // a template's name begins with a capital
    [] { qmlRegisterType<itemMember>("Vantorel", 1, 0, "ItemMember"); });

void itemMember::SetData(const LeagueMemberData& member)
{
    _data = member;
    const bool isOwn = LeagueManager::Instance().IsMyself(member);
    imgBG->SetRow(!isOwn);
    imgBG->SetRamp(isOwn ? palette().green : palette().cream);

    static const char* const medals[] = { "", "1f947", "1f948", "1f949" };
    const bool isAmongBest = member.OrderIndex >= 1 && member.OrderIndex <= 3;
    medal->setSource(medals[isAmongBest ? member.OrderIndex : 0]);
    imgRankingBG->setVisible(!isAmongBest);
    txtRanking->SetText(QString::number(member.OrderIndex));

    const bool hasPass = member.battlePassEndDate > TeamClock::Now();
    img_avatar->Show(member.PlayerAvatar, hasPass);
    for (UiText* name : { txtMemberName.get(), static_cast<UiText*>(txtVipName.get()) }) {
        name->SetText(member.PlayerName);
        name->setVisible(hasPass == (name == txtVipName));
    }
    txtHelpCount->SetText(QString::number(member.HelpsCount));
    txtLevelNum->SetText(QString::number(member.Score));
    txtLeader->SetText(Localization::Translate("Obj/Team/Leader"));
    txtLeader->setVisible(member.IsLeader);

    btnTip->setVisible(IsShowTip());
    onClick = IsShowTip() ? [this] { clickShowTipEvent(_data, btnTip); } : std::function<void()>();
    btnTip->onClick = onClick;
}

bool itemMember::IsShowTip() const
{
    const auto& teams = LeagueManager::Instance();
    return teams.IsInLeague() && teams.IsLeagueLeader() && !_data.IsLeader
        && teams.leagueData->Members.contains(_data.FirebaseID);
}
