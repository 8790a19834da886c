// The order of the collection book: its shelves, and on each of them the volumes. It follows from the items themselves,
// whose "BookType" names shelf and volume: "1_3".
//
//   for (const auto& shelf : MergeItemBookType::All())
//       for (const auto& volume : shelf.groups)
//           …
#pragma once
#include "ui/widgets/paint/UiPalette.h"
#include <QList>

class MergeItemChain;

struct BookGroup { // a volume
    QString id;    // "1_3"
    QList<const MergeItemChain*> chains;

    QString Name() const; // translated
    QString Icon() const; // the item on the cover
    UiRamp Ramp() const;  // the cover's colours
    struct Finds {
        int found = 0, all = 0;
        bool hasGift = false;
    };
    Finds Count() const;
};

struct MergeItemBookType {                                // a shelf
    static const QList<MergeItemBookType>& All();         // the items must be loaded before
    static const BookGroup* FindGroup(const QString& id); // null: there is none
    static bool HasGift();                                // a gift waits in one of the volumes

    QString id; // "1"
    QString Title() const;
    QList<BookGroup> groups;
};
