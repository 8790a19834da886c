// A page of the collection book: one chain of items, four in a row.
#pragma once
#include "game/menu/book/CollectionItems.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiTitle.h"

class MergeItemChain;
class Picture;

class CollectionsFrame : public Node {
    Q_OBJECT
    REF(UiTitle, frameTitle)
    REF(Picture, picture)
    REF(UiBar, bar)
    REF(QQuickItem, itemParentTF)
    REF(QQuickItem, cat)
public:
    static double HeightOf(const MergeItemChain& chain);
    void Show(const MergeItemChain& chain, const std::function<void(CollectionItems*)>& open);
    void RefreshItemState(); // shows what has been found or opened since
    bool LetCatIn();         // shows the cat; false: the last row has no room for her
    const QList<CollectionItems*>& items() const { return collectionItemList; }

private:
    QList<CollectionItems*> collectionItemList;
};
