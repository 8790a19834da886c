// A player who has reached the album, on a phone that can be killed at any moment.
#pragma once
#include "game/board/model/RewardBoxManager.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/shell/wallet/Currencies.h"
#include "tests/support/PhoneGame.h"

struct CardPhoneTest : PhoneGameTest {
    CardPhoneTest()
    {
        phone.Offer({ "collectCardReward", "collectCardShop" });
        setSeason("Season1", "2026-03-01", 42);
    }
    void begin() override
    {
        loadGame();
        connect();
    }
    void again() // the game ends and starts again at the same moment
    {
        frame();
        restart(phone.landed);
    }
    void againAt(const QDateTime& time)
    {
        frame();
        setClocks(time.toMSecsSinceEpoch());
        restart(phone.landed);
    }

    void setSeason(const QString& season, const QString& start, int days, int cycle = 0)
    {
        phone.onOffer["collectCard"]
            = QString(R"([{"season": "%1", "startTime": "%2Z", "lastDay": %3, "cycle": %4, "startLevel": 10}])")
                  .arg(season, start)
                  .arg(days)
                  .arg(cycle);
    }
    void setTables(const QByteArray& cards, const QByteArray& ponds) // the game reads these at its next start
    {
        PhoneGameTest::setTables(
            Json::Object { { "CollectCards", Json::parse(cards) }, { "Lootable_CollectCards", Json::parse(ponds) } });
    }

    static CollectCardSystem& album() { return CollectCardSystem::Instance(); }
    static QStringList open(const QString& pack)
    {
        return album().OpenCardPackage(pack, [] { return true; });
    }
    static void findPage(const QString& group)
    {
        for (const auto* card : album().Group(group)->cardList)
            album().AddCardByNameAndCount(card->cardName, 1);
    }
};
