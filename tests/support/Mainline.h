// A player on the main line, whose board is open.
#pragma once
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/tips/ItemBook.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"

struct MainlineTest : BoardTest {
    MainlineTest() { setUpstairs<ItemBook>(nullptr); } // nothing is new to the player: no find covers the board
    static TaskGoalsManager& line() { return TaskGoalsManager::Instance(); }
    static void bring(const QString& order) // puts what the order asks for on the board
    {
        for (const auto& item : TaskGoalsDefinition::Find(order)->needItemList)
            for (int i = 0; i < item.num; ++i)
                put(*board().TryGetNearEmptyGrid({ 1, 1 }), item.name);
        board().AddOrRemoveItemData();
    }
    void adverts(const char* ending) // how adverts end from now on
    {
        phone().settings.Set("advert", ending);
        Quelto::BraxoSdkListener::Instance().Enable();
    }
    // Starts without the month's pass, so that none of its popups opens by itself.
    void startWithoutPass(void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        restartGame([&] {
            (this->*how)();
            phone().settings.Set("remoteConfig", Json::Object { { "battlepassOpen", R"({"isOpen":false})" } });
        });
    }
    static int gemsIn(const Rewards& rewards)
    {
        return std::accumulate(rewards.begin(), rewards.end(), 0,
            [](int sum, auto& reward) { return sum + (reward.IsRewardGems() ? reward.num : 0); });
    }
};

struct WithoutPass : MainlineTest {
    WithoutPass() { startWithoutPass(); }
};
