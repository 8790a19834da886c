// Chance for numbers and lists. An empty list gives T().
#pragma once
#include "sdk/core/data/WeightedList.h"

namespace Quelto::RandomUtil {

inline float RandomFloat() { return float(chance().unit()); }
inline float Random(float min, float max) { return (max - min) * RandomFloat() + min; }
inline float Random(float max) { return Random(0, max); }
inline bool Chance(float chanceOfSuccess) { return chanceOfSuccess >= RandomFloat(); } // 1 is always, 0 nearly never
int RandomInt(int min, int max);                                                       // both included

template <class T> T RandomElement(const QList<T>& list)
{
    return list.isEmpty() ? T() : list[RandomInt(0, int(list.size()) - 1)];
}
template <class T> T RemoveRandomElement(QList<T>& list)
{
    return list.isEmpty() ? T() : list.takeAt(RandomInt(0, int(list.size()) - 1));
}
template <class T> QList<T> RandomizedListCopy(QList<T> list)
{
    QList<T> mixed;
    while (!list.isEmpty())
        mixed.append(RemoveRandomElement(list));
    return mixed;
}

template <class T> T RandomElementWeighted(const QList<ElementWeightPair<T>>& weightedList)
{
    if (weightedList.isEmpty())
        return T();
    float total = 0;
    for (const auto& pair : weightedList)
        total += pair.Weight;
    if (const auto* picked = atWeight(weightedList, Random(total)))
        return picked->Element;
    LogUtils::ErrorMessage(
        "Didn't randomly pick any items in Dictionary in Globals::RandomElementWeighted(). This should be "
        "impossible.");
    return weightedList.last().Element;
}

}
