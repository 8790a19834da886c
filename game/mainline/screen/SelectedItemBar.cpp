#include "game/mainline/screen/SelectedItemBar.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/LanguageManager.h"
#include "base/MyTimer.h"
#include "base/TimeManager.h"
#include "engine/scene/Scene.h"
#include "game/ads/AdOffer.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/BoardPrices.h"
#include "game/board/model/Farewell.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/view/SwallowItem.h"
#include "game/items/RarityRamp.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/panels/lessons/UIPanelData_Tutorial.h"
#include "game/mainline/panels/questions/UIPanelData_FixSell.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/tips/ItemTips.h"
#include "game/shell/wallet/Currencies.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

REGISTER(SelectedItemBar)

using Item = MergeItemDefinition;
using Localization::Translate;

void SelectedItemBar::onCreated()
{
    btn_MergeTutorial->onClick = [] { UISystem::Instance().ShowUI(UIPanelData_Tutorial(TutorialType::merge)); };
    btn_needleTutor->onClick
        = [] { UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_NeedleTutor", UIShowLayer::Popup)); };
    btn_ItemTips->onClick = [this] { ShowItemTip(m_item->Definition); };
    btn_Sell->onClick = [this] { SellClick(); };
    btn_RevokeSell->onClick = [this] { RevokeSellClick(); };
    btn_Unlock->onClick = [this] { mergeController->Show(BoardPrices::Free(m_item)); };
    btn_Needle->onClick = [this] { NeedleClick(); };
    btn_Speed->onClick = [this] { mergeController->Use(m_item); };
    btn_ClearCDbyGem->onClick = [this] { BoardPrices::Hurry(m_item); };
    btn_OpenBox->onClick = [this] {
        AudioManager::PlayEffect(&AudioClipSO::Break_Box);
        m_item->StartOpenDelay();
    };

    btn_needleTutor->SetIcon(AssetSystem::PictureOfItem("needle"));
    RefreshLanguageText();
    HearCurrency(CurrencyID::Needle, this, [this] { Refresh(); });
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, [this] {
        RefreshLanguageText();
        Refresh();
    });
}

void SelectedItemBar::RefreshLanguageText()
{
    btn_Sell->SetSub(Translate("Obj/Eliminate/InfoBar/Button2"));
    btn_RevokeSell->SetSub(Translate("Obj/Eliminate/DoubleConfirmation/Text2"));
    btn_ClearCDbyGem->SetSub(Translate("Obj/Chain/WatchVideo_Text3"));
    btn_OpenBox->SetText(Translate("Obj/Eliminate/InfoBar/Button5"));
    btn_Speed->SetText(Translate("Obj/Wallpaper/Btn1"));
    btn_Needle->whyNot = Translate("Obj/Eliminate/InfoBar/NoNeedles");
}

static bool isWaitingBooster(const MergeItemData& item)
{
    const auto category = item.Definition.CategoryType;
    return category == Item::timeBoster || (category == Item::booster && !item.IsBoosterStart())
        || (category == Item::nocdbuff && !item.IsBuffStart());
}

static QString nameOf(const Item& about)
{
    QStringList name { about.GetTranslatedItemName() };
    const bool isAlone = about.Level == 1 && !about.CanMerge; // the only level of its kind: no number is needed
    if (!isAlone && (!about.IsEater() || about.NeedJoinCollection))
        name << Translate("Obj/Item/Info/Level", { QString::number(about.Level) });
    if (about.IsEater())
        name << Translate("Obj/Merge/Special");
    return name.join(" · ");
}

// What is new about an item that the player selects for the first time.
static const char* lessonOf(const MergeItemData& item)
{
    const auto category = item.Definition.CategoryType;
    return !item.IsFree()                    ? nullptr
        : item.CanStartOpenDelay()           ? "MergeOpenBox"
        : category == Item::universal        ? "MergeUseUniversal"
        : category == Item::splitUp          ? "MergeUseMagicWand"
        : item.PrefabName() == "EnergyChest" ? "MergeUseEnergyBox"
        : BoardPrices::CanHurry(item)        ? "YurnFreeClearCd"
                                             : nullptr;
}

