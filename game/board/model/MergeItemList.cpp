/*
 * Keeps items in order and saves them as one JSON text under m_key. Changes to the list set
 * m_isChanged, and SaveChanges writes only if it is set; code that alters an item itself has to
 * call ItemChanged. Entries that can't become items pass from Read to ToJson untouched, but end up
 * behind the readable ones.
 */
#include "game/board/model/MergeItemList.h"
#include "base/SaveUtils.h"
#include "sdk/core/reports/LogUtils.h"

MergeItemPtr MergeItemList::find(const QString& prefabName) const
{
    const auto found = std::find_if(begin(), end(), [&](auto& item) { return item->PrefabName() == prefabName; });
    return found == end() ? nullptr : *found;
}

void MergeItemList::insert(const MergeItemPtr& item, qsizetype index)
{
    m_items.insert(index < 0 ? size() : std::min(index, size()), item);
    m_isChanged = true;
}

void MergeItemList::replace(const MergeItemPtr& before, const MergeItemPtr& item)
{
    // `before` must be in the list, since its index is used as it is.
    m_items[m_items.indexOf(before)] = item;
    m_isChanged = true;
}

qsizetype MergeItemList::remove(const MergeItemPtr& item)
{
    const auto index = m_items.indexOf(item);
    if (index >= 0) {
        m_items.removeAt(index);
        m_isChanged = true;
    }
    return index;
}

void MergeItemList::move(const MergeItemPtr& item, qsizetype to)
{
    const auto from = m_items.indexOf(item);
    if (from < 0 || to < 0)
        return;
    // Inside the list the two items trade places: moving D to 1 in A B C D gives A D C B.
    if (to < size())
        m_items.swapItemsAt(from, to);
    else
        m_items.move(from, size() - 1);
    m_isChanged = true;
}

Json MergeItemList::ToJson() const
{
    Json::Array list;
    list.reserve(size() + m_unreadable.size());
    for (const auto& item : m_items)
        list.push_back(item->DataToJson());
    list.insert(list.end(), m_unreadable.begin(), m_unreadable.end());
    return list;
}

void MergeItemList::Read(const Json& list)
{
    m_items.clear();
    m_unreadable.clear();
    for (const auto& data : list.array())
        if (const auto item = MergeItemData::JsonToData(data))
            m_items << item;
        else
            m_unreadable.push_back(data);
    m_isChanged = true;
}

bool MergeItemList::Load()
{
    const QString text = SaveUtils::GetString(m_key);
    if (text.isEmpty())
        return false;
    Json::Fault fault;
    Json list = Json::parse(text.toUtf8(), &fault);
    const bool isDamaged = !list.isArray();
    if (isDamaged) {
        Quelto::LogUtils::LogErrorToSDK("[LoadSaveData error]" + m_key + ": " + QString::fromStdString(fault.what));
        SaveUtils::SetAside(m_key);
        list = Json::wholeObjects(text.toUtf8());
        if (list.array().empty())
            return false;
    }
    Read(list);
    // Read has set the flag, but after a whole load the saved text already matches; only a list
    // rescued from damaged text has to be written again.
    m_isChanged = isDamaged;
    return true;
}

void MergeItemList::Save()
{
    m_isChanged = false;
    SaveUtils::SetString(m_key, QString::fromStdString(ToJson().write()));
}

void MergeItemList::SaveChanges()
{
    if (m_isChanged)
        Save();
}
