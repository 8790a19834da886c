// The lane with the teams' houses: teams that would take the player, or those that a search has found. Above them
// stands an empty house for sale; once the player has asked to join a team, that team's house stands there instead,
// with its answer.
#pragma once
#include "game/teams/join/UnionManager.h"
#include "game/teams/look/TeamFlag.h"
#include "ui/widgets/controls/TapShield.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiTitle.h"

class LeagueUnJoin_join : public TapShield {
    Q_OBJECT
    REF(TouchItem, goSale)
    REF(UiText, txtSale)
    REF(UiTitle, txtForSale)
    REF(UiTitle, txtCost)

    REF(QQuickItem, goSended)
    REF(TeamFlag, imgBanner)
    REF(UiTitle, txtTribalName)
    REF(UiText, txtSendTipTitle)
    REF(UiText, txtSendTipDes)
    REF(UiText, txtRequstRefuse) // the team's refusal, on a note
    REF(QQuickItem, goRefuse)
    REF(TouchItem, btnDoor) // a tap on the door tells that the leader has to say yes
    REF(UiButton, btnView)
    REF(UiButton, btnRetrieve)

    REF(UnionManager, unionScroll)
    REF(QQuickItem, goNoResult)
    REF(UiText, txtNoResultTip)
    REF(UiButton, btnAgain)
public:
    using TapShield::TapShield;
    // The player goes through `door` to see the team.
    std::function<void(const LeagueData&, const QQuickItem* door)> viewAction;

    void onCreated() override;
    // Shows teams that would take the player. `answered` is called even if there are none.
    void RefreshJoinUI(const std::function<void()>& answered = {});
    void RefreshSearchUI(const QString& name); // shows teams with this name
    void ShowNoTeams();                        // an empty list, until the player has searched
    void RefreshText();                        // writes all words, and shows how the request to join stands

private:
    using Show = std::function<void(const QList<LeagueData>&)>;
    using Question = std::function<void(const Show& show, const std::function<void()>& failed)>;
    void AskFor(Question question);
    void InitUnionList(const QList<LeagueData>& teams);
    void SayNone(const char* why, bool canAskAgain);
    void View();
    const LeagueData* TeamAsked() const; // the team that the player has asked to join; null: not fetched yet
    QString m_door;                      // id of the team that the player has asked to join
    bool m_hasKnocked = false;
    bool m_isRefused = false; // the player has read the refusal here, and the server was told
    Question m_question;      // the last one, which btnAgain repeats
    bool m_isSearch = false;  // it asks for teams with a name
    int m_asked = 0;          // number of questions: only the first answer to the last one counts
};
