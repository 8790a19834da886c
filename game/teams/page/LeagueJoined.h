// The club house of the player's team: flag, name and faces on its front, inside it the chat, and below that a counter,
// where the player writes a message or asks for energy.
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
    REF(UiText, txtOthers)   // "+13": members for whom there is no window

    REF(MessageManager, messageScroll)
    REF(QQuickItem, quiet) // the cat that sleeps here while nobody has written anything
    REF(UiText, txtQuiet)

    REF(QQuickItem, requestMessages) // "Somebody knocks": players want to join
    REF(QQuickItem, door)
    REF(UiDot, countRequests)
    REF(UiText, txtReqMessagesTitle)
    REF(UiButton, btnExamine)

    REF(UiField, inputMessage)
    REF(UiButton, btnSubmit)
    REF(UiButton, btnRequest)
    Q_PROPERTY(double movedIn MEMBER m_movedIn NOTIFY moves) // 0: the shutters are closed, and the cat isn't there
public:
    std::function<void(const LeagueData&)> viewMyLeague; // the player wants to see the team's members and facts

    void onCreated() override;
    void onEnabled() override { m_seeksGift = true; }
    void onTick(double seconds) override;
    void LeagueInit(); // fills the house and the chat anew
    void RefreshUI();  // something about the team has changed
    void MoveIn();     // the player has just founded the team: the shutters open, and the cat comes

signals:
    void moves();

private:
    void RefreshUIInfo();
    void ShowMembers(const LeagueData& team);
    void ShowRequests(int count);
    void UpdateMessagesUI();
    void SeekGift();
    void RefreshCounter(); // whether the player can write and ask for energy now
    void RefreshRequestTimeUI();
    void OnSubmit();
    void AskForEnergy();

    double m_movedIn = 1;
    bool m_hasNews = false;   // however many messages come in a frame, the chat is drawn once
    int m_shown = 0;          // messages in the list: the latest come first, older ones in the next frames
    bool m_seeksGift = false; // the player has just come in: the chat glides to a gift, if there is one
    double m_sinceUpdate = 0; // seconds
};
