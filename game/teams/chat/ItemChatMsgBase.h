// A message in the team's chat: who says something, how long ago, and what. Each kind has a template of its own, whose root is
// this class where words are all that it has, else one that derives from it.
//
// A message that asks for something or gives something has a bar, and a button for the others. What they do is booked by
// LeagueManager; the message only shows how things stand.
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
    REF_OPT(UiText, txtCountDown) // how long ago
    REF_OPT(UiBar, helpProgress)
    REF_OPT(UiButton, btn_Claim)
    Q_PROPERTY(QString line MEMBER m_line) // what he says, by its key; {0} is his name
public:
    void onCreated() override;
    void SetData(const ChatMessage& message);
    const ChatMessage& data() const { return m_data; }
    template <class Kind> const Kind& data() const { return static_cast<const Kind&>(*m_data); }
    virtual void RefreshUI(); // as things stand now

protected:
    using Answered = std::function<void()>;
    virtual void Act(QPointF, Answered) {} // the button was tapped; prizes fly from there

    // Asked for by the player's button, or given by another: so many of so many.
    void ShowProgress(qsizetype count, int of);
    void ShowButton(bool canAct, const QString& text);
    static bool CanHelp(const ChatMsg_Request& request); // who may say nothing gives nothing, either

private:
    ChatMessage m_data;
    QString m_line;
};
