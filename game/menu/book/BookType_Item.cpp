/*
 * Lays out a kind's volumes on shelves of four and passes the tap handler on to them. SetData()
 * fills in everything, while Refresh() only has the volumes count their finds again. Set `onOpen`
 * before SetData(), which copies it into each volume.
 */
#include "game/menu/book/BookType_Item.h"
#include "engine/data/Catalogue.h"

REGISTER(BookType_Item)

static QString SignOf(const QString& type)
{
    static const QHash<QString, QString> signs { { "1", "1f3e1" }, { "2", "1f9ed" }, { "3", "1f342" }, { "4", "1f389" },
        { "5", "1f392" } };
    return signs.value(type, "1f4da");
}

void BookType_Item::SetData(const MergeItemBookType& type)
{
    const QString title = type.Title();
    t_Title->SetText(title);
    icon->setSource(SignOf(type.id));
    // Volumes from an earlier call are used again, so `type` must not have fewer groups than it
    // had then.
    while (m_volumes.size() < type.groups.size())
        m_volumes << qobject_cast<BookGroup_Item*>(catalogue().make("BookGroup_Item", trans_Content));
    for (int i = 0; i < m_volumes.size(); ++i) {
        m_volumes[i]->onOpen = onOpen;
        m_volumes[i]->setPosition(PlaceOf(i));
        m_volumes[i]->SetData(type.groups[i], title);
    }
    // Rounds up: 9 volumes give (9 + 3) / 4 = 3 shelves.
    m_shelves = (m_volumes.size() + perShelf - 1) / perShelf;
    emit filled();
}

void BookType_Item::Refresh()
{
    for (auto* volume : m_volumes)
        volume->RefreshUI();
}
