#include "app/start/Features.h"
#include "app/savegame/CloudSystem.h"
#include "engine/Upstairs.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/cards/module/CollectCardSystem_Vorl.h"
#include "game/events/cyclegift/Activity_CycleGift2.h"
#include "game/events/cyclegift/Activity_CycleGift_Vorl2_Manager.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/goals/UI_TopDailyTask.h"
#include "game/events/signin/DressNpcManager.h"
#include "game/events/signin/SignInSystem.h"
#include "game/events/signin/UIPanelData_DressNpcPreview.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/panels/chapter/UIPanel_Jigsaw.h"
#include "game/menu/UI_MainMenu.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/offers/OfferPushChain.h"
#include "game/offers/bundle/CombinatieGiftManager.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/offers/remote/DailyGiftManager.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/offers/savingpot/UI_TopSavingPot.h"
#include "game/promotion/InviteSystem.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/AvatarSystem.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/WalletRoutes.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "game/shop/EnergyOffer.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/panels/UIPanel_TopPopup.h"
#include "game/shop/passes/CardManager.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "ui/panels/UISystem.h"

void PlugInFeatures()
{
    // The first route that takes a reward gives it, so the reward box of the boards, which takes any item, comes last.
    auto& routes = GameManager::Instance().rewardRoutes;
    routes = WalletRoutes();
    // Hearts count for the event whose board is open, if it wants any.
    const auto openBoard = [] { return MergeLevelManager::Instance().CurrentLevelType(); };
    const auto countsHearts = [=] {
        const auto* orders = BoardOrders::Of(openBoard());
        return orders && orders->Score(openBoard()).target > 0;
    };
    routes << RewardRoute { [=](auto& reward) { return reward.IsRewardLove() && countsHearts(); },
        [=](auto& reward, auto&, auto&) { BoardOrders::Of(openBoard())->AddScore(openBoard(), reward.num); } };
    // An event's picture for the home page.
    routes << RewardRoute { [](auto& reward) { return reward.name == "MainBG_F01"; },
        [](auto&, auto&, auto& flight) { ChooseSkinSystem::Instance().SetFestivalSkin(flight.levelType); }, {}, true };
    // TODO(seasons): SubEXP and points, the season pass by mail
    routes << RewardRoute { [](auto& reward) { return reward.IsAvatarItem(); },
        [](auto& reward, auto&, auto&) { AvatarSystem::Instance().GetNewAvatar(reward.name); } };
    const auto card = [](const char* name, CardManager& cards) {
        return RewardRoute { [=](auto& reward) { return reward.name == name; },
            [&cards](auto&, auto&, auto&) { cards.TryMailCard(); }, {}, true };
    };
    routes << card("mail_monthlyCard", MonthCardManager::Instance())
           << card("mail_weeklyCard", WeekCardManager::Instance());
    const auto giftTaken = [](const char* name, CycleGiftChain& chain) {
        return RewardRoute { [=](auto& reward) { return reward.name == name; },
            [&chain](auto& reward, auto&, auto&) { chain.ClaimReward(reward.num); }, {}, true };
    };
    routes << giftTaken("mail_cycleGift", Activity_CycleGift2::Instance())
           << giftTaken("mail_cycleGift3", Activity_CycleGift_Vorl2_Manager::Instance().cycleGift3);
    routes << RewardRoute { [](auto& reward) { return reward.IsDressNpcSkin(); },
        [](auto& reward, auto&, auto&) {
            DressNpcManager::Instance().TryAddNewSkin(
                reward.name.section('_', 1, 1), reward.name.section('_', 2).toInt());
        } };
    // TODO(minigame): its items
    const auto isForBoards = [](const MergeRewardItem& reward) {
        const auto* item = MergeItemDefinition::Find(reward.name);
        return item && item->IsForBoards();
    };
    const auto intoBox = [](auto& reward, auto&, auto& flight) {
        const bool isShownLater = flight.needFlyCurrency || !flight.needRefresh;
        RewardBoxManager::Instance().AddRewardItem(flight.levelType, reward, isShownLater);
    };
    routes << RewardRoute { isForBoards, intoBox };
    GameManager::Instance().rewardLanded.listen(
        nullptr, [](auto& reward, auto type) { RewardBoxManager::Instance().RemoveWaitReward(type, reward); });

    TaskGoalsManager::Instance().levelCompleted.listen(
        nullptr, [](int level) { ChooseSkinSystem::Instance().CompleteLevel(level); });
    TaskGoalsManager::Instance().levelCompleted.listen(
        nullptr, [](int level) { GiftPackageManager::Instance().CompleteTaskGift(level); });

    TaskGoalsManager::Instance().changeLevelAction.listen(
        nullptr, [](int) { ShopSystem::Instance().TakeUpNewOrders(); });
    TaskGoalsManager::Instance().changeLevelAction.listen(
        nullptr, [](int level) { InviteSystem::Instance().CompleteInviteTask(level); });
    TaskGoalsManager::Instance().changeLevelAction.listen(nullptr, [](int level) {
        if (level == SignInSystem::UnlockLv)
            SignInSystem::Instance().Init();
    });
    ShowItemInfo::PreviewOutfit().listen(nullptr, [](const QString& outfit) {
        UISystem::Instance().ShowUI(UIPanelData_DressNpcPreview(outfit.section('_', 1)));
    });

    TaskGoalsManager::Instance().changeLevelAction.listen(
        nullptr, [](int) { DailyActiveSystem::Instance().TryInitDailyActiveSystem(); });
    TaskGoalsManager::Instance().changeLevelAction.listen(
        nullptr, [](int level) { CollectCardSystem_Vorl::Instance().CheckOpen(level); });

    auto& billing = Billing::Instance();
    billing.purchaseRoutes = PurchaseRoutes();
    billing.purchaseRoutes << QList<PurchaseRoute> {
        { "Energy:", EnergyOffer::Bought },
        { "MonthCard", [](auto&) { MonthCardManager::Instance().AddCard(); } },
        { "WeeklyCard", [](auto&) { WeekCardManager::Instance().AddCard(); } },
        { "Package:", [](auto& pack) { GiftPackageManager::Instance().Bought(pack); } },
        { "shopPackage_0", [](auto&) { ShopSystem::Instance().RemoveOfferList(); } },
        { "Basket:", [](auto& pack) { ShopSystem::Instance().RemoveCoinsRandomBagList(pack); } },
        { "Dungeon:", [](auto& pack) { ShopSystem::Instance().RemoveDungeonBagList(pack); } },
        { "OneAddOneGift", [](auto& pack) { OneAddOneGiftManager::Instance().Bought(pack); } },
        { "DailyGift:", [](auto& pack) { DailyGiftManager::Instance().Bought(pack); } },
        { "newComerGift_remote", [](auto& pack) { NewComerGiftManager::Instance().Bought(pack); } },
        { "newComerGift_local", [](auto& pack) { NewComerGiftManager::Instance().Bought(pack); } },
        { "levelGrowthfund group:", [](auto& pack) { GrowthFundManager::Instance().Bought(pack); } },
        { "CheckPointGrowthfund group:", [](auto& pack) { GrowthFundManager::Instance().Bought(pack); } },
        { "SignInVipBuy", [](auto& pack) { SignInSystem::Instance().Bought(pack); } },
        { "PotEnergy", [](auto& pack) { SavingPotManager::Instance().Bought(pack); } },
        { "PotGems", [](auto& pack) { SavingPotManager::Instance().Bought(pack); } },
        { InAppMessagePackData::SaveID_InAppMessagePack,
            [](auto& pack) { InAppMessageSystem::Instance().Bought(pack); } },
    };
    for (const char* part : { "CombinatieGift1", "CombinatieGift2", "CombinatieGift3", "CombinatieGiftAll" })
        billing.purchaseRoutes << PurchaseRoute { part,
            [](auto& pack) { CombinatieGiftManager::Instance().Bought(pack); } };
    for (auto* chain : CycleGiftChain::All())
        billing.purchaseRoutes << PurchaseRoute { chain->name, [chain](auto& pack) { chain->Bought(pack); } };
    StripFeature::All() = { &single<DailyTaskStrip>(), &single<SavingPotStrip>() };
    UIPanel_TopPopup::closed().listen(nullptr, [] { OfferPushChain::Instance().ChickContinuousPushGift(); });
    OfferPushChain::Instance().others << [] {
        const auto* gifts = CycleGiftChain::OnOffer();
        return gifts ? gifts->Panel() : "";
    };
    MergeController::energyOut().listen(nullptr, [](int before) {
        if (before > 0 && !EnergyOffer::IsFree()) // that one comes first, also after a restart
            NewComerGiftManager::Instance().TryOpenGift();
    });
    billing.saved.listen(nullptr, [] { CloudSystem::Instance().SavePlayerDataAndUploadCloud(); });

    UIPanel_Jigsaw::pictureSeen().listen(nullptr, UI_MainMenu::ShowNewLevelView);

    Quelto::Mail::MailSystem::Instance().payRewards = [](const Quelto::Mail::MailData& mail) {
        // They come out in front of the mailbox. But a claim of the last time may come to its end at any moment: then they
        // wait until nothing else is open.
        const bool isAwaited = UISystem::Instance().TryGetUIOnlyOpen("UIPanel_Mail");
        GameManager::Instance().GiveRewardItem(
            RewardText::FromPacks(mail.gift), "mail", RewardPopup { .skipHide = isAwaited, .isAddWait = !isAwaited });
    };

    PlayerData::Instance().hasLevelReward = [] { return GrowthFundManager::Instance().LevelHasReward() > 0; };

    BoardOrders::All() << &TaskGoalsManager::Instance() << &DailyActiveSystem::Instance();
    // TODO(seasons): orders of the other boards

    // What item tips ask of floors above, see engine/Upstairs.h.
    setUpstairs<ItemBook>(&BookSaveSystem::Instance());
    setUpstairs<ItemShop>(&ShopSystem::Instance());
    setUpstairs<CardSeason>(&CollectCardSystem_Vorl::Instance());
    // TODO(teams): CardTeam
}
