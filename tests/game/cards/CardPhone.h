// A player who has reached the album, on a phone that can be killed at any moment.
#pragma once
#include "game/board/model/RewardBoxManager.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/shell/rewards/OwedRewards.h"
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
    void again() // at the same moment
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
    void setTables(const QByteArray& cards, const QByteArray& ponds) // from the next start on
    {
        Json tables = Json::parse(catalogue().read("net_config"));
        tables.set("version", 99);
        tables.set("CollectCards", Json::parse(cards));
        tables.set("Lootable_CollectCards", Json::parse(ponds));
        phone.landed["net_config_lastversion"] = phone.now["net_config_lastversion"] = 99;
        phone.landed["net_config_99"] = phone.now["net_config_99"] = QString::fromStdString(tables.write());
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

    // All that is his: in the purse, in the bag, seen or not, and in popups.
    static Goods held()
    {
        const auto& wallet = Currencies::Instance();
        Goods all { { { "coins", wallet.Coins() }, { "gems", wallet.Gems() }, { "energy", wallet.Energy() } } };
        const Json boxes = RewardBoxManager::Instance().GetSaveDataToFirestore();
        for (const Json& item : boxes[GetName(MergeLevelType::mainLine).toStdString()].array())
            ++all[item.toQString()];
        all += owed();
        return all;
    }
    static Goods owed()
    {
        Goods all;
        const Json parcels = OwedRewards::Instance().GetSaveDataToFirestore();
        for (const Json& parcel : parcels.array())
            for (const Json& reward : parcel["rewards"].array())
                all[reward["name"].toQString()] += reward["num"].toInt();
        return all;
    }
};
