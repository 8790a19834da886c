// A volume of the collection book, taken off its shelf and opened: a page for each chain of items. What a gift holds is
// the player's as soon as they tap it; the panel only shows that.
#pragma once
#include "game/menu/book/OpenBook.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"

struct BookGroup;
class CollectionItems;
class CollectionsFrame;

class UIPanel_Collection : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(OpenBook, book)
    REF(OpenBook, cover)
    REF(QQuickItem, propScrollRect)
    REF(QQuickItem, wrapContent) // the pages
public:
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    void RefreshLanguageText();
    Steps Open();
    Steps CreateFrames(double until);
    void LiftCover();
    void DiscoveredItem(CollectionItems* cell);
    void CallNextGift(const CollectionItems* after = nullptr);
    void SliderToItem(const CollectionItems* cell);

    const BookGroup* m_group = nullptr;
    QList<CollectionsFrame*> m_frames;
    bool m_hasCat = false; // one of the pages has the cat; there is only one
};
