// The form that founds a team. It is drawn as the team's house, which shows at once what the player chooses.
#pragma once
#include "game/teams/look/TeamFlag.h"
#include "ui/widgets/controls/TapShield.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/words/UiTitle.h"

class LeagueUnJoin_create : public TapShield {
    Q_OBJECT
    REF(TeamFlag, imgTeamLogo)
    REF(QObject, flagRoll) // a Scale: unrolls a new flag from its pole
    REF(UiButton, btnChoose)
    REF(UiField, inputTeamName)
    REF(QQuickItem, teamNameBG) // blinks if a team can't have this name
    REF(UiField, inputDescription)

    REF(UiText, txtTeamType)
    REF(UiText, txtTeamTypeContent)
    REF(QQuickItem, goOpen)
    REF(QQuickItem, goPrivate)
    REF(QObject, doorSwing) // a Scale: swings the door
    REF(UiButton, btnTypeArrowLeft)
    REF(UiButton, btnTypeArrowRight)

    REF(UiText, txtTeamRequired)
    REF(UiText, txtRequiredLevel)
    REF(UiTitle, txtLevel) // the lowest level that may join, on a picture of a house
    REF(QObject, starTurn) // a Scale: turns the picture with the level
    REF(UiButton, btnRequiredLeft)
    REF(UiButton, btnRequiredRight)

    REF(UiButton, btnCreate)
    REF(UiText, txtCreateCost)
public:
    using TapShield::TapShield;
    std::function<void()> createLeagueSuccess; // called when the team page already shows the new team
    void onCreated() override;
    void RefreshCreateUI(); // empties the form, but for the flag

    // Why a team can't have this name, as a key of the texts; null: it can.
    static const char* WhyNot(const QString& name);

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
