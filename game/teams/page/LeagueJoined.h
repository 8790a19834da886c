// The club house of the player's team: flag, name and faces on its front, inside it the chat, and below that what he can say
// and ask for.
#pragma once
#include "game/teams/chat/MessageManager.h"
#include "game/teams/client/LeagueData.h"
#include "game/teams/look/TeamFlag.h"
#include "game/teams/page/GoAction.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/words/UiTitle.h"

class LeagueJoined : public GoAction {
    Q_OBJECT
    REF(TeamFlag, imgLeagueFlag)
    REF(UiTitle, txtTeamName)
    REF(UiButton, btnInfo)
    REF(QQuickItem, windows) // some members look out of them
    REF(UiText, txtOthers)   // how many don't

    REF(MessageManager, messageScroll)
    REF(QQuickItem, quiet) // the cat, while nobody has spoken
    REF(UiText, txtQuiet)

    REF(QQuickItem, requestMessages) // somebody is at the door
    REF(QQuickItem, door)
    REF(UiDot, countRequests)
    REF(UiText, txtReqMessagesTitle)
    REF(UiButton, btnExamine)

    REF(UiField, inputMessage)
    REF(UiButton, btnSubmit)
    REF(UiButton, btnRequest)
    Q_PROPERTY(double movedIn MEMBER m_movedIn NOTIFY moves) // 0: the shutters are closed, and the cat isn't there
public:
    std::function<void(const LeagueData&)> viewMyLeague; // he wants to see all about it

    void onCreated() override;
    void onEnabled() override { m_seeksGift = true; }
    void onTick(double seconds) override;
    void LeagueInit(); // all anew
    void RefreshUI();  // something about the team has changed
    void MoveIn();     // he has just bought the house

signals:
    void moves();

private:
    void RefreshUIInfo();
    void ShowMembers(const LeagueData& team);
    void ShowRequests(int count);
    void UpdateMessagesUI();
    void SeekGift();
    void RefreshCounter(); // what he can say and ask for now
    void RefreshRequestTimeUI();
    void OnSubmit();
    void AskForEnergy();

    double m_movedIn = 1;
    bool m_hasNews = false;   // however many messages come in a frame, the chat is drawn once
    int m_shown = 0;          // the last ones come first, and older ones with the next frames
    bool m_seeksGift = false; // he has just come in
    double m_sinceUpdate = 0; // seconds
};
