/*
 * Copies an activity's saved values into one JSON object and back, each by its key and kind, and
 * turns lists of numbers into text and back. The list of keys must not be empty, since its first
 * entry is used unchecked to tell whether anything is saved.
 */
#include "sdk/cloud/activity/ActivityKeys.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/saving/SaveUtils.h"

namespace Quelto::Activity {
Json ActivityKeys::Read() const
{
    Json block = Json::Object();
    if (!SaveUtils::HasKey(keys.first().first))
        return block;
    for (const auto& [key, kind] : keys)
        block.set(key.toStdString(),
            kind == Int        ? Json(SaveUtils::GetInt(key))
                : kind == Bool ? Json(SaveUtils::GetBool(key))
                               : Json(SaveUtils::GetString(key)));
    return block;
}

void ActivityKeys::Write(const Json& block) const
{
    for (const auto& [key, kind] : keys) {
        const Json* value = block.find(key.toStdString());
        // A key that the block lacks keeps its saved value.
        if (!value)
            continue;
        // The text serves the Int case too: if it is no number, the saved one stays.
        const QString text = ConvertExtensions::Text(*value);
        if (kind == Text)
            SaveUtils::SetString(key, text);
        else if (kind == Bool)
            SaveUtils::SetBool(key, ConvertExtensions::Bool(*value));
        else if (const auto number = ConvertExtensions::Parse<int>(text))
            SaveUtils::SetInt(key, *number);
    }
}

void ActivityKeys::WriteOrForget(const Json& block) const
{
    // If the block has no version, the key stays deleted, and Read returns an empty object even
    // though other keys may still be saved.
    SaveUtils::DeleteKey(keys.first().first);
    Write(block);
}

QString JoinNumbers(const QList<int>& numbers)
{
    QStringList texts;
    for (const int number : numbers)
        texts << QString::number(number);
    return texts.join(',');
}

QList<int> SplitNumbers(const QString& text)
{
    QList<int> numbers;
    // "4,1,4,7" gives 4, 1, 7: the order is that of the first appearance.
    for (const QString& part : text.split(','))
        if (const auto number = ConvertExtensions::Parse<int>(part); number && !numbers.contains(*number))
            numbers << *number;
    return numbers;
}
}
