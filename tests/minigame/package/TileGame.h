// The tile game on a phone that saves, with a town around it, four pictures and two jigsaws made of them.
#pragma once
#include "engine/run/Clock.h"
#include "engine/wiring/Upstairs.h"
#include "minigame/package/levels/GlobalGameConfig.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/GameSaver.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "minigame/package/state/PackageAPI.h"
#include "sdk/core/saving/SaveUtils.h"
#include "tests/support/SavedGame.h"

struct TileGameTest : SavedGameTest, protected Match::PackageAPI {
    static constexpr auto saveKey = "QueltoPortableActive_MatchGameData";

    TileGameTest() { begin("2026-12-02T12:00:00Z"); } // a Wednesday
    void begin(const QString& time)
    {
        setClocks(time);
        phone().settings.Set("remoteConfig", Json::Object { { "match_active", schedule } });
        setUpstairs<Match::PackageAPI>(this);
        auto& config = single<Match::GlobalGameConfig>();
        config.mJigsawConfig_.OpenLevel = 9;
        config.mJigsawConfig_.mActiveDatas_ = {
            { "sea", "Sea", { "boat" }, { "harbour", "beach", "lighthouse" } },
            { "land", "Land", { "tree" }, { "beach", "picnic", "harbour" } },
        };
        config.mJigsawConfig_.mSpecialDatas_
            = { { "12/24", { "tree", "Tree", { "star" }, { "picnic", "beach", "harbour" } } } };
        config.mJigsawCollectConfig_ = { { "harbour" }, { "beach" }, { "lighthouse" }, { "picnic" } };
        jigsaw().mType = type;
        Match::GameSaver::LoadGame();
    }
    void restartAt(const QString& time) // empty: the time stays
    {
        restart();
        begin(time.isEmpty() ? now().toString(Qt::ISODate) : time);
    }
    static QDateTime now() { return QDateTime::fromMSecsSinceEpoch(clocks().server.now(), Qt::UTC); }

    static Match::GameManager& player() { return Match::GameManager::Instance(); }
    static Match::JigsawActiveManager& jigsaw() { return Match::JigsawActiveManager::Instance(); }
    static QString saved() { return Match::GameSaver::UpdateDataToFirestore(); }
    static bool win(int piece)
    {
        jigsaw()._GameItemIndex = piece;
        return jigsaw().DoCompleteLevelAction();
    }

    int curLevel() const override { return level; }
    int GetExPower() const override { return extraLives; }
    void DONewTurn(bool) override { ++newTurns; }

    Json schedule;
    int level = 9, extraLives = 0, newTurns = 0;
    Match::JigsawActiveManager::ActiveType type = Match::JigsawActiveManager::normal;
};
