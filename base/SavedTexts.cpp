#include "base/SavedTexts.h"
#include "base/SaveUtils.h"
#include "engine/data/Json.h"
#include <QRegularExpression>

bool SavedTexts::Read(const QString& key, QMap<QString, QString>& texts)
{
    const QString text = SaveUtils::GetString(key);
    static const QRegularExpression whole(R"re("(\w+)"\s*:\s*("(?:[^"\\]|\\.)*"))re");
    for (const auto& one : whole.globalMatch(text))
        texts[one.captured(1)] = Json::parse(one.captured(2).toUtf8()).toQString();
    const bool isWhole = text.isEmpty() || Json::parse(text.toUtf8()).isObject();
    if (!isWhole)
        SaveUtils::SetAside(key);
    return isWhole;
}
