// The second page of the widget sheet: counters, orders and a little board that can be played with.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "ui/sheet/SheetState.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiCounter.h"
#include "ui/widgets/words/UiText.h"

class TouchItem;
class UiCell;

class SheetBoard : public Node {
    Q_OBJECT
    REF(UiCounter, energy)
    REF(UiCounter, coins)
    REF(UiCounter, gems)
    REF(UiButton, serve)
    REF(QQuickItem, grid)
    REF(Picture, itemPicture)
    REF(UiText, itemName)
    REF(UiText, itemLine)
    REF(UiButton, info)
    REF(UiButton, sell)
public:
    void onCreated() override;

private:
    struct Item {
        QString name, text;
        int level = 0, coins = 0;
        QStringList makes; // chains of goods; empty: nothing
    };
    struct Place {
        UiCell* cell;
        QString key; // the item there; empty: none
    };
    void ReadItems();
    void SetUpCells();
    void Put(int place, const QString& key);
    void Tap(int place);
    void Select(int place);
    void Make();
    void Sell();
    void ShowPurse();

    QHash<QString, Item> m_items;
    std::vector<Place> m_places;
    int m_selected = 0;
};
