// The bar of the selected item: what it is, and what can be done with it.
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "base/MyTimer.h"
#include "base/TimeManager.h"
#include "engine/Scene.h"
#include "engine/Upstairs.h"
#include "game/ads/AdManager.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/view/SwallowItem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/panels/NewContainerItemData.h"
#include "game/mainline/panels/questions/UIPanelData_FixSell.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/tips/ItemBook.h"
#include "game/shell/tips/ItemTips.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

using Item = MergeItemDefinition;
using Localization::Translate;

static constexpr auto adPicture = "1f3ac";

// A configured value below 1 falls back to 900 seconds, so the button in ShowClearCD then offers
// 900 / 60 = 15 minutes.
static int adReduceTime() // so many seconds less to wait, for an advert
{
    const int seconds = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int("loopcd_reducetime");
    return seconds < 1 ? 900 : seconds;
}

// The handlers ask for the selection at the moment of the click, so they need no new wiring when
// another item is selected. Apart from btn_ItemTips, they use the item without a null test and
// rely on RefreshSelectItemInfo to show their button only while there is one. Texts set here don't
// depend on the item; prices and countdowns are written on each refresh.
void UIPanel_Merge::InitSelected()
{
    btn_ItemTips->onClick = [this] {
        if (const auto& item = mergeController->currentSelectItemData())
            ShowItemTip(item->Definition);
    };
    btn_Sell->onClick = [this] { SellClick(); };
    btn_RevokeSell->onClick = [this] { RevokeSellClick(); };
    btn_Unlock->onClick = [this] { UnlockClick(); };
    btn_Needle->onClick = [this] { NeedleClick(); };
    btn_Speed->onClick = [this] { mergeController->Use(mergeController->currentSelectItemData()); };
    btn_ClearCDbyGem->onClick = [this] { ClearCDClick(); };
    btn_ClearCDbyAD->onClick = [this] { ClearCDByAdClick(); };
    btn_OpenBox->onClick = [this] {
        AudioManager::PlayEffect(&AudioClipSO::Break_Box);
        mergeController->currentSelectItemData()->StartOpenDelay();
    };
    btn_Sell->SetSub(Translate("Obj/Eliminate/InfoBar/Button2"));
    btn_RevokeSell->SetSub(Translate("Obj/Eliminate/DoubleConfirmation/Text2"));
    btn_ClearCDbyGem->SetSub(Translate("Obj/Chain/WatchVideo_Text3"));
    btn_ClearCDbyAD->SetIcon(adPicture);
    btn_ClearCDbyAD->whyNot = Translate("Obj/Chain/WatchVideo_Text5");
    btn_OpenBox->SetText(Translate("Obj/Eliminate/InfoBar/Button5"));
    btn_Speed->SetText(Translate("Obj/Wallpaper/Btn1"));
    btn_needleTutor->SetIcon(AssetSystem::PictureOfItem("needle"));
    btn_Needle->whyNot = Translate("Obj/Eliminate/InfoBar/NoNeedles");
}

// A bubble is tested before a lock, and a locked item that is still in its box costs 0. That 0
// hides btn_Unlock and also makes UnlockClick do nothing.
static int gemsToFree(const MergeItemData& item) // 0: that isn't for sale
{
    const auto& about = item.Definition;
    return item.IsInBubble ? about.BubbleUnlockCost : item.IsLocked && !item.IsInBox ? about.UnLockCost : 0;
}

// One needle stands for up to five gems, rounded up: a cost of 10 gives 14 / 5 = 2 needles, a cost
// of 12 gives 16 / 5 = 3. A cost of 0 would give 0, so the price is held at 1 or more.
static int needlesToPop(const MergeItemData& bubble)
{
    return std::max(1, (bubble.Definition.BubbleUnlockCost + 4) / 5);
}

// A timeBoster qualifies whether or not it has started, a booster only until its start. This
// decides whether btn_Speed is shown.
static bool isWaitingBooster(const MergeItemData& item)
{
    const auto category = item.Definition.CategoryType;
    return category == Item::timeBoster || (category == Item::booster && !item.IsBoosterStart());
}

