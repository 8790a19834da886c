#include "base/SavedNumbers.h"
#include "base/SaveUtils.h"
#include "engine/data/Json.h"
#include <QRegularExpression>

QList<int> SavedNumbers::Get(const QString& key)
{
    const QString text = SaveUtils::GetString(key);
    static const QRegularExpression number(R"(\d+)");
    QList<int> numbers;
    for (const auto& one : number.globalMatch(text))
        numbers << one.captured().toInt();
    if (!text.isEmpty() && !Json::parse(text.toUtf8()).isArray()) {
        SaveUtils::SetAside(key);
        Set(key, numbers); // replaces the damaged text, so that it is set aside only once
    }
    return numbers;
}

void SavedNumbers::Set(const QString& key, const QList<int>& numbers)
{
    SaveUtils::SetString(key, QString::fromStdString(Json(Json::Array(numbers.begin(), numbers.end())).write()));
}
