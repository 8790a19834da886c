#include "game/offers/packages/StarterPackage.h"
#include "base/GameConfig.h"
#include "game/items/RewardText.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/ConvertExtensions.h"

GiftPackageDefinition StarterPackage(GiftPackageDefinition package)
{
    const auto remote = GameConfig::GetRemote("starter_package");
    if (!remote)
        return package;
    Rewards gems, others;
    for (const Json& entry : (*remote)["items"].array())
        if (const auto reward = RewardText::TryParseMergeRewardItem(entry.toQString());
            reward && reward->IsValidReward())
            (reward->IsRewardGems() ? gems : others) << *reward;
    if (!GameManager::Instance().CanGive(gems + others)) // only a newer game can give all: nobody shall pay for a part
        return package;
    if (const int payId = Quelto::ConvertExtensions::Int((*remote)["payid"]); payId > 0)
        package.PayIdText = QString::number(payId);
    if (gems.isEmpty() && others.isEmpty()) // nobody pays for nothing
        return package;
    package.CoinOrGemRewardList = gems;
    package.ItemRewardList = others;
    package.OriginalPrice = 0; // the package's old price was that of other things
    return package;
}