static bool isEater(const Item& about) // it is only fed: not sold, nor hurried
{
    return QList { Item::swallowC, Item::swallowZ, Item::swallowF }.contains(about.CategoryType);
}

// A clearing cost of 0 counts as not waiting, so no button offers to end such a wait.
// RefreshCountDown compares this result with what is on screen to notice that a wait has begun or
// ended.
static bool isWaiting(const MergeItemData& item) // and it can be hurried
{
    return item.IsFree() && !isEater(item.Definition) && item.IsInCD() && item.GetClearCDCost() > 0;
}

// An eater shows its level only if it belongs to the collection, and is marked as special either
// way. An ordinary item has the name and level, an eater outside the collection the name and the
// special mark, and one inside it all three.
static QString nameOf(const Item& about)
{
    QStringList name { about.GetTranslatedItemName() };
    if (!isEater(about) || about.NeedJoinCollection)
        name << Translate("Obj/Item/Info/Level", { QString::number(about.Level) });
    if (isEater(about))
        name << Translate("Obj/Merge/Special");
    return name.join(" · ");
}

// What is new about an item that the player selects for the first time.
static const char* lessonOf(const MergeItemData& item)
{
    const auto category = item.Definition.CategoryType;
    // The first match wins. An EnergyChest that is also waiting therefore gets its own lesson and
    // not the one about waiting, and an item that isn't free teaches nothing.
    return !item.IsFree()                    ? nullptr
        : item.CanStartOpenDelay()           ? "MergeOpenBox"
        : category == Item::universal        ? "MergeUseUniversal"
        : category == Item::splitUp          ? "MergeUseMagicWand"
        : item.PrefabName() == "EnergyChest" ? "MergeUseEnergyBox"
        : isWaiting(item)                    ? "YurnFreeClearCd"
                                             : nullptr;
}

// Redraws the whole bar for one of three states: nothing selected, an item just sold that can
// still be taken back, or an item on the board. A sold item stays the selection while IsRevoking
// holds, so a selected item alone doesn't mean that it can be used.
void UIPanel_Merge::RefreshSelectItemInfo()
{
    const auto item = mergeController->currentSelectItemData();
    const bool isSold = item && mergeController->IsRevoking(), isHere = item && !isSold;
    // The exchange remembers the item now described, so HideCompleteTask runs when the selection
    // changes and not on each redraw of the same item.
    if (std::exchange(m_described, item) != item)
        HideCompleteTask();
    // The test of IsBuffStart ends the circle: once the buff runs, the repeated call passes this
    // line and draws the bar.
    if (isHere && item->IsFree() && item->Definition.CategoryType == Item::nocdbuff && !item->IsBuffStart())
        return mergeController->Use(item); // it works from the first touch on, and then this is called again

    const bool isFree = isHere && item->IsFree();
    const int gems = isHere ? gemsToFree(*item) : 0, needles = Currencies::Instance().Needle();
    showItem->Show(item ? item->PrefabName() : QString());
    const bool isMainLine = MergeLevelManager::Instance().CurrentLevelType() == MergeLevelType::mainLine;
    m_rarity = item && isMainLine ? item->Definition.RarityType : 0;
    emit rarityChanged();
    showTip_ItemName->setVisible(bool(item));
    btn_ItemTips->setVisible(isHere);
    btn_MergeTutorial->setVisible(!item && TaskGoalsManager::Instance().curLevelIndex() < 5);
    btn_needleTutor->setVisible(!item && needles > 0);
    btn_needleTutor->SetText(QString::number(needles));
    btn_RevokeSell->setVisible(isSold);
    btn_Sell->setVisible(isFree && item->Definition.SellValue > 0 && !isEater(item->Definition));
    btn_Unlock->setVisible(gems > 0);
    btn_Speed->setVisible(isFree && isWaitingBooster(*item));
    btn_OpenBox->setVisible(isFree && item->CanStartOpenDelay());
    // These three take a null pointer as the order to hide their part. They are called on each
    // redraw, even with nothing selected, or the parts of the previous item would stay.
    ShowNeedles(isHere && item->IsInBubble && item->Definition.UnLockCost < 30 ? item.get() : nullptr);
    ShowWishes(isFree && item->canSwallow ? item.get() : nullptr);
    ShowClearCD(isHere && isWaiting(*item) ? item.get() : nullptr);
    if (!item)
        return showTip_ItemDescribe->SetText(Translate("Obj/Eliminate/Mainl/Text"));

    const auto& about = item->Definition;
    const QString price = QString::number(about.SellValue);
    btn_Sell->SetText(price);
    btn_RevokeSell->SetText(price);
    btn_Unlock->SetText(QString::number(gems));
    // For a bubble, ShowAbout below writes the time that is left over this line.
    btn_Unlock->SetSub(item->IsLocked ? Translate("Obj/Eliminate/InfoBar/Button1") : "");
    showTip_ItemName->SetText(nameOf(about));
    // A sold item leaves here, before any lesson is taught or a countdown is written for it.
    if (isSold)
        return showTip_ItemDescribe->SetText(Translate("Obj/Eliminate/DoubleConfirmation/Text1"));
    // The flag makes the next ClearCDClick free. It depends on the item and not on the lesson, so
    // a waiting EnergyChest earns it too, and a box that can be opened earns it for the wait that
    // follows. With |= a gift not yet used survives a lesson about something else.
    if (const char* lesson = lessonOf(*item); lesson && UI_TutorManager::Instance().TeachOnce(lesson))
        isTutorialFreeClearCD |= isWaiting(*item) || item->CanStartOpenDelay();
    ShowAbout(*item);
}

