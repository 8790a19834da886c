// The team page: the player's own team, or the lane where they find one. LeagueManager's state decides which view is
// there.
#pragma once
#include "game/menu/MenuPage.h"
#include "game/teams/page/GoAction.h"
#include "game/teams/page/LeagueTeamInfo.h"

class Page_League : public MenuPage {
    Q_OBJECT
    REF(QQuickItem, trans_Content)
    REF(QQuickItem, door)
    REF(QObject, doorLeaf) // a Scale: opens the door
public:
    void InitUI() override;
    void Refresh() override { RefreshUI(); }
    void RefreshLanguageText() override;
    void OnEnter() override;
    QString News() const override;

private:
    enum class State { None, Locked, NoConnection, NoTeam, InTeam };
    static State StateNow();
    void RefreshUI();
    void Build(State state);
    template <class View> View* Make(const char* address);
    void GoIn(const LeagueData& team, const QQuickItem* where); // through the team's door, at `where`
    void ShowTeamInfo(const LeagueData& team);                  // in place of the view that is there
    void ExitTeamInfo();
    void CloseTeamInfo(); // without an animation

    State m_state = State::None;
    QPointer<GoAction> m_view;
    QPointer<LeagueTeamInfo> goTeamInfo;
    std::function<void()> m_refresh, m_enter; // what m_view does after a change, and when the player opens the page
};
