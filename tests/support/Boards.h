// A game with its own tables and boards, the main one open, and a wallet that has something in it.
#pragma once
#include "app/start/Features.h"
#include "app/start/GameData.h"
#include "app/start/GameTables.h"
#include "engine/run/Clock.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/model/BoardRules.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/CardSeason.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/config/ConfigService.h"
#include "tests/support/SavedGame.h"

// Takes the place of CardSeason for as long as it lives and gives it up in its destructor. Both go
// through the same setting, so a second one alive at the same time would be unplugged by the first
// one's end. A test switches `runs` to end the season.
struct TestSeason : CardSeason { // stands for the card album's season
    TestSeason() { setUpstairs<CardSeason>(this); }
    ~TestSeason() override { setUpstairs<CardSeason>(nullptr); }
    bool IsRunning() const override { return runs; }
    bool HasCollectCard() const override { return runs; }
    bool runs = true;
};

// Sets up the whole game in its constructor, and again after each restart, so that tests find the
// main board open. The helpers fetch the board anew at every call, because a restart may replace
// it.
struct BoardTest : SavedGameTest {
    BoardTest() { begin(); }

    void restartGame(void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        restartGame([&] { (this->*how)(); });
    }
    void restartGame(const std::function<void()>& how)
    {
        // Both times are read before `how` can touch the clocks, and are put back one by one, so a
        // gap between phone and server survives. From 10:00:00.0 the clocks go back to 09:59:59.5,
        // and begin() brings them to 10:00:00.5.
        const qint64 now = clocks().device.now() - 500; // begin() takes a second, so half a second passes in all
        const qint64 serverNow = clocks().server.now() - 500;
        how();
        clocks().device.set(now);
        clocks().server.set(serverNow);
        begin();
    }
    void passSeconds(double seconds) // while nobody plays
    {
        // Only the clocks jump; no frame runs. Both get the device's time, so a gap between them
        // ends here.
        setClocks(clocks().device.now() + qint64(seconds * 1000));
    }

    static MergeMapData& board() { return *MergeMapData::Open(); }
    static MergeItemPtr put(BoardCell cell, const QString& prefabName)
    {
        const auto item = MergeItemData::Create(prefabName);
        board().ChangeItemData(cell, item);
        return item;
    }
    static void emptyBoard()
    {
        for (const auto cell : board().Cells)
            board().ChangeItemData(cell, nullptr);
    }

private:
    void begin()
    {
        // Configuration and features come before the tables, and the tables before the game data.
        // Each run gives the steps just started time to finish, and the board is chosen last.
        Quelto::ConfigService::Initialize(true);
        PlugInFeatures();
        loop().startSteps(nullptr, LoadAllConfig);
        run(.5);
        loop().startSteps(nullptr, LoadGameData);
        run(.5);
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(MergeLevelType::mainLine);
    }
};