// What changes with time.
void UIPanel_Merge::RefreshCountDown()
{
    const auto& item = mergeController->currentSelectItemData();
    if (!item || mergeController->IsRevoking())
        return;
    // A wait that began or ended since the last drawing changes more than the text, so the whole
    // bar is redrawn. Otherwise the new time is enough.
    if (btn_ClearCDbyGem->isVisible() != isWaiting(*item))
        return RefreshSelectItemInfo();
    ShowAbout(*item);
}

// One text is chosen by rank: bubble, lock, cooldown, running booster or buff, and last the plain
// description. Both the full redraw and the countdown come through here, so it must stay cheap to
// repeat.
void UIPanel_Merge::ShowAbout(const MergeItemData& item)
{
    // The caller passes the clock along with the end, because they differ: cooldowns are counted
    // against UtcNow, bubbles, boosters and buffs against ServerUtcNow.
    const auto left = [](const QDateTime& now, const QDateTime& end) {
        return MyTimer::ReturnTextUntilSecond_MaxShowTwo(double(now.secsTo(end)));
    };
    QString about = item.Definition.GetTranslatedItemDesc();
    if (item.IsInBubble) {
        about = Translate("Obj/Eliminate/InfoBar/Button8");
        btn_Unlock->SetSub(left(TimeManager::ServerUtcNow(), item.bubbleDieTime));
    } else if (item.IsLocked)
        about = Translate("Obj/Eliminate/InfoBar/Button7");
    else if (const auto coolDown = item.GetCoolDown())
        about = Translate("Obj/Chain/WatchVideo_Text2", { left(TimeManager::UtcNow(), coolDown->end) });
    else if (item.IsBoosterStart() || item.IsBuffStart())
        about = Translate("Obj/Eliminate/InfoBar/Button9",
            { left(TimeManager::ServerUtcNow(), item.IsBoosterStart() ? item.boosterDieTime : item.buffDieTime) });
    showTip_ItemDescribe->SetText(about);
    // The price and the advert's text are written again as the time runs down. After
    // RefreshSelectItemInfo this also shows a free clearing that a lesson has only just granted.
    if (isWaiting(item))
        ShowClearCD(&item);
}

// The wishes are built anew each time, one SwallowItem for each key that the eater still lists. A
// null eater just empties the layout.
void UIPanel_Merge::ShowWishes(const MergeItemData* eater)
{
    for (auto* wish : swallowLayout->childItems())
        destroyItem(wish);
    const QStringList wishes = eater ? eater->curSwallowItemDic.keys() : QStringList();
    for (const auto& name : wishes)
        qobject_cast<SwallowItem*>(AssetSystem::Instance().Instantiate("SwallowItem", swallowLayout))
            ->InitWithData(*eater, name);
}

