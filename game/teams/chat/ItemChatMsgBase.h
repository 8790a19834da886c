// A message in the team's chat: who says something, how long ago, and what. Each kind of message has a template of its
// own, whose root is this class or one that derives from it.
//
// A message that asks for something or gives something has a button for the other members. LeagueManager books what a
// tap does; the message only shows how things stand.
#pragma once
#include "game/teams/client/ChatMsgBase.h"
#include "game/teams/look/Portrait.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiText.h"

class ItemChatMsgBase : public Node {
    Q_OBJECT
    REF(UiText, txtTip)
    REF_OPT(Portrait, img_Avatar)
    REF_OPT(UiText, txtName)
    REF_OPT(UiText, txtCountDown) // how long ago the message was sent
    REF_OPT(UiBar, helpProgress)
    REF_OPT(UiButton, btn_Claim)
    Q_PROPERTY(QString line MEMBER m_line) // the text's key; {0} is the sender's name
public:
    void onCreated() override;
    void SetData(const ChatMessage& message);
    const ChatMessage& data() const { return m_data; }
    template <class Kind> const Kind& data() const { return static_cast<const Kind&>(*m_data); }
    virtual void RefreshUI();

protected:
    using Answered = std::function<void()>;
    virtual void Act(QPointF, Answered) {} // the button was tapped; prizes fly from this point

    // "3/5" on the bar: so many members have helped, or taken something.
    void ShowProgress(qsizetype count, int of);
    void ShowButton(bool canAct, const QString& text);
    static bool CanHelp(const ChatMsg_Request& request); // never for a player who is banned from the chat

private:
    ChatMessage m_data;
    QString m_line;
};
