#include "game/teams/join/LeagueUnJoin_join.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/teams/LeagueManager.h"
#include "ui/widgets/controls/AwaitAnswer.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(LeagueUnJoin_join)

const LeagueData* LeagueUnJoin_join::TeamAsked() const
{
    const auto& team = LeagueManager::Instance().otherLeagueData;
    return team && team->LeagueID == m_door ? &*team : nullptr;
}

void LeagueUnJoin_join::onCreated()
{
    unionScroll->viewAction = [this](const LeagueData& team, const QQuickItem* door) { viewAction(team, door); };
    btnDoor->onClick = [this] { UiTip::Say(btnDoor, Localization::Translate("Obj/Team/JoinRequest/ContentDetails")); };
    btnAgain->onClick = [this] {
        goNoResult->setVisible(false);
        AskFor(m_question);
    };
    btnView->onClick = [this] { View(); };
    btnRetrieve->onClick = [this] {
        const auto isFirst = AwaitAnswer(btnRetrieve.get());
        LeagueManager::Instance().CancelJoinLeague([=] { isFirst(); }, [=] { isFirst(); });
    };
}

void LeagueUnJoin_join::View()
{
    if (const auto* team = TeamAsked())
        return viewAction(*team, btnDoor);
    const auto isFirst = AwaitAnswer(btnView.get());
    LeagueManager::Instance().RequestLeagueAsync(
        [=, self = QPointer(this)] {
            if (isFirst() && self && self->TeamAsked() && self->btnView->isVisible())
                self->viewAction(*self->TeamAsked(), self->btnDoor);
        },
        [=, button = btnView] {
            if (isFirst() && button)
                UiTip::Say(button, Localization::Translate("Obj/Team/Connectioncontent"));
        });
}

void LeagueUnJoin_join::RefreshJoinUI(const std::function<void()>& answered)
{
    m_isRefused = false; // a refusal that the server still knows is shown and confirmed again
    RefreshText();
    goNoResult->setVisible(false);
    m_isSearch = false;
    AskFor([=](const auto& show, const auto& failed) {
        const auto come = [=](const QList<LeagueData>& teams) {
            if (answered)
                answered();
            show(teams);
        };
        LeagueManager::Instance().GetRecommendLeague(come, failed);
    });
}

void LeagueUnJoin_join::RefreshSearchUI(const QString& name) // SearchLeague itself tells the player of a failure
{
    m_isSearch = true;
    AskFor([=](const auto& show, const auto&) { LeagueManager::Instance().SearchLeague(name, show); });
}

void LeagueUnJoin_join::AskFor(Question question)
{
    constexpr double patience = 5;
    const auto isAwaited = [self = QPointer(this), asked = ++m_asked] { return self && asked == self->m_asked; };
    const auto failed = [=, this] {
        if (isAwaited() && unionScroll->length() == 0) // teams from an earlier answer stay
            SayNone("Obj/Team/Connectioncontent", true);
    };
    m_question = question;
    loop().after(patience, this, failed);
    question(
        [=, this](const QList<LeagueData>& teams) {
            if (isAwaited())
                InitUnionList(teams);
        },
        failed);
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
    ++m_asked;
    SwallowTaps(.4); // other houses are under the finger now
    unionScroll->setVisible(!teams.isEmpty());
    unionScroll->InitData(teams);
    goNoResult->setVisible(false);
    if (teams.isEmpty() && m_isSearch)
        SayNone("Obj/Team/SearchNoResult", false);
}

void LeagueUnJoin_join::SayNone(const char* why, bool canAskAgain)
{
    btnAgain->setVisible(canAskAgain);
    btnAgain->SetText(Localization::Translate("Obj/Team/TryAgain"));
    txtNoResultTip->SetText(Localization::Translate(why));
    goNoResult->setVisible(true);
}

void LeagueUnJoin_join::RefreshText()
{
    auto& teams = LeagueManager::Instance();
    const auto& player = teams.leaguePlayerData;
    const bool waits = teams.JoinState() == LeaguePlayerState::WaitForJoin;
    if (teams.IsWaitOrReject())
        m_door = player->JoinLeagueID;
    if (player && player->AcceptState() == AcceptResultState::Reject && !m_isRefused && isVisible()) {
        m_isRefused = true;
        teams.ProcessJoinCallBackLeagueAsync();
    }
    m_isRefused &= !waits;
    const bool hasKnocked = waits || m_isRefused;
    if (std::exchange(m_hasKnocked, hasKnocked) != hasKnocked)
        SwallowTaps(.4); // another house is under the finger now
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
    if (const auto* team = TeamAsked()) {
        txtTribalName->SetText(team->LeagueName);
        imgBanner->SetTeamFlag(team->LeagueFlag);
    }
}
