// What other features put into the strip of orders over the main board: the day's goals, a saving pot, special orders. Each
// adds itself in app/start/Features.
//
// From the left: two ways to other things; the first of the other features' orders, and those that can be served; the level's
// own, so that one of them is in sight; the rest.
#pragma once
#include "engine/scene/Node.h"
#include "engine/wiring/Single.h"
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
    virtual QList<StripCard*> Cards(QQuickItem* strip) = 0; // makes those that aren't there yet
    virtual void Clear() = 0;                               // they are gone
    virtual bool IsServing() const { return false; }        // one of them was served, and it is being shown

    static QList<StripFeature*>& All() { return single<List>(); }

private:
    struct List : QList<StripFeature*> {};
};
