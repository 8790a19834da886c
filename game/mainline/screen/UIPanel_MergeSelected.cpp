// The bar of the selected item: what it is, and what can be done with it.
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "base/MyTimer.h"
#include "base/TimeManager.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/MergeMapData.h"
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
    btn_Unlock->onClick = [this] { UnlockClick(); };
    btn_ClearCDbyGem->onClick = [this] { ClearCDClick(); };
    btn_OpenBox->onClick = [this] {
        AudioManager::PlayEffect(&AudioClipSO::Break_Box);
        mergeController->currentSelectItemData()->StartOpenDelay();
    };
    btn_Sell->SetSub(Translate("Obj/Eliminate/InfoBar/Button2"));
    btn_RevokeSell->SetSub(Translate("Obj/Eliminate/DoubleConfirmation/Text2"));
    btn_ClearCDbyGem->SetSub(Translate("Obj/Chain/WatchVideo_Text3"));
    btn_OpenBox->SetText(Translate("Obj/Eliminate/InfoBar/Button5"));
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
    btn_Unlock->setVisible(isHere && item->IsInBubble);
    btn_ClearCDbyGem->setVisible(isFree && item->IsInCD() && item->GetClearCDCost() > 0);
    btn_OpenBox->setVisible(isFree && item->CanStartOpenDelay());
    if (!item)
        return showTip_ItemDescribe->SetText(Translate("Obj/Eliminate/Mainl/Text"));

    const auto& about = item->Definition;
    const QString price = QString::number(about.SellValue);
    btn_Sell->SetText(price);
    btn_RevokeSell->SetText(price);
    btn_Unlock->SetText(QString::number(about.BubbleUnlockCost));
    showTip_ItemName->SetText(
        about.GetTranslatedItemName() + " · " + Translate("Obj/Item/Info/Level", { QString::number(about.Level) }));
    if (isSold)
        return showTip_ItemDescribe->SetText(Translate("Obj/Eliminate/DoubleConfirmation/Text1"));
    ShowAbout(*item);
    // TODO(mainline): unlocking webs, needles, boosters, what hungry producers want, adverts for less waiting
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
    }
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

void UIPanel_Merge::UnlockClick()
{
    const auto item = mergeController->currentSelectItemData();
    auto& wallet = Currencies::Instance();
    const int price = item->Definition.BubbleUnlockCost;
    if (!MergeMapData::Open()->bubbleDataList.contains(item) || !wallet.CanAffordOrTip(CurrencyID::Gems, price))
        return;
    wallet.Spend(CurrencyID::Gems, price, "unlock");
    mergeController->Show(BoardRules::OpenBubble(item));
    AchievementManager::Instance().UpdateAchievement(AchievementType::unlockBubble, 1);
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
