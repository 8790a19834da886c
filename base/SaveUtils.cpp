#include "base/SaveUtils.h"
#include "sdk/core/data/JsonConverters.h"

using DateText = Quelto::DateTimeOffsetString2JsonConverter;

void SaveUtils::SetDate(const QString& key, const QDateTime& date)
{
    SetString(key, DateText::Write(date).toQString());
}

QDateTime SaveUtils::GetDate(const QString& key) { return DateText::Read(GetString(key)); }

static constexpr qint64 ticksTo1970 = 621'355'968'000'000'000, ticksInMillisecond = 10'000;

qint64 SaveUtils::Ticks(const QDateTime& date) { return date.toMSecsSinceEpoch() * ticksInMillisecond + ticksTo1970; }

QDateTime SaveUtils::FromTicks(qint64 ticks)
{
    return QDateTime::fromMSecsSinceEpoch((ticks - ticksTo1970) / ticksInMillisecond, Qt::UTC);
}
