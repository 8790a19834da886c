// The lane of the teams' houses. Before it stands an empty one that is for sale; or the one at whose door the player has
// knocked, and what came of it. The teams are those that he may like, or those that he has searched for.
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
    REF(UiText, txtRequstRefuse) // the note on its door
    REF(QQuickItem, goRefuse)
    REF(TouchItem, btnDoor) // tells how it goes on
    REF(UiButton, btnView)
    REF(UiButton, btnRetrieve)

    REF(UnionManager, unionScroll)
    REF(QQuickItem, goNoResult)
    REF(UiText, txtNoResultTip)
    REF(UiButton, btnAgain)
public:
    using TapShield::TapShield;
    std::function<void(const LeagueData&, const QQuickItem* door)> viewAction; // he goes in

    void onCreated() override;
    void RefreshJoinUI();                      // with teams that he may like
    void RefreshSearchUI(const QString& name); // with those that are called so
    void ShowNoTeams();                        // until he has searched
    void RefreshText();                        // and whether he waits at a door

private:
    using Show = std::function<void(const QList<LeagueData>&)>;
    using Question = std::function<void(const Show& show, const std::function<void()>& failed)>;
    void AskFor(Question question);
    void InitUnionList(const QList<LeagueData>& teams);
    void SayNone(const char* why, bool canAskAgain);
    void View();
    const LeagueData* TeamAsked() const; // at whose door he has knocked; null: it hasn't been fetched yet
    QString m_door;                      // its id
    bool m_hasKnocked = false;
    bool m_isRefused = false; // he has read it here; the server forgets it then
    Question m_question;      // the last one
    int m_asked = 0;          // how often: only the first answer to the last question counts
};
