#include "app/start/Features.h"
#include "app/savegame/CloudSystem.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/AvatarSystem.h"
#include "game/shell/rewards/WalletRoutes.h"
#include "game/shop/purchase/Billing.h"
#include "game/teams/LeagueManager.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "ui/panels/UISystem.h"

static RewardRoute boardBag()
{
    const auto isForBoards = [](const MergeRewardItem& reward) {
        const auto* item = MergeItemDefinition::Find(reward.name);
        return item && item->IsForBoards();
    };
    const auto intoBox = [](auto& reward, auto&, auto& flight) {
        const bool isShownLater = flight.needFlyCurrency || !flight.needRefresh;
        RewardBoxManager::Instance().AddRewardItem(flight.levelType, reward, isShownLater);
    };
    return { isForBoards, intoBox };
}

static void payByMail(const Quelto::Mail::MailData& mail)
{
    // The letter's rewards come out in front of the mailbox. But a claim from before the last start may be answered at
    // any moment: then they wait until nothing else is open.
    const bool isAwaited = UISystem::Instance().TryGetUIOnlyOpen("UIPanel_Mail");
    GameManager::Instance().GiveRewardItem(
        RewardText::FromPacks(mail.gift), "mail", RewardPopup { .skipHide = isAwaited, .isAddWait = !isAwaited });
}

void PlugInFeatures()
{
    auto& game = GameManager::Instance();
    auto& billing = Billing::Instance();
    game.rewardRoutes = WalletRoutes(); // the first route that takes a reward gives it
    game.rewardRoutes << RewardRoute { [](auto& reward) { return reward.IsAvatarItem(); },
        [](auto& reward, auto&, auto&) { AvatarSystem::Instance().GetNewAvatar(reward.name); } };
    billing.purchaseRoutes = PurchaseRoutes();
    // If several features serve one board, the first one has the order cards.
    BoardOrders::All() << &TaskGoalsManager::Instance();

    // From the highest floor down. Features stand in the order strip in the same order.
    PlugInMenu();
    PlugInTileGame();
    PlugInCards();
    PlugInTeams();
    PlugInPromotion();
    PlugInPass();
    PlugInEvents();
    PlugInFair();
    PlugInOffers();
    PlugInBelt();
    PlugInShop();

    game.rewardRoutes << boardBag(); // the bag takes any item, so it comes last
    game.rewardLanded.listen(
        nullptr, [](auto& reward, auto type) { RewardBoxManager::Instance().RemoveWaitReward(type, reward); });
    // An older cloud copy would take away what was paid for, and bring back a card that the team has, or the gems that
    // a team has cost.
    const auto saveInCloud = [](auto&...) { CloudSystem::Instance().SavePlayerDataAndUploadCloud(); };
    billing.saved.listen(nullptr, saveInCloud);
    LeagueManager::Instance().cardLeft.listen(nullptr, saveInCloud);
    LeagueManager::Instance().founded.listen(nullptr, saveInCloud);
    Quelto::Mail::MailSystem::Instance().payRewards = payByMail;
}
