/*
 * Shows one gift in its box, and lays out a row of such boxes whose cells are kept from one call
 * to the next.
 */
#include "game/events/daily/DailyItem.h"
#include "base/AssetSystem.h"
#include "game/shell/prizes/SimpleItem.h"

REGISTER(DailyItem)

void DailyItem::SetData(const MergeRewardItem& reward, MergeLevelType board)
{
    partentTF->Show(SimpleItem::PictureOf(reward, board));
    textCount->SetText(reward.num > 1 ? reward.ShowRewardCountTxt() : "");
    info->RefreshPrefabName(reward.ShowRewardPrefabName(), { .skinType = board });
}

void DailyItem::Fill(QQuickItem* shelf, const Rewards& rewards, MergeLevelType board)
{
    constexpr double gap = 12;
    // Counting at least one keeps an empty list from dividing by zero.
    const double count = std::max(1., double(rewards.size()));
    // On a shelf 588 wide and 150 high, five gifts get 600 / 5 - 12 = 108 each; two stay at 150
    // and start at 138.
    const double side = std::min(shelf->height(), (shelf->width() + gap) / count - gap);
    const double left = (shelf->width() + gap - count * (side + gap)) / 2;
    auto cells = shelf->childItems();
    while (cells.size() < rewards.size())
        cells << AssetSystem::Instance().Instantiate("DailyItem", shelf);
    for (int i = 0; i < cells.size(); ++i) {
        cells[i]->setVisible(i < rewards.size());
        if (i >= rewards.size())
            continue;
        cells[i]->setSize({ side, side });
        cells[i]->setPosition({ left + i * (side + gap), (shelf->height() - side) / 2 });
        // The cast isn't checked, so the shelf must have no other children.
        qobject_cast<DailyItem*>(cells[i])->SetData(rewards[i], board);
    }
}
