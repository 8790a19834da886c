// The form for a team of one's own is its house: what the player chooses is built at once.
#pragma once
#include "game/teams/look/TeamFlag.h"
#include "ui/widgets/controls/TapShield.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/words/UiTitle.h"

class LeagueUnJoin_create : public TapShield {
    Q_OBJECT
    REF(TeamFlag, imgTeamLogo)
    REF(QObject, flagRoll) // a Scale, like the next two: it comes down from its pole
    REF(UiButton, btnChoose)
    REF(UiField, inputTeamName)
    REF(QQuickItem, teamNameBG) // blinks
    REF(UiField, inputDescription)

    REF(UiText, txtTeamType)
    REF(UiText, txtTeamTypeContent)
    REF(QQuickItem, goOpen)
    REF(QQuickItem, goPrivate)
    REF(QObject, doorSwing)
    REF(UiButton, btnTypeArrowLeft)
    REF(UiButton, btnTypeArrowRight)

    REF(UiText, txtTeamRequired)
    REF(UiText, txtRequiredLevel)
    REF(UiTitle, txtLevel) // on the star
    REF(QObject, starTurn)
    REF(UiButton, btnRequiredLeft)
    REF(UiButton, btnRequiredRight)

    REF(UiButton, btnCreate)
    REF(UiText, txtCreateCost)
public:
    using TapShield::TapShield;
    std::function<void()> createLeagueSuccess; // its page is there already
    void onCreated() override;
    void RefreshCreateUI(); // an empty form; the flag stays

    static const char* WhyNot(const QString& name); // a key of the texts; null: a team can be called so

private slots:
    void OnEndEdit();

private:
    void ChooseFlag(const QString& flag);
    void ChangeType();
    void ChangeLevel(int level);
    void RefreshTeamTypeTxt();
    void RefreshRequiredLevelTxt();
    void Found();
    bool m_isPrivate = false;
    int m_level = 0;
};
