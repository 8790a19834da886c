// Somebody in a hurry takes whatever the home screen has for him: he taps twice where once is enough, the next gift comes
// while he opens the last one, and the phone may end the program at any moment. All of it is paid, and once.
#include "engine/Store.h"
#include "native/CloudStore.h"
#include "tests/journeys/Player.h"
#include <QRegularExpression>
#include <QThread>
#include <gtest/gtest.h>
#include <random>

namespace {
struct Money {
    int coins = 0, gems = 0;
    bool operator==(const Money&) const = default;
    void add(const Money& other, int times = 1)
    {
        coins += times * other.coins;
        gems += times * other.gems;
    }
};
void PrintTo(const Money& money, std::ostream* to) { *to << money.coins << " coins, " << money.gems << " gems"; }

Money moneyIn(const QString& text) // as tables, the cloud and saved lists write it
{
    static const QRegularExpression one(R"(\b(coins|gems)(?:,|","num":)(\d+))");
    Money money;
    for (const auto& found : one.globalMatch(text))
        (found.captured(1) == "coins" ? money.coins : money.gems) += found.captured(2).toInt();
    return money;
}
Money moneyIn(const Json& row) { return moneyIn(QString::fromStdString(row.write())); }

class Hurry {
public:
    Hurry()
    {
        player.comeHome();
        const auto table = [&](const char* name) {
            return Json::parse(player.command(QString("table ") + name)["answer"].toText());
        };
        items = table("MergeObjectConfig");
        starChests = table("StarReward");
        levelChests = table("ChapterReward");
        player.kill();
        Store saved(player.file("store.sqlite"));
        for (const Json& item : items.array())
            saved.set("BookMap_" + item["PrefabName"].toQString(), R"(t{"state":"unlock"})");
        for (const char* lesson : { "SettingChangePos", "OpenDressNpc" }) // nothing holds him up
            saved.set(QString("Tutorial_%1").arg(lesson), "b1");
        saved.set("GoalsTask", R"(t{"curLevelIndex":12,"finalTaskId":"12_final","YellowStarNum":90})");
        CloudStore(player.file("")).Set("codes", "LAMP", Json::parse(R"({"gift":[{"name":"gems","num":7}]})"));
    }

    Player player;
    int finds = 0, chests = 0, codes = 0, messages = 0; // that have paid

    Money Unexplained() // what he has, less all that has paid
    {
        const Store saved(player.file("store.sqlite"));
        const auto value = [&](const QString& key) { return QString(saved.get(key).value_or("").mid(1)); };
        Money money { value("Currency_Coins").toInt(), value("Currency_Gems").toInt() };
        money.add(moneyIn(value("OwedRewards")));
        money.add(given, -1);
        finds = chests = 0;
        const auto pay = [&](const Json& row, int& count) {
            money.add(moneyIn(row), -1);
            ++count;
        };
        for (const Json& item : items.array())
            if (value("BookMap_" + item["PrefabName"].toQString()).contains("discovered"))
                pay(item["PrefabUnlockReward"], finds);
        for (const auto& [table, last] :
            { std::pair(&starChests, "StarRewardLastGotID"), std::pair(&levelChests, "ChapterRewardLastGotId") })
            for (const Json& chest : table->array())
                if (chest["ID"].toInt() <= value(last).toInt())
                    pay(chest, chests);
        codes = int(value("MailClaims").count(R"("paid":true)"));
        money.gems -= 7 * codes;
        messages = int(value("Quelto_InAppMessage_Taken").count(R"("id")"));
        money.gems -= 3 * messages;
        return money;
    }

    void PlayUntilKilled()
    {
        player.start();
        player.comeHome();
        // A gift that comes by itself: however it is closed, it is his.
        const QString gift = R"({"id":"%1","action":"app://pack?type=free&rewards=gems:3"})";
        player.command("native onInAppMessageDisplayed " + gift.arg(messages));
        for (int i = Below(4); i >= 0; --i) {
            const auto way = Way();
            for (const QString& place : way) {
                MakeRoomFor(place);
                for (int more = Below(3); more > 0; --more) {
                    player.wait(Below(3) * .05);
                    player.refused("touch " + place);
                }
                if (!Below(6)) {
                    player.command("give coins,5;gems,1");
                    given.add({ 5, 1 });
                }
                player.wait(place == way.last() ? Below(4) * .3 : .9);
            }
        }
        for (const char* prize : { "CollectionGift", "okay", "open" }) // and some more that he never sees the end of
            player.send(QString("touch ") + prize);
        for (int frames = 0; frames < 20; ++frames)
            player.send("wait 0");
        for (int heard = Below(20); heard >= 0; --heard)
            player.answer();
        QThread::usleep(ulong(Below(5'000)));
        player.kill();
    }

private:
    int Below(int end) { return int(chance() % unsigned(end)); }
    QStringList Way() // its end pays
    {
        switch (Below(6)) {
        case 0:
            return { "tabs/tab1", "starChest", "UIPanel_StarRewards/open" };
        case 1:
            return { "tabs/tab1", "levelChest", "UIPanel_LevelRewards/open" };
        case 2:
            return { "settings", "UIPanel_Setting/code", "UIPanel_RewardCode/code", "UIPanel_RewardCode/okay" };
        case 3:
            return { "tabs/tab2", "UIPanel_InAppMessage/buy" };
        default:
            return { "tabs/tab1", QString("volume1_%1").arg(1 + Below(4)), "CollectionGift", "CollectionGift" };
        }
    }
    void MakeRoomFor(const QString& place)
    {
        for (int tries = 0; tries < 6 && !player.refused("touch " + place).isEmpty(); ++tries) {
            player.refused(tries % 2 ? "touch close" : "touch collect");
            player.wait(.7);
        }
        if (place.endsWith("/code") && player.sees("UIPanel_RewardCode/code"))
            for (const char* key : { "L", "A", "M", "P" })
                player.command(QString("key ") + key);
    }

    std::mt19937 chance { 5 };
    Json items, starChests, levelChests;
    Money given;
};
}

TEST(Hurry, IsPaidForEverythingOnce)
{
    Hurry hurry;
    const Money start = hurry.Unexplained();
    for (int life = 0; life < 20; ++life) {
        hurry.PlayUntilKilled();
        ASSERT_EQ(hurry.Unexplained(), start) << "in life " << life;
    }
    EXPECT_GT(hurry.finds, 20); // or he wasn't hasty enough
    EXPECT_GT(hurry.chests, 3);
    EXPECT_EQ(hurry.codes, 1);
    EXPECT_GT(hurry.messages, 3);
}
