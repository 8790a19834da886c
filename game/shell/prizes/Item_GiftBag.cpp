#include "game/shell/prizes/Item_GiftBag.h"
#include "engine/run/Tween.h"
#include "game/shell/rewards/Item_Reward.h"
#include "game/shell/tips/ItemTips.h"

REGISTER(Item_GiftBag)

void Item_GiftBag::SetData(const MergeRewardItem& reward)
{
    const auto [name, amount] = WordsOf(reward);
    text_name->SetText(name);
    text_lv->SetText(amount);
    plate->SetRamp(Item_Reward::RampOf(reward));
    itemRoot->Show(reward.ShowRewardPrefabName());
    btnInfo->RefreshPrefabName(reward.name, { .isTipUI = true });
    tw::kill(doubleTrans);
    doubleTrans->setVisible(false);
}

void Item_GiftBag::ShowDouble(double layout)
{
    doubleTrans->setOpacity(0);
    doubleTrans->setScale(.5);
    doubleTrans->setVisible(true);
    const auto story = tw::sequence();
    story->append(tw::fade(doubleTrans, 1, 1)).join(tw::scale(doubleTrans, 1, 1));
    tw::play(story, doubleTrans)->delay = layout;
}