void UIPanel_Merge::ShowNewDiscoveryView(const QString& key)
{
    const auto* item = Item::Find(key);
    // TryNewDiscoveryItem stands first so that it runs for each key, even when no window follows.
    // Behind the other tests it would be skipped for common items and during a tutorial.
    if (!upstairs<ItemBook>().TryNewDiscoveryItem(key) || !item || item->RarityType <= 0
        || UI_TutorManager::Instance().IsTutoring())
        return;
    UISystem::Instance().ShowUI(NewContainerItemData(key));
    AudioManager::PlayEffect(&AudioClipSO::getNewMergeItem);
}

// ---- Selling

void UIPanel_Merge::SellClick()
{
    const auto item = mergeController->currentSelectItemData();
    // This may run much later, from the confirmation panel. By then the bar may be gone, another
    // item selected or this one already sold, and in each case nothing must be sold.
    const auto sell = [panel = QPointer(this), item] {
        if (!panel || panel->mergeController->currentSelectItemData() != item || panel->mergeController->IsRevoking())
            return;
        AudioManager::PlayEffect(&AudioClipSO::unlockSellReturnBtn);
        panel->mergeController->SellSelectedItem();
        panel->RefreshSelectItemInfo();
    };
    const auto wanted = BoardOrders::WantedItems(MergeLevelManager::Instance().CurrentLevelType());
    const bool isWanted = wanted.contains(item->PrefabName());
    // Only an item that an open order wants, or one with a rarity above 0, needs a confirmation.
    // Anything else is sold at once and can be taken back with btn_RevokeSell.
    if (isWanted || item->Definition.RarityType > 0)
        UISystem::Instance().ShowUI(UIPanelData_FixSell(item->PrefabName(), isWanted, sell));
    else
        sell();
}

void UIPanel_Merge::RevokeSellClick()
{
    const auto sold = mergeController->currentSelectItemData();
    // IsRevoking is asked first, so that no tip about missing coins appears when there is no sale
    // to take back. The coins are checked because the player may have spent them since.
    if (!mergeController->IsRevoking()
        || !Currencies::Instance().CanAffordOrTip(CurrencyID::Coins, sold->Definition.SellValue))
        return;
    AudioManager::PlayEffect(&AudioClipSO::unlockSellReturnBtn);
    mergeController->Show(BoardRules::Revoke(sold));
}

// ---- Freeing what is in a bubble or a web

static void popBubble(const MergeItemPtr& bubble)
{
    // BoardRules works out the events and the controller only shows them. Without an open map
    // there are no events, and the achievement isn't counted either.
    const auto events = MergeMapData::Open() ? BoardRules::OpenBubble(bubble) : BoardEvents();
    if (events.isEmpty()) // it has died, or its board was left, while an advert ran
        return;
    AchievementManager::Instance().UpdateAchievement(AchievementType::unlockBubble, 1);
    // The current controller is looked up now, not handed over by the panel, since the board on
    // screen may have changed or closed during an advert.
    if (auto* board = MergeController::CurrentController())
        board->Show(events);
}

void UIPanel_Merge::UnlockClick()
{
    const auto item = mergeController->currentSelectItemData();
    auto& wallet = Currencies::Instance();
    // The price comes from the same function that labels the button, but for the item's present
    // state.
    const int price = gemsToFree(*item);
    if (price <= 0 || !wallet.CanAffordOrTip(CurrencyID::Gems, price))
        return;
    wallet.Spend(CurrencyID::Gems, price, "unlock");
    // The bubble goes first, in the same order as in gemsToFree, so the way of freeing fits the
    // price just paid.
    if (item->IsInBubble)
        popBubble(item);
    else
        mergeController->Show(BoardRules::OpenPack(item));
}

