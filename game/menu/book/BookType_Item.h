// A kind of goods in the collection book: its name, and below it the shelves with its volumes.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/menu/book/BookGroup_Item.h"
#include "ui/widgets/words/UiTitle.h"

class BookType_Item : public Node {
    Q_OBJECT
    REF(UiTitle, t_Title)
    REF(Picture, icon)
    REF(QQuickItem, trans_Content) // the volumes
    Q_PROPERTY(int shelves MEMBER m_shelves NOTIFY filled)
public:
    std::function<void(BookGroup_Item*)> onOpen; // called with the volume that the player taps

    void SetData(const MergeItemBookType& type); // called again when the language changes
    void Refresh();
    const QList<BookGroup_Item*>& Volumes() const { return m_volumes; }
    bool HasRoom() const { return m_volumes.size() % perShelf; }
    QPointF FreePlace() const { return PlaceOf(m_volumes.size()); } // beside the last volume

signals:
    void filled();

private:
    static constexpr int perShelf = 4;
    static QPointF PlaceOf(int volume) { return { volume % perShelf * 256., volume / perShelf * 374. }; }

    int m_shelves = 0;
    QList<BookGroup_Item*> m_volumes;
};
