#include "game/shell/wallet/TopResourceManager.h"
#include "base/Localization.h"
#include "engine/Catalogue.h"
#include "engine/Picture.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "game/shell/wallet/TopPopupData.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(TopResourceManager)

void TopResourceManager::Make()
{
    catalogue().make("UI_TopResource", UISystem::Instance().GetUIParent(UIShowLayer::TopResouce));
}

static bool isOpen(const char* panel) { return UISystem::Instance().TryGetUIOnlyOpen(panel); }

void TopResourceManager::onCreated()
{
    UISystem::Instance().AddResident("UI_TopResource", this);

    gO_Energy->onClick = [] { // in reach also over what it has opened
        if (!isOpen("UIPanel_TopPopup"))
            UISystem::Instance().ShowUI(TopPopupData());
    };
    // TODO(menu): the other counters lead to the growth fund and the shop; until then they have no plus
    // TODO(menu): opens UIPanel_Setting, with a dot while MailSystem::HasUnread(); it may change at newMailEvent
    btn_setting->setVisible(false);
    btn_DoubleEnergy->onClick = [] {
        if (!isOpen("UIPanel_ChangeDoubleEnergy"))
            MergeTwoSystem::ShowSwitchPanel();
    };
    MergeTwoSystem::Instance().doubleEnergy.listen(this, &TopResourceManager::SetDoubleButtonState);
    HearCurrency(CurrencyID::Energy, this, [this] { SetDoubleButtonState(); }); // a new level may have brought it
    Currencies::Instance().shortOf.listen(this, [this](CurrencyID currency) {
        const bool isGems = currency == CurrencyID::Gems;
        auto* counter = isGems ? gO_Gem.get() : gO_Coin.get();
        motion::refuse(counter);
        UiTip::Say(counter, Localization::Translate(isGems ? "Obj/Wallet/MoreGems" : "Obj/Wallet/MoreCoins"));
    });
}

void TopResourceManager::onEnabled()
{
    SetDoubleButtonState();
    auto& targets = FlyTargets::Instance();
    targets.exp = gO_Exp;
    targets.energy = gO_Energy->picture();
    targets.coins = gO_Coin->picture();
    targets.gems = gO_Gem->picture();
}

void TopResourceManager::onDisabled()
{
    auto& targets = FlyTargets::Instance();
    targets.exp = targets.energy = targets.coins = targets.gems = nullptr;
}

void TopResourceManager::SetDoubleButtonState()
{
    const auto* board = UISystem::Instance().TryGetUI("UIPanel_Merge");
    if (board) // it leaves with it
        connect(
            board, &QQuickItem::visibleChanged, this, &TopResourceManager::SetDoubleButtonState, Qt::UniqueConnection);
    btn_DoubleEnergy->setVisible(MergeTwoSystem::UnlockDoubleEnergy() && board && board->isVisible());
    btn_DoubleEnergy->SetText(MergeTwoSystem::Instance().DoubleEnergyType() ? "x2" : "x1");
}
