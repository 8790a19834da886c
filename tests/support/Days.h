// A player who comes back day after day. Each start delivers what was paid for.
#pragma once
#include "game/shell/rewards/OwedRewards.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"

// Restarts the game at chosen times and then asks for what is still owed, as a start of the real
// game would. Each way to start ends in startAgain, and buy makes a purchase with a chosen ending.
struct DaysTest : BoardTest {
    void startAgain(void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        restartGame(how);
        Quelto::BraxoSdkListener::Instance().Enable();
        OwedRewards::Instance().GiveAll();
        Billing::Instance().QueryOrder();
        run(.3);
    }
    void startOn(const char* time, void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        // The clocks are set first, because restartGame reads them and carries them over.
        setClocks(time);
        startAgain(how);
    }
    void startDaysLater(int days, void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        passSeconds(days * 86400);
        startAgain(how);
    }
    void buy(const PayPackDefinition& pack, const char* ending)
    {
        // The ending has to be in the phone's settings before the purchase begins.
        phone().settings.Set("payment", ending);
        Billing::Instance().TryMakePurchase(pack, {});
        run(.3);
    }
};
