// Lists used as queues and stacks, shuffling, and members of loosely typed documents.
#pragma once
#include "engine/data/Json.h"
#include "engine/run/Random.h"
#include "sdk/core/run/Error.h"
#include <QList>

namespace Quelto::DataExtensions {

template <class T> bool isNone(const T& value) // always false for a type that has no null
{
    if constexpr (requires { bool(value == nullptr); })
        return value == nullptr;
    else
        return false;
}

template <class T> T Dequeue(QList<T>& list) // an Error where there is no first one, or it is null
{
    if (list.isEmpty() || isNone(list.first()))
        throw Error("Can't dequeue from an empty list.");
    return list.takeFirst();
}
template <class T> T Pop(QList<T>& list) { return list.isEmpty() ? T() : list.takeLast(); }
template <class T> T PopLast(QList<T>& list)
{
    if (list.isEmpty())
        throw Error("Can't pop from an empty list.");
    return list.takeLast();
}
template <class T> QList<T> RemoveEmptyItem(QList<T> list) // the list without its nulls
{
    list.removeIf([](const T& value) { return isNone(value); });
    return list;
}

template <class List> void Shuffle(List& list)
{
    for (auto n = int(list.size()); n > 1; --n)
        std::swap(list[n - 1], list[chance().below(n)]);
}

// Shuffles only from `begin` to `end`, both included. What stands at `end` never stays there.
template <class List> void ShuffleList(List& list, int begin, int end)
{
    end = std::min(end, int(list.size()) - 1);
    for (int i = begin; begin >= 0 && i <= end; ++i)
        std::swap(list[i], list[begin + chance().below(end - begin)]);
}

// A member as the type that is needed: the fallback where it is absent, 0 or false where it can't be read.
int GetInt(const Json& object, std::string_view key, int fallback = 0);
uint GetUInt(const Json& object, std::string_view key, uint fallback = 0);
qint64 GetLong(const Json& object, std::string_view key, qint64 fallback = 0);
quint64 GetUlong(const Json& object, std::string_view key, quint64 fallback = 0);
float GetFloat(const Json& object, std::string_view key, float fallback = 0);
bool GetBool(const Json& object, std::string_view key, bool fallback = false);
QString GetString(const Json& object, std::string_view key, const QString& fallback = {}); // the fallback for null too

QString CalculateMD5Hash(const QString& text);
QString FloatToPercent(float number);                          // 0.1234: 12.34%
bool IsConfigWeeksContainToday(const QList<int>& configWeeks); // Monday 1 to Sunday 7

}
