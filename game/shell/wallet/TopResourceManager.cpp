#include "game/shell/wallet/TopResourceManager.h"
#include "base/Localization.h"
#include "engine/data/Catalogue.h"
#include "engine/drawing/Picture.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/InternalShopData.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "game/shell/wallet/TopPopupData.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(TopResourceManager)

void TopResourceManager::Make()
{
    catalogue().make("UI_TopResource", UISystem::Instance().GetUIParent(UIShowLayer::TopResouce));
}

namespace {
struct WantsShop : Signal<CurrencyID> {};
}
Signal<CurrencyID>& TopResourceManager::onOpenShopPage() { return single<WantsShop>(); }

static bool isOpen(const char* panel) { return UISystem::Instance().TryGetUIOnlyOpen(panel); }
static bool isShopInFront() { return UISystem::Instance().IsFirstUI("UI_InternalShop"); }

void TopResourceManager::OpenShop(CurrencyID shelf)
{
    auto& panels = UISystem::Instance();
    if (isShopInFront() || !panels.HasUIInShow())
        return onOpenShopPage()(shelf);
    if (isOpen("UI_InternalShop")) // a shop that is open behind other panels closes, or shops would pile up
        panels.HideUI("UI_InternalShop");
    panels.ShowUI(InternalShopData(shelf));
}

// True: the panel is open already, since the bar can be tapped over the panels that it opens. If the player went on
// from the panel to the shop, the shop closes and leads back.
static bool isThere(const char* panel)
{
    if (!isOpen(panel))
        return false;
    if (auto* shop = UISystem::Instance().IsFirstUI("UI_InternalShop"))
        shop->Close();
    return true;
}

void TopResourceManager::onCreated()
{
    UISystem::Instance().AddResident("UI_TopResource", this);

    gO_Energy->onClick = [] {
        if (!isThere("UIPanel_TopPopup"))
            UISystem::Instance().ShowUI(TopPopupData());
    };
    gO_Exp->onClick = [] {
        if (!isThere("UIPanel_LevelGrowthFund") && !isOpen("UIPanel_TopPopup"))
            UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_LevelGrowthFund", UIShowLayer::Popup));
    };
    for (const auto& [counter, shelf] :
        { std::pair { gO_Coin.get(), CurrencyID::Coins }, { gO_Gem.get(), CurrencyID::Gems } })
        counter->onClick = [shelf] {
            if (!UISystem::Instance().HasInShowingUI())
                OpenShop(shelf);
        };
    btn_setting->onClick = [] {
        if (!isOpen("UIPanel_Setting"))
            UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Setting", UIShowLayer::TopPopup));
    };
    teamEnergy->Ask([] { return PlayerData::Instance().IsTeamEnergyNew() ? "!" : ""; });
    newMail->Ask([] { return Quelto::Mail::MailSystem::Instance().HasUnread() ? "!" : ""; });
    btn_DoubleEnergy->onClick = [] {
        if (!isThere("UIPanel_ChangeDoubleEnergy"))
            MergeTwoSystem::ShowSwitchPanel();
    };
    MergeTwoSystem::Instance().doubleEnergy.listen(this, &TopResourceManager::SetDoubleButtonState);
    HearCurrency(CurrencyID::Energy, this, [this] { SetDoubleButtonState(); }); // a new level may bring the button
    Currencies::Instance().shortOf.listen(this, [this](CurrencyID currency) {
        const bool isGems = currency == CurrencyID::Gems;
        auto* counter = isGems ? gO_Gem.get() : gO_Coin.get();
        motion::refuse(counter);
        UiTip::Say(
            counter->parentItem(), Localization::Translate(isGems ? "Obj/Wallet/MoreGems" : "Obj/Wallet/MoreCoins"));
        if (!UI_TutorManager::Instance().IsTutoring())
            OpenShop(currency);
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
    if (board) // the "x2" button comes and goes with the board
        connect(
            board, &QQuickItem::visibleChanged, this, &TopResourceManager::SetDoubleButtonState, Qt::UniqueConnection);
    btn_DoubleEnergy->setVisible(MergeTwoSystem::UnlockDoubleEnergy() && board && board->isVisible());
    btn_DoubleEnergy->SetText(MergeTwoSystem::Instance().DoubleEnergyType() ? "x2" : "x1");
}