void SelectedItemBar::Refresh()
{
    const auto item = mergeController->currentSelectItemData();
    const bool isSold = item && mergeController->IsRevoking(), isHere = item && !isSold;
    m_item = item;
    RefreshButtons(isHere ? item : nullptr);
    btn_RevokeSell->setVisible(isSold);

    showItem->Show(item ? item->PrefabName() : QString());
    const auto board = MergeLevelManager::Instance().CurrentLevelType();
    const bool isMainLine = board == MergeLevelType::mainLine;
    m_rarity = item && isMainLine ? item->Definition.RarityType : 0;
    emit rarityChanged();
    showItemBox->setVisible(bool(item));
    showItemBox->SetRamp(isMainLine ? RarityRamp(m_rarity) : palette().teal);
    ShowWishes(isHere && item->IsFree() && item->canSwallow ? item.get() : nullptr);
    showTip_ItemName->setVisible(bool(item));
    if (!item)
        return showTip_ItemDescribe->SetText(
            Translate(IsBranch(board) && !Farewell::IsDue(board) ? "Obj/SpurLine/Badges" : "Obj/Eliminate/Mainl/Text"));
    showTip_ItemName->SetText(nameOf(item->Definition));
    if (isSold) {
        btn_RevokeSell->SetText(QString::number(item->Definition.SellValue));
        return showTip_ItemDescribe->SetText(Translate("Obj/Eliminate/DoubleConfirmation/Text1"));
    }
    if (const char* lesson = lessonOf(*item); lesson && UI_TutorManager::Instance().TeachOnce(lesson))
        if (BoardPrices::CanHurry(*item) || item->CanStartOpenDelay())
            BoardPrices::GiveFreeHurry();
    ShowAbout(*item);
}

void SelectedItemBar::RefreshButtons(const MergeItemPtr& item)
{
    const bool isFree = item && item->IsFree();
    const int gems = item ? BoardPrices::GemsToFree(*item) : 0, needles = Currencies::Instance().Needle();
    btn_MergeTutorial->setVisible(!m_item && TaskGoalsManager::Instance().curLevelIndex() < 5);
    btn_needleTutor->setVisible(!m_item && needles > 0);
    btn_needleTutor->SetText(QString::number(needles));
    btn_ItemTips->setVisible(bool(item));
    btn_Sell->setVisible(isFree && item->Definition.SellValue > 0 && !item->Definition.IsEater());
    btn_Sell->SetText(item ? QString::number(item->Definition.SellValue) : QString());
    btn_Unlock->setVisible(gems > 0);
    btn_Unlock->SetText(QString::number(gems));
    btn_Unlock->SetSub(item && item->IsLocked ? Translate("Obj/Eliminate/InfoBar/Button1") : "");
    const bool hasNeedles = item && BoardPrices::NeedlesToPop(*item) > 0;
    btn_Needle->setVisible(hasNeedles);
    if (hasNeedles)
        ShowNeedles(*item);
    btn_Speed->setVisible(isFree && isWaitingBooster(*item));
    btn_OpenBox->setVisible(isFree && item->CanStartOpenDelay());
    const bool canHurry = item && BoardPrices::CanHurry(*item);
    btn_ClearCDbyGem->setVisible(canHurry);
    btn_ClearCDbyAD->setVisible(canHurry);
    if (canHurry)
        OfferAd(btn_ClearCDbyAD, ADTag::ClearItemCD, [item](QPointF) { BoardPrices::HurryByAd(item); },
            { .can = [item] { return BoardPrices::IsThere(item) && BoardPrices::CanHurry(*item); } });
}

// ---- What changes with time

void SelectedItemBar::RefreshCountDown()
{
    if (!m_item || mergeController->IsRevoking())
        return;
    if (btn_ClearCDbyGem->isVisible() != BoardPrices::CanHurry(*m_item))
        return Refresh();
    ShowAbout(*m_item);
}

