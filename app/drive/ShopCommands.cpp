// Buying for money, as the buttons of the shop do it.
#include "app/drive/DriveCommand.h"
#include "engine/scene/Stage.h"
#include "game/items/RewardText.h"
#include "game/shop/purchase/Billing.h"

static const DriveCommand buy("buy",
    "PACK: a row of MergeShopPayConfig, like Gems1; or any by its save id, number and content, like skipAd 46 gems,5",
    [](Drive&, const DriveText& text) {
        const auto words = text.text.split(' ');
        const auto* known = PayPackDefinition::Find(words[0]);
        if (!known && words.size() < 2)
            throw DriveFault("there is no pack '" + text.text + "'");
        const PayPackDefinition own { words[0], words.value(1), RewardText::ParseList(words.value(2)) };
        Billing::Instance().TryMakePurchase(known ? *known : own, stage().center());
    });
