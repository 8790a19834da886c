#include "game/teams/page/LeagueTeamInfo.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "base/Saved.h"
#include "base/TimeManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/teams/AskTeam.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/TeamDoor.h"
#include "game/teams/dialogs/UIPanel_LeagueRemoveMember.h"
#include "game/teams/dialogs/UIPanel_LeagueSetLeader.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(LeagueTeamInfo)

using Localization::Translate;

void LeagueTeamInfo::onCreated()
{
    const auto opens = [](const char* panel) {
        return [=] { UISystem::Instance().ShowUI(UIPanelDataBase(panel, UIShowLayer::Popup)); };
    };
    btnEdit->SetText(Translate("Obj/Team/Edit"));
    btnEdit->onClick = opens("UIPanel_LeagueInfo");
    btnLeave->SetText(Translate("Obj/Team/Leave"));
    btnLeave->onClick = opens("UIPanel_LeagueLeave");
    btnEnter->onClick = [this] { Enter(); };
    btnClose->onClick = [this] { closeAction(); };

    btnSet->SetText(Translate("Obj/Team/Leader/Setting"));
    btnSet->onClick = [this] { UISystem::Instance().ShowUI(SetLeaderMemberData(_data)); };
    btnRemove->SetText(Translate("Obj/Team/Leader/Remove"));
    btnRemove->onClick = [this] { UISystem::Instance().ShowUI(RemoveMemberData(_data)); };
    btnCloseTip->onClick = [this] { SetTipState(false); };
    memberScroll->clickShowTipEvent = [this](auto& member, auto* dots) { ShowMemberTip(member, dots); };

    LeagueManager::Instance().changed.listen(this, &LeagueTeamInfo::TeamsChanged);
}

// The camera flashes, the photograph gets sharp, and the plates still swing.
void LeagueTeamInfo::onEnabled()
{
    flash->setOpacity(1);
    motion::play(tw::fade(flash, 0, .5), flash)->delay = .35;
    blurred->setOpacity(1);
    motion::play(tw::fade(blurred, 0, .6, QEasingCurve::InOutQuad), blurred)->delay = .5;
    for (int i = 0; i < plates.size(); ++i) {
        plates[i]->setRotation(i % 2 ? 7 : -7);
        motion::play(tw::turn(plates[i], 0, 1.6, QEasingCurve::OutElastic), plates[i])->delay = .3 + .05 * i;
    }
}

void LeagueTeamInfo::onDisabled() { SetTipState(false); }

bool LeagueTeamInfo::IsOwnTeam() const
{
    const auto& teams = LeagueManager::Instance();
    return teams.IsInLeague() && teams.leagueData && teams.leagueData->LeagueID == currentData.LeagueID;
}

void LeagueTeamInfo::TeamsChanged()
{
    if (isVisible())
        LeagueTeamInfoRefresh(IsOwnTeam() ? *LeagueManager::Instance().leagueData : currentData);
}

void LeagueTeamInfo::LeagueTeamInfoRefresh(const LeagueData& team)
{
    const bool isAnother = team.LeagueID != currentData.LeagueID || !isVisible();
    currentData = team;

    imgLogo->SetTeamFlag(team.LeagueFlag);
    txtTeamName->SetText(team.LeagueName);
    txtTeamDes->SetText(team.Description());
    txtCapaityCount->SetText(QString("%1/%2").arg(team.MembersCount).arg(LeagueData::largest));
    txtCapaityDes->SetText(Translate("Obj/Team/Capacity"));
    txtTeamScoreCount->SetText(QString::number(team.TotalScore));
    txtTeamScore->SetText(Translate("Obj/Team/Score"));
    constexpr int crowd = 100; // a server may let in more than today's 50
    txtActivityType->SetText(
        Translate(team.MembersCount > crowd ? "Obj/Team/ActivityHigh" : "Obj/Team/ActivityMedium"));
    txtActivity->SetText(Translate("Obj/Team/Activity"));
    txtRequiredLevel->SetText(QString::number(team.LimitCount));
    txtRequired->SetText(Translate("Obj/Team/RequiredLevel1"));
    txtTeamTypeDes->SetText(Translate("Obj/Team/Type1"));
    txtTeamType->SetText(TeamDoor::TypeText(team.IsOpen()));

    QStringList people;
    for (const auto& member : team.Members_InOrder.first(std::min<int>(10, team.Members_InOrder.size())))
        people << Portrait::PictureOf(member.PlayerAvatar);
    for (auto* picture : { photo.get(), blurred.get() })
        picture->SetPeople(people.join('\n'));

    SetTipState(false);
    btnEdit->setVisible(IsOwnTeam() && LeagueManager::Instance().IsLeagueLeader());
    btnLeave->setVisible(IsOwnTeam());
    RefrshEnterState();
    memberScroll->InitData(team.Members_InOrder, isAnother);
    CheckIsPopChangeName();
}

