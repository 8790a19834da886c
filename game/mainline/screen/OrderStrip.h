// Cards that other features put into the strip of orders over the main board: the day's goals, a saving pot, special
// orders. Each feature adds itself in app/start/Features.
//
// The strip from left to right: two cards that are no orders; the first order of these features, and all of theirs that
// can be served; the level's own orders, so that one of them is in sight; the rest.
#pragma once
#include "engine/scene/Node.h"
#include "engine/wiring/Single.h"
#include "ui/widgets/scroll/SmoothTweenItem.h"

class StripCard : public Node {
    Q_OBJECT
    REF(SmoothTweenItem, smoothTweenItem)
public:
    virtual void RefreshItem() {} // called when items have come to the board, or have left it
    bool isOrder = true;          // false: the card only leads to something else
    bool isComplete = false;      // all that the order asks for is there
    bool isCompletePart = false;  // some of what the order asks for is there
    QString lesson;               // begins when the card is in sight and nothing else goes on; empty: the card has none
};

struct StripFeature {
    virtual ~StripFeature() = default;
    virtual void Enter() {} // the player has come to the main board; called even if the feature isn't open
    virtual bool IsOpen() const = 0;
    virtual QList<StripCard*> Cards(QQuickItem* strip) = 0; // creates cards that don't exist yet
    virtual void Clear() = 0;                               // the strip has removed the cards
    virtual bool IsServing() const { return false; }        // one of these cards was served, and that is being shown

    static QList<StripFeature*>& All() { return single<List>(); }

private:
    struct List : QList<StripFeature*> {};
};
