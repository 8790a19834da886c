#include "game/seasons/pass/panels/BattlePassRankRewardItem.h"

REGISTER(BattlePassRankRewardItem)

void BattlePassRankRewardItem::Show(int stage, int reached)
{
    for (auto* gift : { free.get(), vip.get() })
        gift->Show(stage, stage <= reached);
}

void BattlePassRankRewardItem::Pop()
{
    free->Pop();
    vip->Pop();
}