void LeagueTeamInfo::RefrshEnterState()
{
    const auto& teams = LeagueManager::Instance();
    const auto state = teams.JoinState();
    const bool isWaiting = state == LeaguePlayerState::WaitForJoin;
    const bool isAsked = isWaiting && teams.leaguePlayerData->JoinLeagueID == currentData.LeagueID;
    const bool isTooHigh = TaskGoalsManager::Instance().curLevelIndex() < currentData.LimitCount;
    btnEnter->setVisible(teams.leaguePlayerData && state != LeaguePlayerState::InLeague);
    btnEnter->SetDisabled(isWaiting || isTooHigh);
    btnEnter->SetText(isAsked ? Translate("Obj/Team/Asked")
            : isTooHigh       ? QString::number(currentData.LimitCount)
                              : Translate("Obj/Team/Join"));
    btnEnter->SetIcon(isTooHigh && !isAsked ? "1f3e1" : "");
    btnEnter->whyNot = isWaiting ? Translate("Obj/Team/JoinRequest/ContentDetails")
                                 : Translate("Obj/Team/JoinCondition", { QString::number(currentData.LimitCount) });
}

void LeagueTeamInfo::Enter()
{
    if (currentData.MembersCount >= LeagueData::largest) {
        motion::refuse(btnEnter);
        return UiTip::Say(btnEnter, Translate("Obj/Team/TeamFull"));
    }
    // The answer brings the team's house, or "Asked" on this button.
    const auto [done, failed] = AskTeam(btnEnter);
    LeagueManager::Instance().JoinLeague(
        { currentData.LeagueID }, done, [=, self = QPointer(this)](const QString& why) {
            failed();
            if (self && (why == "too_low" || why == "full"))
                self->LookAgain();
        });
}

// After a refusal: the team asks for a higher level by now, or is full. Fetches and shows it again.
void LeagueTeamInfo::LookAgain()
{
    const auto show = [self = QPointer(this)](const LeagueData& team) {
        if (!self || !self->isVisible() || self->currentData.LeagueID != team.LeagueID)
            return;
        self->LeagueTeamInfoRefresh(team);
        if (self->btnEnter->disabled())
            UiTip::Say(self->btnEnter, self->btnEnter->whyNot);
    };
    LeagueManager::Instance().RequestOtherLeagueAsync({ currentData.LeagueID }, show);
}

// Before joining or founding a team, the player should choose a name. Asks for it once a day.
void LeagueTeamInfo::CheckIsPopChangeName()
{
    const QString name = PlayerData::Instance().GetLocalPlayerName();
    const bool hasChosen = !name.contains("Player") && !name.contains("player");
    if (LeagueManager::Instance().IsInLeague() || hasChosen)
        return;
    Saved<QDateTime> last { "lastPopChangeName" };
    const auto now = TimeManager::ServerUtcNow();
    if (ExtensionTool::IsDateToday(last, now))
        return;
    last = now;
    UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_ChangeName", UIShowLayer::Popup));
}

void LeagueTeamInfo::ShowMemberTip(const LeagueMemberData& member, const QQuickItem* dots)
{
    _data = member;
    btnSet->setVisible(!member.IsOfTown());
    SetTipState(true);
    constexpr double margin = 40;
    const double at = goTip->parentItem()->mapFromItem(dots, dots->boundingRect().center()).y();
    const double top = memberScroll->position(), foot = top + memberScroll->view->height() - goTip->height();
    const double y = std::clamp(at - goTip->height() / 2, top + margin, foot - margin);
    goTip->setY(y);
    goTip->setProperty("mouth", std::clamp(at - y, margin, goTip->height() - margin));
    goTip->setScale(.1);
    motion::play(tw::scale(goTip, 1, .25, QEasingCurve::OutBack), goTip);
}

void LeagueTeamInfo::SetTipState(bool show)
{
    goTip->setVisible(show);
    btnCloseTip->setVisible(show);
}