void SelectedItemBar::ShowAbout(const MergeItemData& item)
{
    const auto left = [](const QDateTime& now, const QDateTime& end) {
        return MyTimer::ReturnTextUntilSecond_MaxShowTwo(double(std::max<qint64>(1, now.secsTo(end)))); // never "0 s"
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
    if (BoardPrices::CanHurry(item))
        ShowClearCD(item);
}

void SelectedItemBar::ShowClearCD(const MergeItemData& waiting)
{
    const int gems = BoardPrices::GemsToHurry(waiting), seconds = BoardPrices::SecondsByAd();
    btn_ClearCDbyGem->costs = gems > 0;
    btn_ClearCDbyGem->SetText(gems ? QString::number(gems) : Translate("Obj/Eliminate/Engery/Text3"));
    btn_ClearCDbyAD->setVisible(gems > 0); // 0: free of charge, so nobody needs an advert
    const auto coolDown = waiting.GetCoolDown();
    const bool isAll = coolDown && TimeManager::UtcNow().secsTo(coolDown->end) < seconds;
    btn_ClearCDbyAD->SetText(isAll ? Translate("Obj/merge/UnlockInstantly")
                                   : Translate("Obj/Time/Show5", { QString::number(seconds / 60) }));
}

void SelectedItemBar::ShowNeedles(const MergeItemData& bubble)
{
    const int held = Currencies::Instance().Needle(), price = BoardPrices::NeedlesToPop(bubble);
    const bool isEnough = held >= price, hasAd = AdManager::Instance().CanShowAD_Normal(ADTag::dailydeals_needle);
    btn_Needle->SetIcon(isEnough || !hasAd ? AssetSystem::PictureOfItem("needle") : AdPicture());
    btn_Needle->SetText(isEnough || !hasAd ? QString("%1/%2").arg(held).arg(price) : QString());
    btn_Needle->SetDisabled(!isEnough && !hasAd);
}

void SelectedItemBar::ShowWishes(const MergeItemData* eater)
{
    for (auto* wish : swallowLayout->childItems())
        destroyItem(wish);
    const QStringList wishes = eater ? eater->curSwallowItemDic.keys() : QStringList();
    for (const auto& name : wishes)
        qobject_cast<SwallowItem*>(AssetSystem::Instance().Instantiate("SwallowItem", swallowLayout))
            ->InitWithData(*eater, name);
}

// ---- Buttons that do more than take a price

void SelectedItemBar::SellClick()
{
    const auto sell = [bar = QPointer(this), item = m_item] {
        if (!bar || bar->mergeController->currentSelectItemData() != item || bar->mergeController->IsRevoking())
            return;
        AudioManager::PlayEffect(&AudioClipSO::unlockSellReturnBtn);
        bar->mergeController->SellSelectedItem();
        bar->Refresh();
    };
    const auto wanted = BoardOrders::WantedItems(MergeLevelManager::Instance().CurrentLevelType());
    const bool isWanted = wanted.contains(m_item->PrefabName());
    if (isWanted || m_item->Definition.RarityType > 0)
        UISystem::Instance().ShowUI(UIPanelData_FixSell(m_item->PrefabName(), isWanted, sell));
    else
        sell();
}

void SelectedItemBar::RevokeSellClick()
{
    if (!mergeController->IsRevoking()
        || !Currencies::Instance().CanAffordOrTip(CurrencyID::Coins, m_item->Definition.SellValue))
        return;
    AudioManager::PlayEffect(&AudioClipSO::unlockSellReturnBtn);
    mergeController->Show(BoardRules::Revoke(m_item));
}

void SelectedItemBar::NeedleClick()
{
    const int price = BoardPrices::NeedlesToPop(*m_item);
    if (Currencies::Instance().CanAfford(CurrencyID::Needle, price))
        return mergeController->Show(BoardPrices::Pop(m_item));
    m_item->ResetBubbleEndTime(); // the bubble must not burst while the advert runs
    const auto watched = [bubble = m_item] {
        const auto events = BoardPrices::PopByAd(bubble);
        if (auto* board = MergeController::CurrentController())
            board->Show(events);
    };
    AdManager::Instance().PlayAd(FlyTargets::MiddleOf(btn_Needle), ADTag::dailydeals_needle, watched, "SaveAD_Daily",
        {}, [bubble = m_item] { // the bubble has to last as long as an advert
            return bubble->IsInBubble && BoardPrices::IsThere(bubble)
                && TimeManager::ServerUtcNow().secsTo(bubble->bubbleDieTime) > 60;
        });
}
