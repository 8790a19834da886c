#include "sdk/cloud/mail/MailSystem.h"

namespace Quelto::Mail {
void MailSystem::InitSystem(CallBack) {}
void MailSystem::RefreshMail(CallBack, CallBack) {}
QList<MailData> MailSystem::GetShowEmails() const { return {}; }
bool MailSystem::HasUnread() const { return false; }
void MailSystem::SetMailRead(const MailData&, CallBack, CallBack) {}
void MailSystem::SetMailReceived(const MailData&, CallBack, CallBack) {}
void MailSystem::SetMailDelete(const MailData&, CallBack, CallBack) {}
}