// The button has three faces. With a price of 3 and 3 needles held it shows 3/3; with 2 held and
// an advert ready it shows the advert's picture without a number; with 2 held and no advert it
// shows 2/3 and is disabled, with whyNot as the reason.
void UIPanel_Merge::ShowNeedles(const MergeItemData* bubble)
{
    btn_Needle->setVisible(bubble);
    if (!bubble)
        return;
    const int held = Currencies::Instance().Needle(), price = needlesToPop(*bubble);
    const bool isEnough = held >= price, hasAd = AdManager::Instance().CanShowAD_Normal(ADTag::dailydeals_needle);
    btn_Needle->SetIcon(isEnough || !hasAd ? AssetSystem::PictureOfItem("needle") : adPicture);
    btn_Needle->SetText(isEnough || !hasAd ? QString("%1/%2").arg(held).arg(price) : QString());
    btn_Needle->SetDisabled(!isEnough && !hasAd);
}

void UIPanel_Merge::NeedleClick()
{
    const auto bubble = mergeController->currentSelectItemData();
    const int price = needlesToPop(*bubble);
    // CanAfford is used without a tip, because too few needles lead on to the advert and aren't a
    // refusal.
    if (Currencies::Instance().CanAfford(CurrencyID::Needle, price)) {
        Currencies::Instance().Spend(CurrencyID::Needle, price, BoardRules::PlaceOfSpending());
        return popBubble(bubble);
    }
    bubble->ResetBubbleEndTime(); // it doesn't die of the advert
    // The callback keeps this bubble and not the selection, which may be another by the end of the
    // advert. popBubble then checks again whether there is still something to open.
    AdManager::Instance().PlayAd(
        FlyTargets::MiddleOf(btn_Needle), ADTag::dailydeals_needle, [bubble] { popBubble(bubble); }, "SaveAD_Daily");
}

// ---- Ending a waiting time

void UIPanel_Merge::ShowClearCD(const MergeItemData* waiting)
{
    btn_ClearCDbyGem->setVisible(waiting);
    btn_ClearCDbyAD->setVisible(waiting);
    if (!waiting)
        return;
    btn_ClearCDbyGem->SetText(
        isTutorialFreeClearCD ? Translate("Obj/Eliminate/Engery/Text3") : QString::number(waiting->GetClearCDCost()));
    const int seconds = adReduceTime();
    const auto coolDown = waiting->GetCoolDown();
    // With 900 seconds to save, a wait of 600 is promised to end at once, while one of 1800, or of
    // exactly 900, is offered 15 minutes less.
    const bool isAll = coolDown && TimeManager::UtcNow().secsTo(coolDown->end) < seconds;
    btn_ClearCDbyAD->SetText(isAll ? Translate("Obj/merge/UnlockInstantly")
                                   : Translate("Obj/Time/Show5", { QString::number(seconds / 60) }));
    // Since the countdown comes through here too, the button follows the advert's readiness while
    // the item stays selected.
    btn_ClearCDbyAD->SetDisabled(!AdManager::Instance().CanShowAD_Normal(ADTag::ClearItemCD));
}

static void countHurry() { AchievementManager::Instance().UpdateAchievement(AchievementType::speedCharge, 1); }

void UIPanel_Merge::ClearCDClick()
{
    const auto item = mergeController->currentSelectItemData();
    auto& wallet = Currencies::Instance();
    const int price = isTutorialFreeClearCD ? 0 : item->GetClearCDCost();
    // The wait may have run out since the button was drawn; then nothing is charged.
    if (!item->IsInCD() || !wallet.CanAffordOrTip(CurrencyID::Gems, price))
        return;
    // The gift is used up only after the checks have passed, so a tap that is refused doesn't
    // waste it.
    isTutorialFreeClearCD = false;
    if (price > 0)
        wallet.Spend(CurrencyID::Gems, price, "unlock");
    item->ClearCD();
    countHurry();
}

void UIPanel_Merge::ClearCDByAdClick()
{
    // The item is held from the tap on, so the advert shortens the right wait even if the
    // selection changes. The panel isn't captured, so the reward doesn't depend on it. Unlike
    // ClearCDClick, this passes a number of seconds to ClearCD.
    const auto watched = [item = mergeController->currentSelectItemData()] {
        item->ClearCD(adReduceTime());
        countHurry();
    };
    AdManager::Instance().PlayAd(FlyTargets::MiddleOf(btn_ClearCDbyAD), ADTag::ClearItemCD, watched);
}
