/*
 * Reads a letter from its JSON and works out when it was written and when it ends, with both times
 * forced into a range that a date can show.
 */
#include "sdk/cloud/mail/MailData.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto::Mail {
static QDateTime dateOf(qint64 ms)
{
    constexpr qint64 year9999 = 253'370'764'800'000; // a later time is damaged
    return QDateTime::fromMSecsSinceEpoch(std::clamp<qint64>(ms, 0, year9999), Qt::UTC);
}

QDateTime MailData::CreateTime() const { return dateOf(record_time); }
// A letter written on 1 May at 12:00 with expired_time 0 ends on 4 May at 12:00. A negative end
// counts as none, too.
QDateTime MailData::EndTime() const { return expired_time > 0 ? dateOf(expired_time) : CreateTime().addDays(3); }
// The very moment of the end still counts as in time.
bool MailData::IsExpired() const { return TimerSystem::ServerUtcNow() > EndTime(); }

MailData MailDataJsonConverter::Read(const Json& value)
{
    using namespace ConvertExtensions;
    return {
        .type = Text(value["type"]),
        .id = Long(value["id"]),
        .record_time = Long(value["record_time"]),
        .expired_time = Long(value["expired_time"]),
        .is_read = Bool(value["is_read"]),
        .is_delete = Bool(value["is_delete"]),
        .received = Bool(value["received"]),
        .receiver = Text(value["receiver"]),
        .subtype = Text(value["subtype"]),
        .title = Text(value["title"]),
        .content = Text(value["content"]),
        .link = Text(value["link"]),
        .gift = RewardPackContainer::GiftToContainer(value["gift"], "mail"),
        .para1 = Text(value["para1"]),
        .para2 = Text(value["para2"]),
    };
}
}
