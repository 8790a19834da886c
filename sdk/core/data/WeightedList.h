// Things with weights, and one of them picked by chance: twice the weight, twice as often.
#pragma once
#include "engine/run/Random.h"
#include "sdk/core/reports/LogUtils.h"
#include <QList>

namespace Quelto {

template <class T> struct ElementWeightPair {
    T Element;
    float Weight;
};

// The first pair up to which the weights add up to `drawn`; null: they never do.
template <class T> const ElementWeightPair<T>* atWeight(const QList<ElementWeightPair<T>>& pairs, float drawn)
{
    float sum = 0;
    for (const auto& pair : pairs)
        if ((sum += pair.Weight) >= drawn)
            return &pair;
    return nullptr;
}

template <class T> class WeightedList {
public:
    using Pair = ElementWeightPair<T>;

    const QList<Pair>& Elements() const { return m_elements; }
    float SumOfWeights() const { return m_sumOfWeights; }
    int Count() const { return int(m_elements.size()); }
    bool IsNullOrEmpty() const { return m_elements.isEmpty(); }

    void Add(const T& element, float weight)
    {
        m_elements.append({ element, weight });
        m_sumOfWeights += weight;
    }
    WeightedList& AddRange(const QList<T>& elements, const QList<float>& weights) // only elements with a weight
    {
        for (qsizetype i = 0; i < qMin(elements.size(), weights.size()); ++i)
            if (weights[i] > 0)
                Add(elements[i], weights[i]);
        return *this;
    }
    void AddRange(const WeightedList& list) // all pairs, even those without a weight
    {
        for (const Pair& pair : QList<Pair>(list.m_elements)) // a copy, since `list` may be this very one
            Add(pair.Element, pair.Weight);
    }
    void Remove(const T& element) // the first pair with an equal element
    {
        if (const Pair* pair = GetPairByElement(element)) {
            m_sumOfWeights -= pair->Weight;
            m_elements.removeAt(pair - m_elements.constData());
        }
    }
    void Clear() { *this = {}; }

    const Pair* GetPairByElement(const T& element) const // null where there is none
    {
        const auto found
            = std::find_if(m_elements.begin(), m_elements.end(), [&](auto& pair) { return pair.Element == element; });
        return found == m_elements.end() ? nullptr : &*found;
    }
    const Pair* operator[](qsizetype index) const // null and a log line outside the list
    {
        if (index >= 0 && index < m_elements.size())
            return &m_elements[index];
        LogUtils::ErrorMessage("Trying to access element in WeightedList that is out of bounds.");
        return nullptr;
    }
    QList<T> GetTotalItem() const
    {
        QList<T> items;
        for (const Pair& pair : m_elements)
            items.append(pair.Element);
        return items;
    }
    T GetRandomElementWeighted() const // T() where the list is empty
    {
        if (m_elements.isEmpty())
            return T();
        const Pair* picked = atWeight(m_elements, float(chance().between(0, m_sumOfWeights)));
        return picked ? picked->Element : m_elements.last().Element;
    }

private:
    QList<Pair> m_elements;
    float m_sumOfWeights = 0;
};

}
