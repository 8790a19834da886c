// The jar that fills while the player spends: when one stands there, what falls into it, and who takes it home.
#include "game/board/controller/MergeController.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/offers/savingpot/UIPanel_SavingPot.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"
#include "ui/panels/UISystem.h"

struct SavingPot : BoardTest {
    SavingPot() { startAt("2026-03-02T10:00:00Z"); } // an energy jar stands there until the 8th

    static SavingPotManager& pot() { return SavingPotManager::Instance(); }
    static Currencies& wallet() { return Currencies::Instance(); }
    static void setTime(const QString& time)
    {
        clocks().device.set(timeFrom(time).toMSecsSinceEpoch());
        clocks().server.set(clocks().device.now());
    }
    static void setLevel(int level)
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(
            Json::Object { { "level", level }, { "finalTask", "" }, { "completeAll", false } });
    }
    void startAt(const QString& time, int level = 8)
    {
        setTime(time);
        restartGame();
        setTime(time);
        setLevel(level);
        Quelto::BraxoSdkListener::Instance().Enable();
        pot().Init();
        Billing::Instance().QueryOrder();
    }
    void setRemote(const char* value)
    {
        phone().settings.Set("remoteConfig", Json::Object { { "SavingPotGift", value } });
    }
    static void spend(CurrencyID currency, int cost)
    {
        wallet().Add(currency, cost, "test");
        ASSERT_TRUE(wallet().Spend(currency, cost, "test"));
    }
    UIPanel_SavingPot* openPanel()
    {
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_SavingPot", UIShowLayer::Popup));
        run(1.5);
        return UISystem::Instance().TryGetUI<UIPanel_SavingPot>("UIPanel_SavingPot");
    }
};

TEST_F(SavingPot, Looks)
{
    ASSERT_TRUE(pot().IsOpenSavingPot());
    openPanel();
    picture("pot-empty");
    UISystem::Instance().HideUI("UIPanel_SavingPot");
    run(1);
    startAt("2026-03-10T10:00:00Z");
    spend(CurrencyID::Gems, 236);
    run(1.5);
    openPanel();
    picture("pot-gems");
    UISystem::Instance().HideUI("UIPanel_SavingPot");
    run(1);
    spend(CurrencyID::Gems, 64);
    run(2);
    picture("pot-full");
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_SavingPot_tutor", UIShowLayer::Popup));
    run(1);
    picture("pot-tutor");
}
