#include "game/teams/join/LeagueUnJoin_join.h"
#include "base/Localization.h"
#include "game/teams/LeagueManager.h"
#include "ui/widgets/controls/AwaitAnswer.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(LeagueUnJoin_join)

static const LeagueData* teamAsked() // at whose door he has knocked; null: it hasn't been fetched yet
{
    const auto& teams = LeagueManager::Instance();
    const auto& [player, team] = std::tie(teams.leaguePlayerData, teams.otherLeagueData);
    return player && team && team->LeagueID == player->JoinLeagueID ? &*team : nullptr;
}

void LeagueUnJoin_join::onCreated()
{
    unionScroll->viewAction = [this](const LeagueData& team) { viewAction(team); };
    btnDoor->onClick = [this] { UiTip::Say(btnDoor, Localization::Translate("Obj/Team/JoinRequest/ContentDetails")); };
    btnView->onClick = [this] { View(); };
    btnRetrieve->onClick = [this] {
        const auto isFirst = AwaitAnswer(btnRetrieve.get());
        LeagueManager::Instance().CancelJoinLeague([=] { isFirst(); }, [=] { isFirst(); });
    };
}

void LeagueUnJoin_join::View()
{
    if (const auto* team = teamAsked())
        return viewAction(*team);
    const auto isFirst = AwaitAnswer(btnView.get());
    LeagueManager::Instance().RequestLeagueAsync(
        [=, self = QPointer(this)] {
            if (const auto* team = teamAsked(); isFirst() && team && self && self->btnView->isVisible())
                self->viewAction(*team);
        },
        [=, button = btnView] {
            if (isFirst() && button)
                UiTip::Say(button, Localization::Translate("Obj/Team/Connectioncontent"));
        });
}

void LeagueUnJoin_join::RefreshJoinUI()
{
    const auto& player = LeagueManager::Instance().leaguePlayerData;
    m_isRefused &= player && player->AcceptState() == AcceptResultState::Reject;
    RefreshText();
    const auto show = ShowTeams();
    LeagueManager::Instance().GetRecommendLeague(show, [self = QPointer(this), asked = m_asked] {
        if (self && asked == self->m_asked && self->unionScroll->length() == 0) // else those from before stay
            self->SayNone("Obj/Team/Connectioncontent");
    });
}

void LeagueUnJoin_join::RefreshSearchUI(const QString& name)
{
    LeagueManager::Instance().SearchLeague(name, ShowTeams());
}

LeagueManager::Teams LeagueUnJoin_join::ShowTeams()
{
    return [self = QPointer(this), asked = ++m_asked](const QList<LeagueData>& teams) {
        if (self && asked == self->m_asked)
            self->InitUnionList(teams);
    };
}

void LeagueUnJoin_join::ShowNoTeams()
{
    ++m_asked;
    unionScroll->InitData({});
    unionScroll->setVisible(false);
    goNoResult->setVisible(false);
}

void LeagueUnJoin_join::InitUnionList(const QList<LeagueData>& teams)
{
    SwallowTaps(.4); // other houses stand there now
    unionScroll->setVisible(!teams.isEmpty());
    unionScroll->InitData(teams);
    goNoResult->setVisible(false);
    if (teams.isEmpty())
        SayNone("Obj/Team/SearchNoResult");
}

void LeagueUnJoin_join::SayNone(const char* why)
{
    txtNoResultTip->SetText(Localization::Translate(why));
    goNoResult->setVisible(true);
}

void LeagueUnJoin_join::RefreshText()
{
    auto& teams = LeagueManager::Instance();
    const auto& player = teams.leaguePlayerData;
    const bool waits = teams.JoinState() == LeaguePlayerState::WaitForJoin;
    if (player && player->AcceptState() == AcceptResultState::Reject && !m_isRefused && isVisible()) {
        m_isRefused = true;
        teams.ProcessJoinCallBackLeagueAsync();
    }
    m_isRefused &= !waits;
    const bool hasKnocked = waits || m_isRefused;
    if (std::exchange(m_hasKnocked, hasKnocked) != hasKnocked)
        SwallowTaps(.4); // another house stands there now
    goSended->setVisible(hasKnocked);
    goSale->setVisible(!hasKnocked);
    btnDoor->setVisible(waits);
    btnView->setVisible(waits);
    btnRetrieve->setVisible(waits);
    goRefuse->setVisible(m_isRefused);

    const auto say = [](auto& label, const char* key) { label->SetText(Localization::Translate(key)); };
    say(txtSale, "Obj/Team/NoTeamYet");
    say(txtForSale, "Obj/Team/ForSale");
    txtCost->SetText(QString::number(LeagueManager::cost));
    say(txtSendTipTitle, "Obj/Team/Knocked");
    say(txtSendTipDes, "Obj/Team/JoinRequest/Content");
    say(txtRequstRefuse, "Obj/Team/JoinRefuse");
    say(btnView, "Obj/Team/Leader/View");
    say(btnRetrieve, "Obj/Team/JoinRequest/Recall");
    if (const auto* team = teamAsked()) {
        txtTribalName->SetText(team->LeagueName);
        imgBanner->SetTeamFlag(team->LeagueFlag);
    }
}
