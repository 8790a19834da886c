// Seven days of signing in, VIP for them, and the outfits that are won there.
#include "game/events/signin/DressNpcManager.h"
#include "game/events/signin/SignInSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"
#include "ui/panels/UISystem.h"

struct SignIn : BoardTest {
    SignIn()
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 6 } });
        startOn("2026-03-02T10:00:00Z");
    }
    void startOn(const char* time, void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        const qint64 now = timeFrom(time).toMSecsSinceEpoch();
        clocks().device.set(now);
        clocks().server.set(now);
        restartGame(how);
        phone().settings.Set("payment", "succeed");
        Quelto::BraxoSdkListener::Instance().Enable();
        OwedRewards::Instance().GiveAll();
        Billing::Instance().QueryOrder();
        run(.3);
    }
    static SignInSystem& signIn() { return SignInSystem::Instance(); }
    static DressNpcManager& outfits() { return DressNpcManager::Instance(); }
};

TEST_F(SignIn, Opens)
{
    EXPECT_TRUE(signIn().IsOpen());
    EXPECT_EQ(signIn().curDay(), 1);
    Billing::Instance().TryMakePurchase(signIn().VipPack(), {});
    run(.3);
    EXPECT_TRUE(signIn().IsVip());
    EXPECT_TRUE(signIn().TryClaimReward(1));
    run(1);
    picture("signin-reward");
    UISystem::Instance().HideAllUI();
    run(2);
    EXPECT_EQ(outfits().GetNpcGetSkinList("Rozez"), (QList<int> { 0, 1 }));
    EXPECT_TRUE(signIn().GetCurDressNpcData());
    qInfo("%s", qPrintable(SaveUtils::GetString("saveKey_SignInData")));
}
