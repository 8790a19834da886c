// A gift of the day's event in its small box: its picture, and how many if it is more than one. A tap tells what it is.
#pragma once
#include "game/items/MergeRewardItem.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/words/UiTitle.h"

class DailyItem : public Node {
    Q_OBJECT
    REF(IconRoot, partentTF)
    REF(UiTitle, textCount)
    REF(ShowItemInfo, info)
public:
    void SetData(const MergeRewardItem& reward, MergeLevelType board);

    // Shows the gifts side by side in the middle of the shelf, as high as it is, or smaller where there are many. Cells
    // that aren't needed are hidden, and used again by the next call.
    static void Fill(QQuickItem* shelf, const Rewards& rewards, MergeLevelType board);
};
