#include "base/SaveUtils.h"
#include "sdk/core/JsonConverters.h"

using DateText = Quelto::DateTimeOffsetString2JsonConverter;

void SaveUtils::SetDate(const QString& key, const QDateTime& date)
{
    SetString(key, DateText::Write(date).toQString());
}

QDateTime SaveUtils::GetDate(const QString& key) { return DateText::Read(GetString(key)); }
