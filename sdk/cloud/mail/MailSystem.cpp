/*
 * Joins the two letter documents into one mailbox. Calls about a letter go to the document that
 * its type names, and the lists are merged when asked for, so no letters are kept here. InitSystem
 * and a newer server message refresh both documents and, once that has worked, store the time and
 * call the tip callback if there is anything to show.
 */
#include "sdk/cloud/mail/MailSystem.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/SnapMessageSystem.h"
#include "sdk/cloud/mail/Global_Notify.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/DateTimeExtensions.h"
#include "sdk/core/saving/SaveUtils.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto::Mail {
// The time of the last announcement, in steps of 100 ns since the year 1.
static constexpr auto announcedKey = "Snap_Mail_Message2";
// Moves the start from 1970 to the year 1 and turns ms into ticks: 0 ms gives
// 621'355'968'000'000'000.
static qint64 ticksOf(qint64 ms) { return (ms + 62'135'596'800'000) * 10'000; }

MailSystem::MailSystem()
{
    for (MailDocument* one : { static_cast<MailDocument*>(&m_systemMail), static_cast<MailDocument*>(&m_userMail) })
        one->payRewards = [this](const MailData& mail) {
            // Looked up at the call, since payRewards may be set after this constructor has run.
            if (payRewards)
                payRewards(mail);
        };
}

MailSystem& MailSystem::Instance() { return service<MailSystem>(); }

void MailSystem::InitSystem(CallBack newMailTipCallBack)
{
    SnapMessageSystem::Instance().AddListener("mail_message", [this](const Json& time) { ProgressSnapMessage(time); });
    m_newMailTipCB = std::move(newMailTipCallBack);
    // Taken before the refresh: a letter written during it has a later time, so its message is
    // still announced.
    const qint64 now = TimerSystem::ServerUtcNow().toMSecsSinceEpoch();
    RefreshMail([=, this] { Announce(now); });
}

void MailSystem::ProgressSnapMessage(const Json& time)
{
    const qint64 ms = ConvertExtensions::Long(time);
    const bool isTime = ms > 0 && DateTimeExtensions::FromEpochMilliseconds(ms).isValid();
    // A message heard again after its announcement isn't newer than the stored time and is passed
    // over, as is a time that can't be read.
    if (isTime && ticksOf(ms) > SaveUtils::GetLong(announcedKey))
        RefreshMail([=, this] { Announce(ms); });
}

void MailSystem::Announce(qint64 ms)
{
    SaveUtils::SetLong(announcedKey, ticksOf(ms));
    TellOfMail();
}

void MailSystem::TellOfMail()
{
    if (m_newMailTipCB && !GetShowEmails().isEmpty())
        m_newMailTipCB();
}

void MailSystem::RefreshMail(CallBack successCB, CallBack failCB)
{
    Global_Notify::RequestMail(
        [this](const Json::Array& letters) { m_systemMail.CheckGlobalMail(letters, [this] { TellOfMail(); }); });
    // Shared, as both callbacks outlive this function. Nothing is told until both documents have
    // answered: true and false call successCB, two times false call failCB.
    const auto answers = std::make_shared<QList<bool>>();
    const auto hear = [=](bool isRead) { // one document that can be read is enough
        *answers << isRead;
        if (const auto& tell = answers->contains(true) ? successCB : failCB; tell && answers->size() == 2)
            tell();
    };
    m_systemMail.RequestMail([=] { hear(true); }, [=] { hear(false); });
    m_userMail.RequestMail([=] { hear(true); }, [=] { hear(false); });
}

QList<MailData> MailSystem::GetShowEmails() const
{
    auto all = m_userMail.GetShowMails() + m_systemMail.GetShowMails();
    std::stable_sort(all.begin(), all.end(), [](auto& a, auto& b) { return a.record_time > b.record_time; });
    return all;
}

int MailSystem::UnreadCount() const
{
    const auto all = GetShowEmails();
    return int(std::ranges::count_if(all, [](const MailData& mail) { return !mail.is_read || mail.HasGift(); }));
}

MailDocument& MailSystem::DocumentOf(const MailData& mail)
{
    return mail.IsSystem() ? static_cast<MailDocument&>(m_systemMail) : m_userMail;
}

void MailSystem::SetMailRead(const MailData& mail, CallBack successCB, CallBack failCB)
{
    DocumentOf(mail).SetMailRead(mail, std::move(successCB), std::move(failCB));
}

void MailSystem::SetMailDelete(const MailData& mail, CallBack successCB, CallBack failCB)
{
    DocumentOf(mail).SetMailDelete(mail, std::move(successCB), std::move(failCB));
}

void MailSystem::SetMailReceived(const MailData& mail, CallBack successCB, CallBack failCB)
{
    const auto after = [](const CallBack& call) {
        return [=] {
            BraxoSdk::Instance().HideProgressBar();
            if (call)
                call();
        };
    };
    // On false, failCB has already run and hidden the bar, and nothing would hide one shown now.
    if (DocumentOf(mail).SetMailReceived(mail, after(successCB), after(failCB)))
        BraxoSdk::Instance().ShowProgressBar();
}
}
