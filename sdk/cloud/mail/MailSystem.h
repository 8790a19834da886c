// The player's mailbox: what to show, newest first, and what becomes of a letter. A letter pays once, whatever is
// tapped twice, killed or answered late.
#pragma once
#include "engine/run/Service.h"
#include "sdk/cloud/mail/SystemMail.h"

namespace Quelto::Mail {
class MailSystem : public Service {
    Q_OBJECT
public:
    using CallBack = std::function<void()>;
    static constexpr const char* newMailEvent = "PagePlayMailRedPointRefresh"; // event: letters have come or gone

    MailSystem();
    static MailSystem& Instance();
    void InitSystem(CallBack newMailTipCallBack); // whenever the cloud has connected

    void RefreshMail(CallBack successCB = {}, CallBack failCB = {}); // looks for new letters
    QList<MailData> GetShowEmails() const;
    int UnreadCount() const; // a letter with a gift counts until the gift is taken
    bool HasUnread() const { return UnreadCount() > 0; }

    void SetMailRead(const MailData& mail, CallBack successCB = {}, CallBack failCB = {});
    // Takes the letter's gift: `payRewards` is called in the same go, before the callback.
    void SetMailReceived(const MailData& mail, CallBack successCB = {}, CallBack failCB = {});
    void SetMailDelete(const MailData& mail, CallBack successCB = {}, CallBack failCB = {});

    std::function<void(const MailData& mail)> payRewards; // set in app/start/Features.cpp

private:
    void ProgressSnapMessage(const Json& time); // the server has put a letter into the mailbox
    void Announce(qint64 ms);
    void TellOfMail();
    MailDocument& DocumentOf(const MailData& mail);

    SystemMail m_systemMail;
    UserMail m_userMail;
    CallBack m_newMailTipCB;
};
}
