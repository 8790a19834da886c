#include "game/shell/rewards/Item_Reward.h"
#include "base/Localization.h"
#include "engine/run/Random.h"
#include "engine/run/Tween.h"
#include "game/items/MergeItemDefinition.h"

REGISTER(Item_Reward)

UiRamp Item_Reward::RampOf(const MergeRewardItem& reward)
{
    const auto& colors = palette();
    return reward.IsRewardCoins() || reward.IsRewardExp()          ? colors.honey
        : reward.IsRewardGems()                                    ? colors.blue
        : reward.IsRewardEnergy() || reward.IsInfiniteEnergyTime() ? colors.teal
                                                                   : colors.berry;
}

bool Item_Reward::CanShow(const MergeRewardItem& reward)
{
    return reward.IsCurrency() || reward.IsActiveItem() || reward.IsDressNpcSkin()
        || MergeItemDefinition::Find(reward.ShowRewardPrefabName());
}

void Item_Reward::SetData(const MergeRewardItem& reward, bool isDouble, int index)
{
    if (!CanShow(reward))
        return setVisible(false);
    const QString picture = reward.ShowRewardPrefabName();
    if (const auto* item = MergeItemDefinition::Find(picture))
        text_des->SetText(item->GetTranslatedItemName());
    else if (reward.IsDressNpcSkin())
        text_des->SetText(Localization::Translate("Obj/Name/" + reward.name));
    else if (reward.IsRewardExp())
        text_des->SetText(Localization::Translate("Obj/Chain/EXP"));

    plate->SetRamp(RampOf(reward));
    itemRoot->Show(picture);
    lbl_Count->SetText(reward.ShowRewardCountTxt());
    m_restY = itemRoot->y();
    m_radian = chance().below(2) * M_PI_2; // two prizes side by side don't bob in step
    img_Tranx2->setScale(0);
    if (isDouble)
        tw::play(tw::scale(img_Tranx2, 1, .35, QEasingCurve::InQuart), img_Tranx2)->delay
            = .6 + .2 * index; // the mark "x2" follows the prize
}

void Item_Reward::onTick(double seconds)
{
    m_radian += 1.8 * seconds;
    itemRoot->setY(m_restY + 4 * std::sin(m_radian));
}
