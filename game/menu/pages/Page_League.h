// The teams: the player's own, or the lane where he finds one. Which of its views is there, LeagueManager's state tells.
#pragma once
#include "game/menu/MenuPage.h"
#include "game/teams/page/GoAction.h"
#include "game/teams/page/LeagueTeamInfo.h"

class Page_League : public MenuPage {
    Q_OBJECT
    REF(QQuickItem, trans_Content)
    REF(QQuickItem, door)
    REF(QObject, doorLeaf) // a Scale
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
    void GoIn(const LeagueData& team, const QQuickItem* where); // by a door that stands there
    void ShowTeamInfo(const LeagueData& team);                  // in place of the view that is there
    void ExitTeamInfo();
    void CloseTeamInfo(); // at once

    State m_state = State::None;
    QPointer<GoAction> m_view;
    QPointer<LeagueTeamInfo> goTeamInfo;
    std::function<void()> m_refresh, m_enter; // of the view
};
