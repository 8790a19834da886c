// The bar of the selected item: what it is, and what can be done with it.
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "base/MyTimer.h"
#include "base/TimeManager.h"
#include "engine/Scene.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/MergeMapData.h"
#include "game/board/view/SwallowItem.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/tips/ItemTips.h"
#include "game/shell/wallet/Currencies.h"
#include "ui/widgets/IconRoot.h"
#include "ui/widgets/UiButton.h"
#include "ui/widgets/UiText.h"

using Localization::Translate;

void UIPanel_Merge::InitSelected()
{
    btn_ItemTips->onClick = [this] {
        if (const auto& item = mergeController->currentSelectItemData())
            ShowItemTip(item->Definition);
    };
    btn_Sell->onClick = [this] { SellClick(); };
    btn_RevokeSell->onClick = [this] { RevokeSellClick(); };
    btn_Unlock->onClick = [this] { UnlockClick(CurrencyID::Gems); };
    btn_Needle->onClick = [this] { UnlockClick(CurrencyID::Needle); };
    btn_Speed->onClick = [this] {
        AudioManager::PlayEffect(&AudioClipSO::Tap_Eliminate);
        mergeController->Show(BoardRules::Tap(mergeController->currentSelectItemData()));
    };
    btn_ClearCDbyGem->onClick = [this] { ClearCDClick(); };
    btn_OpenBox->onClick = [this] {
        AudioManager::PlayEffect(&AudioClipSO::Break_Box);
        mergeController->currentSelectItemData()->StartOpenDelay();
    };
    btn_Sell->SetSub(Translate("Obj/Eliminate/InfoBar/Button2"));
    btn_RevokeSell->SetSub(Translate("Obj/Eliminate/DoubleConfirmation/Text2"));
    btn_ClearCDbyGem->SetSub(Translate("Obj/Chain/WatchVideo_Text3"));
    btn_OpenBox->SetText(Translate("Obj/Eliminate/InfoBar/Button5"));
    btn_Speed->SetText(Translate("Obj/Wallpaper/Btn1"));
    btn_Needle->SetIcon(AssetSystem::PictureOfItem("needle"));
}

static int priceOf(const MergeItemData& item, CurrencyID with) // of its freedom; 0: it isn't for sale
{
    const auto& about = item.Definition;
    if (with == CurrencyID::Gems)
        return item.IsInBubble ? about.BubbleUnlockCost : item.IsLocked && !item.IsInBox ? about.UnLockCost : 0;
    return item.IsInBubble && about.UnLockCost < 30 ? std::max(1, (about.BubbleUnlockCost + 4) / 5) : 0;
}

static bool isWaitingBooster(const MergeItemData& item)
{
    const auto category = item.Definition.CategoryType;
    return category == MergeItemDefinition::timeBoster
        || (category == MergeItemDefinition::booster && !item.IsBoosterStart())
        || (category == MergeItemDefinition::nocdbuff && !item.IsBuffStart());
}

void UIPanel_Merge::RefreshSelectItemInfo()
{
    const auto item = mergeController->currentSelectItemData();
    const bool isSold = item && mergeController->IsRevoking();
    showItem->Show(item ? item->PrefabName() : QString());
    showTip_ItemName->setVisible(bool(item));
    btn_ItemTips->setVisible(item && !isSold);
    btn_RevokeSell->setVisible(isSold);
    const bool isHere = item && !isSold, isFree = isHere && item->IsFree();
    btn_Sell->setVisible(isFree && item->Definition.SellValue > 0);
    const int gems = isHere ? priceOf(*item, CurrencyID::Gems) : 0,
              needles = isHere ? priceOf(*item, CurrencyID::Needle) : 0;
    btn_Unlock->setVisible(gems > 0);
    btn_Needle->setVisible(needles > 0 && Currencies::Instance().CanAfford(CurrencyID::Needle, needles));
    btn_Speed->setVisible(isFree && isWaitingBooster(*item));
    ShowWishes(isFree && item->canSwallow ? item.get() : nullptr);
    btn_ClearCDbyGem->setVisible(isFree && item->IsInCD() && item->GetClearCDCost() > 0);
    btn_OpenBox->setVisible(isFree && item->CanStartOpenDelay());
    if (!item)
        return showTip_ItemDescribe->SetText(Translate("Obj/Eliminate/Mainl/Text"));

    const auto& about = item->Definition;
    const QString price = QString::number(about.SellValue);
    btn_Sell->SetText(price);
    btn_RevokeSell->SetText(price);
    btn_Unlock->SetText(QString::number(gems));
    btn_Unlock->SetSub(item->IsLocked ? Translate("Obj/Eliminate/InfoBar/Button1") : "");
    btn_Needle->SetText(QString::number(needles));
    showTip_ItemName->SetText(
        about.GetTranslatedItemName() + " · " + Translate("Obj/Item/Info/Level", { QString::number(about.Level) }));
    if (isSold)
        return showTip_ItemDescribe->SetText(Translate("Obj/Eliminate/DoubleConfirmation/Text1"));
    ShowAbout(*item);
    // TODO(ads): less waiting, and bubbles popped, for an advert
}

