/*
 * Builds the page of one merge chain: a grid of cells, four to a row, under a title, a picture and
 * a bar. Show() makes the cells and is meant to be called once, as it adds to the list without
 * emptying it. RefreshItemState() then brings the cells and the head up to date after each change.
 */
#include "game/menu/book/CollectionsFrame.h"
#include "base/AssetSystem.h"
#include "engine/drawing/Picture.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"

REGISTER(CollectionsFrame)

constexpr int eachLineMaxCount = 4;
constexpr QSizeF place = CollectionItems::cell;

double CollectionsFrame::HeightOf(const MergeItemChain& chain)
{
    // 134 for the head and the margins, plus the rows rounded up: 9 items take 3 rows, so 134 + 3
    // * 260 = 914.
    return 134 + (chain.ChainSize() + eachLineMaxCount - 1) / eachLineMaxCount * place.height();
}

void CollectionsFrame::Show(const MergeItemChain& chain, const std::function<void(CollectionItems*)>& open)
{
    const auto items = chain.Items();
    for (int i = 0; i < items.size(); ++i) {
        const int column = i % eachLineMaxCount, row = i / eachLineMaxCount;
        const bool isLast = column == eachLineMaxCount - 1 || i == items.size() - 1;
        auto* cell = new CollectionItems(*items[i], isLast, itemParentTF);
        cell->setPosition({ column * place.width(), row * place.height() });
        // The lambda holds its own copy of `open`, so it still works after Show() has returned.
        cell->onOpen = [=] { open(cell); };
        collectionItemList << cell;
    }
    setHeight(HeightOf(chain));
    RefreshItemState();
}

bool CollectionsFrame::LetCatIn()
{
    // The cat needs at least two free places in the last row: 5 or 6 items let it in, 7 leave one
    // place, and 8 fill the row.
    const auto inLastRow = collectionItemList.size() % eachLineMaxCount;
    cat->setVisible(inLastRow && inLastRow <= eachLineMaxCount - 2);
    return cat->isVisible();
}

void CollectionsFrame::RefreshItemState()
{
    int found = 0;
    const MergeItemDefinition* best = nullptr;
    // The cells stand in the chain's order, so `best` ends as the furthest item that is stuck in.
    // One whose gift still waits doesn't count, and until the first is stuck in the chain's name
    // stays hidden.
    for (auto* cell : collectionItemList) {
        cell->RefreshItemState();
        if (!cell->stuckIn())
            continue;
        ++found;
        best = &cell->item;
    }
    frameTitle->SetText(best ? best->GetTranslatedChainName() : "? ? ?");
    picture->setSource(best ? AssetSystem::PictureOfItem(best->PrefabName) : "");
    bar->SetText(QString("%1 / %2").arg(found).arg(collectionItemList.size()));
    bar->SetRamp(found == collectionItemList.size() ? palette().honey : palette().green);
    bar->SetValue(double(found) / collectionItemList.size());
}
