// The place of one item in the collection book: a silhouette on the colour of its rarity, a gift that waits to be
// opened, or the item itself, stuck in. It draws what the book knows, and decides nothing.
#pragma once
#include "game/menu/book/CollectionGift.h"
#include "ui/widgets/paint/UiPainted.h"

class MergeItemDefinition;

class CollectionItems : public UiPainted {
    Q_OBJECT
    LOOK(QString, icon, SetIcon)
    LOOK(QString, text, SetText) // the item's name; "? ? ?" until it is found
    LOOK(int, stars, SetStars)
    LOOK(bool, secret, SetSecret)   // the item isn't found yet
    LOOK(bool, stuckIn, SetStuckIn) // found, and the gift is opened: the item itself is shown
    LOOK(bool, last, SetLast)       // the last one of a row or of the chain: no arrow leads on
public:
    static constexpr QSizeF cell { 220, 260 };
    CollectionItems(const MergeItemDefinition& item, bool isLast, QQuickItem* parent);

    const MergeItemDefinition& item;
    std::function<void()> onOpen;
    bool HasGift() const { return m_gift; }
    void RefreshItemState();
    void Call(bool isNext); // tells the gift whether it is the next one to open
    void Slap();            // the item has just been stuck in

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 0, 0, 20, 0 }; }

private:
    void PaintPlace(QPainter& painter) const;
    QPointer<CollectionGift> m_gift;
};