// What changes with time.
void UIPanel_Merge::RefreshCountDown()
{
    const auto& item = mergeController->currentSelectItemData();
    if (!item || mergeController->IsRevoking())
        return;
    if (btn_ClearCDbyGem->isVisible() != (item->IsFree() && item->IsInCD() && item->GetClearCDCost() > 0))
        return RefreshSelectItemInfo();
    ShowAbout(*item);
}

void UIPanel_Merge::ShowAbout(const MergeItemData& item)
{
    const auto left = [](const QDateTime& end) {
        return MyTimer::ReturnTextUntilSecond_MaxShowTwo(double(TimeManager::UtcNow().secsTo(end)));
    };
    QString about = item.Definition.GetTranslatedItemDesc();
    if (item.IsInBubble) {
        about = Translate("Obj/Eliminate/InfoBar/Button8");
        btn_Unlock->SetSub(left(item.bubbleDieTime));
    } else if (item.IsLocked)
        about = Translate("Obj/Eliminate/InfoBar/Button7");
    else if (const auto coolDown = item.GetCoolDown()) {
        about = Translate("Obj/Chain/WatchVideo_Text2", { left(coolDown->end) });
        btn_ClearCDbyGem->SetText(QString::number(item.GetClearCDCost()));
    } else if (item.IsBoosterStart() || item.IsBuffStart())
        about = Translate(
            "Obj/Eliminate/InfoBar/Button9", { left(item.IsBoosterStart() ? item.boosterDieTime : item.buffDieTime) });
    showTip_ItemDescribe->SetText(about);
}

void UIPanel_Merge::SellClick()
{
    // TODO(mainline): UIPanel_FixSell asks first where the item is rare or an order waits for it
    if (mergeController->IsRevoking())
        return;
    AudioManager::PlayEffect(&AudioClipSO::unlockSellReturnBtn);
    mergeController->SellSelectedItem();
    RefreshSelectItemInfo();
}

void UIPanel_Merge::RevokeSellClick()
{
    const auto sold = mergeController->currentSelectItemData();
    if (!mergeController->IsRevoking()
        || !Currencies::Instance().CanAffordOrTip(CurrencyID::Coins, sold->Definition.SellValue))
        return;
    AudioManager::PlayEffect(&AudioClipSO::unlockSellReturnBtn);
    mergeController->Show(BoardRules::Revoke(sold));
}

void UIPanel_Merge::UnlockClick(CurrencyID with)
{
    const auto item = mergeController->currentSelectItemData();
    auto& wallet = Currencies::Instance();
    const int price = priceOf(*item, with);
    if (price <= 0 || !wallet.CanAffordOrTip(with, price))
        return;
    wallet.Spend(with, price, "unlock");
    if (!item->IsInBubble)
        return mergeController->Show(BoardRules::OpenPack(item));
    mergeController->Show(BoardRules::OpenBubble(item));
    AchievementManager::Instance().UpdateAchievement(AchievementType::unlockBubble, 1);
}

void UIPanel_Merge::ShowWishes(const MergeItemData* eater)
{
    for (auto* wish : swallowLayout->childItems())
        destroyItem(wish);
    const QStringList wishes = eater ? eater->curSwallowItemDic.keys() : QStringList();
    for (const auto& name : wishes)
        qobject_cast<SwallowItem*>(AssetSystem::Instance().Instantiate("SwallowItem", swallowLayout))
            ->InitWithData(*eater, name);
}

void UIPanel_Merge::ClearCDClick()
{
    const auto item = mergeController->currentSelectItemData();
    auto& wallet = Currencies::Instance();
    const int price = item->GetClearCDCost();
    if (!item->IsInCD() || !wallet.CanAffordOrTip(CurrencyID::Gems, price))
        return;
    wallet.Spend(CurrencyID::Gems, price, "unlock");
    item->ClearCD();
    AchievementManager::Instance().UpdateAchievement(AchievementType::speedCharge, 1);
}
