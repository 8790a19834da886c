// The player's letters from the game: those that the server wrote for this player, and copies of those to everybody.
#pragma once
#include "sdk/cloud/mail/MailDocument.h"

namespace Quelto::Mail {
class SystemMail : public MailDocument {
public:
    SystemMail() : MailDocument("system_mails", "systems", "system") {}
    // Copies those that the player doesn't have yet.
    void CheckGlobalMail(const Json::Array& globalEmails, CallBack completedCB);

protected:
    QString AddLetters(Json::Array& letters) const override;

private:
    Json::Array m_globalEmails;
};
}
