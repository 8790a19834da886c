#include "game/teams/page/LeagueJoined.h"
#include "base/Localization.h"
#include "base/MyTimer.h"
#include "engine/scene/Scene.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/TopPopupData.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/client/TeamClock.h"
#include "game/teams/look/Portrait.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(LeagueJoined)

using Localization::Translate;

static LeagueManager& myTeam() { return LeagueManager::Instance(); }

void LeagueJoined::onCreated()
{
    btnInfo->onClick = [this] {
        if (viewMyLeague && myTeam().leagueData)
            viewMyLeague(*myTeam().leagueData);
        myTeam().RequestMyselfLeagueAsync(); // the answer brings what has changed meanwhile
    };
    btnExamine->onClick
        = [] { UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_LeagueMemberRequst", UIShowLayer::Popup)); };
    inputMessage->onDone = [this](const QString&) { OnSubmit(); };
    btnSubmit->onClick = [this] { OnSubmit(); };
    btnRequest->onClick = [this] { AskForEnergy(); };
    const auto note = [this] { m_hasNews = true; };
    myTeam().MessageCallBackEvent.listen(this, [note](const ChatMessage&) { note(); });
    myTeam().changed.listen(this, note); // after an answer, a message's button can be tapped again
}

void LeagueJoined::onTick(double seconds)
{
    m_sinceUpdate += seconds;
    // Without news, the chat is drawn anew once a second: messages grow older, and old requests go.
    if (!std::exchange(m_hasNews, false) && m_sinceUpdate < 1)
        return;
    m_sinceUpdate = 0;
    UpdateMessagesUI();
    RefreshCounter();
}

void LeagueJoined::LeagueInit()
{
    RefreshUIInfo();
    messageScroll->InitData({});
    m_shown = 0;
    UpdateMessagesUI();
    RefreshCounter();
}

void LeagueJoined::RefreshUI()
{
    RefreshUIInfo();
    m_hasNews = true;
}

// ---- The house

void LeagueJoined::RefreshUIInfo()
{
    const auto& team = myTeam().leagueData;
    if (!team)
        return;
    imgLeagueFlag->SetTeamFlag(team->LeagueFlag);
    txtTeamName->SetText(team->LeagueName);
    ShowMembers(*team);
    ShowRequests(myTeam().IsLeagueLeader() ? int(team->WaitJoinList.size()) : 0);

    txtReqMessagesTitle->SetText(Translate("Obj/Team/JoinRequest"));
    btnExamine->SetText(Translate("Obj/Team/Leader/View"));
    txtQuiet->SetText(Translate("Obj/Team/Quiet"));
}

void LeagueJoined::ShowMembers(const LeagueData& team)
{
    auto members = team.Members_InOrder;
    std::ranges::stable_partition(members, &LeagueMemberCore::IsOnline);
    qsizetype seen = 0;
    for (auto* item : windows->childItems())
        if (auto* window = qobject_cast<Portrait*>(item)) {
            const auto member = members.value(seen++);
            member.FirebaseID.isEmpty() ? window->SetAvatar({}) : window->Show(member.PlayerAvatar);
            findItem(window, "online")->setVisible(member.IsOnline());
        }
    txtOthers->SetText(members.size() > seen ? QString("+%1").arg(members.size() - seen) : QString());
}

void LeagueJoined::ShowRequests(int count)
{
    const int before = countRequests->text().toInt();
    countRequests->SetText(QString::number(count));
    if ((before > 0) != (count > 0)) // "Somebody knocks" comes or goes, and the chat moves
        SwallowTaps(.4);
    requestMessages->setVisible(count > 0);
    if (count > before) {
        const auto knock = motion::play(tw::turn(door, 5, .07), door);
        knock->yoyo = true;
        knock->loops = 6;
    }
}

void LeagueJoined::MoveIn()
{
    const auto show = [this](double share) {
        m_movedIn = share;
        emit moves();
    };
    tw::play(tw::value(2.4, show, QEasingCurve::Linear), this)->begin();
    if (const auto* counter = FlyTargets::Instance().gems.get())
        GameManager::Instance().PlayTweenRewardFly("Icon_Reward_Gems", GameManager::FlyingIcons(LeagueManager::cost),
            FlyTargets::MiddleOf(txtTeamName), FlyTargets::MiddleOf(counter), {});
}

// ---- The chat

void LeagueJoined::UpdateMessagesUI()
{
    constexpr int atOnce = 12; // messages a frame, since each has to be measured
    const auto messages = myTeam().GetLeagueChatData();
    m_shown = std::min(m_shown + atOnce, int(messages.size()));
    m_hasNews |= m_shown < messages.size();
    messageScroll->UpdateData(messages.last(m_shown));
    const auto isNotice = [](const ChatMessage& message) {
        return message->msgType == ChatMsg_Join::type || message->msgType == ChatMsg_Leave::type;
    };
    const double room = messageScroll->height() - messageScroll->scroller->length();
    // Without any message the chat is still on its way: it says at least that the player has joined.
    quiet->setVisible(!messages.isEmpty() && std::ranges::all_of(messages, isNotice) && room > quiet->height());
    if (m_seeksGift && !messages.isEmpty() && m_shown == messages.size())
        SeekGift();
}

void LeagueJoined::SeekGift()
{
    constexpr double gliding = .5, untilSeen = .3;
    m_seeksGift = false;
    const auto isGift = [this](int row) { return LeagueManager::IsGift(messageScroll->data()[row]); };
    if (messageScroll->scroller->seek(isGift, gliding))
        messageScroll->SwallowTaps(gliding + untilSeen);
}

// ---- The counter

void LeagueJoined::RefreshCounter()
{
    const bool isBanned = myTeam().IsBanned();
    const QString whyNot = isBanned ? Translate("Obj/Team/Banned") : QString();
    inputMessage->SetHint(isBanned ? whyNot : Translate("Obj/Team/Message"));
    inputMessage->setEnabled(!isBanned);
    btnSubmit->SetDisabled(isBanned);
    btnSubmit->whyNot = btnRequest->whyNot = whyNot;
    RefreshRequestTimeUI();
}

void LeagueJoined::OnSubmit()
{
    const QString text = inputMessage->text();
    if (text.isEmpty())
        return;
    inputMessage->SetText({});
    myTeam().SendLeagueChatMsg(text);
}

void LeagueJoined::RefreshRequestTimeUI()
{
    constexpr int pause = 3600;
    const QDateTime last = myTeam().GetNearHelpTimeOffset();
    const bool waits = last.isValid();
    // 1: the hour ends only after its last second.
    const auto left = std::max<qint64>(1, pause - last.secsTo(TeamClock::Now()));
    btnRequest->SetDisabled(waits || myTeam().IsBanned());
    btnRequest->SetIcon(waits ? "23f0" : "26a1");
    btnRequest->SetText(
        waits ? MyTimer::ReturnTextUntilSecond_MaxShowTwo(double(left)) : Translate("Obj/Team/Request"));
}

void LeagueJoined::AskForEnergy()
{
    constexpr int most = 4; // gifts of energy that may wait for the player when they ask for more
    if (myTeam().chatMsgProfileCores().size() > most) {
        UISystem::Instance().ShowUI(TopPopupData()); // "More energy", where the player takes them
        return UiTip::Say(btnRequest, Translate("Obj/Team/CliamFull"));
    }
    myTeam().RequestHelp();
    RefreshRequestTimeUI();
}
