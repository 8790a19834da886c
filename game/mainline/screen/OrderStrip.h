// What other features put into the strip of orders over the main board: the day's goals, a saving pot, special orders. Each
// adds itself in app/start/Features.
#pragma once
#include "engine/Node.h"
#include "engine/Single.h"
#include "ui/widgets/scroll/SmoothTweenItem.h"

class StripCard : public Node {
    Q_OBJECT
    REF(SmoothTweenItem, smoothTweenItem)
public:
    virtual void RefreshItem() {} // something has come to the board, or has left it
    bool isOrder = true;          // and not only a way to other things
    bool isComplete = false;      // all that it asks for is there
    bool isCompletePart = false;  // some of it
    QString lesson;               // begins once the card is to be seen and nothing else goes on; empty: it has none
};

struct StripFeature {
    virtual ~StripFeature() = default;
    virtual void Enter() {} // the player has come to the main board, also while the feature isn't open
    virtual bool IsOpen() const = 0;
    // Makes those that aren't there yet. What can be served or is begun comes before the level's orders, else the first one.
    virtual QList<StripCard*> Cards(QQuickItem* strip) = 0;
    virtual void Clear() = 0;                        // they are gone
    virtual bool IsServing() const { return false; } // one of them was served, and it is being shown

    static QList<StripFeature*>& All() { return single<List>(); }

private:
    struct List : QList<StripFeature*> {};
};
