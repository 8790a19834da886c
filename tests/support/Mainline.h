// A player on the main line, whose board is open.
#pragma once
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/tips/ItemBook.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"

struct MainlineTest : BoardTest {
    MainlineTest() { setUpstairs<ItemBook>(nullptr); } // nothing is new to him: no find covers the board
    static TaskGoalsManager& line() { return TaskGoalsManager::Instance(); }
    static void bring(const QString& order) // what it asks for
    {
        for (const auto& item : TaskGoalsDefinition::Find(order)->needItemList)
            for (int i = 0; i < item.num; ++i)
                put(*board().TryGetNearEmptyGrid({ 1, 1 }), item.name);
        board().AddOrRemoveItemData();
    }
    void adverts(const char* ending) // of those that are watched from now on
    {
        phone().settings.Set("advert", ending);
        Quelto::BraxoSdkListener::Instance().Enable();
    }
    void startWithoutPass(void (SavedGameTest::*how)() = &SavedGameTest::restart) // nothing of it comes by itself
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
