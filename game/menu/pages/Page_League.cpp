#include "game/menu/pages/Page_League.h"
#include "base/AssetSystem.h"
#include "engine/scene/Scene.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/join/LeagueUnJoin.h"
#include "game/teams/page/GoNoWifi.h"
#include "game/teams/page/LeagueJoined.h"
#include "game/teams/page/LeagueLock.h"
#include "ui/tutorial/UI_TutorManager.h"

REGISTER(Page_League)

static LeagueManager& teams() { return LeagueManager::Instance(); }

void Page_League::InitUI() { teams().changed.listen(this, &Page_League::RefreshUI); }

void Page_League::OnEnter()
{
    if (teams().isInitSucess)
        teams().RequestMyselfLeagueAsync();
    else if (teams().IsOpenLeague())
        teams().TryAgain();
    RefreshUI();
    if (IsInSight()) // a finger draws the page in: nothing changes before the player's eyes
        return;
    CloseTeamInfo();
    m_view->setVisible(true);
    if (m_enter)
        m_enter();
}

QString Page_League::News() const { return teams().IsShowRedPoint() || teams().HasGift() ? "!" : QString(); }

void Page_League::RefreshLanguageText()
{
    m_state = State::None; // the view is made anew, in the new language
    RefreshUI();
}

Page_League::State Page_League::StateNow()
{
    if (!teams().IsOpenLeague() || teams().isInGuide)
        return State::Locked;
    if (!teams().isInitSucess)
        return State::NoConnection;
    return teams().IsInLeague() ? State::InTeam : State::NoTeam;
}

void Page_League::RefreshUI()
{
    if (const State now = StateNow(); now != m_state)
        Build(now);
    else
        m_refresh();
}

template <class View> View* Page_League::Make(const char* address)
{
    auto* view = qobject_cast<View*>(AssetSystem::Instance().Instantiate(address, trans_Content));
    m_view = view;
    m_refresh = [view] { view->RefreshUI(); };
    return view;
}

void Page_League::Build(State state)
{
    // The player has joined the team whose details are shown, or left it.
    const bool followsInfo = goTeamInfo && goTeamInfo->isVisible();
    SwallowTaps(.5); // another view is under the finger now
    destroyItem(m_view);
    CloseTeamInfo();
    m_state = state;
    m_enter = {};
    switch (state) {
    case State::Locked:
        Make<LeagueLock>("UI_League_Lock")->playerJoinUI = [this] { RefreshUI(); };
        break;
    case State::NoConnection:
        Make<GoNoWifi>("UI_League_NoWifi");
        break;
    case State::NoTeam: {
        auto* lane = Make<LeagueUnJoin>("UI_League_UnJoinSocail");
        lane->goJoin->viewAction = [this](const LeagueData& team, const QQuickItem* where) { GoIn(team, where); };
        lane->goCreate->createLeagueSuccess = [self = QPointer(this)] {
            auto* house = self ? qobject_cast<LeagueJoined*>(self->m_view) : nullptr;
            if (house && self->IsInSight())
                house->MoveIn();
        };
        m_enter = [lane] { lane->LeagueInit(); };
        lane->LeagueInit();
        break;
    }
    case State::InTeam: {
        UI_TutorManager::SetKnown("YurnLeagueGuide"); // the player has found a team without the lesson
        auto* house = Make<LeagueJoined>("UI_League_JoinedSocail");
        house->viewMyLeague = [this](const LeagueData& team) { ShowTeamInfo(team); };
        house->LeagueInit();
        break;
    }
    case State::None:
        break;
    }
    m_refresh();
    if (followsInfo)
        m_view->VerticalInAction(.1);
}

void Page_League::GoIn(const LeagueData& team, const QQuickItem* where)
{
    const QPointF middle = door->boundingRect().center();
    // So large that the door's frame is out of sight.
    const double near = 1.2 * std::max(width() / door->width(), height() / door->height());
    door->setPosition(where->mapToItem(this, where->boundingRect().center()) - middle);
    door->setScale(where->height() / door->height());
    door->setOpacity(1);
    door->setVisible(true);
    auto story = tw::sequence();
    story->append(tw::value(.2, [this](double share) { doorLeaf->setProperty("xScale", 1 - share); }))
        .append(tw::scale(door, near, .3, QEasingCurve::InQuad))
        .join(tw::move(door, boundingRect().center() - middle, .3, QEasingCurve::InQuad))
        .call([=, this] { ShowTeamInfo(team); })
        .interval(.15) // until the lane has gone
        .append(tw::fade(door, 0, .2))
        .call([this] { door->setVisible(false); });
    SwallowTaps(.85);
    tw::play(story, door)->begin();
}

void Page_League::ShowTeamInfo(const LeagueData& team)
{
    if (!goTeamInfo) {
        goTeamInfo
            = qobject_cast<LeagueTeamInfo*>(AssetSystem::Instance().Instantiate("UI_League_TeamInfo", trans_Content));
        goTeamInfo->closeAction = [this] { ExitTeamInfo(); };
    }
    goTeamInfo->LeagueTeamInfoRefresh(team);
    m_view->VerticalOutAction([this] { goTeamInfo->VerticalInAction(); });
}

void Page_League::CloseTeamInfo()
{
    tw::kill(door);
    door->setVisible(false);
    destroyItem(goTeamInfo);
    goTeamInfo = nullptr;
}

void Page_League::ExitTeamInfo()
{
    if (!goTeamInfo) // gone with the old view: the player has joined that team, or left their own
        return;
    goTeamInfo->VerticalOutAction([this] { m_view->VerticalInAction(); });
    RefreshUI(); // a team may have answered the player's request to join
}
