// A player in a hurry takes whatever the town gives: taps twice where once is enough, gets the next gift while the last
// one still opens, is anywhere at midnight, and has a phone that may end the program at any moment. All is paid, and
// paid once. With VANTOREL_SEED another player hurries.
#include "engine/data/Store.h"
#include "native/CloudStore.h"
#include "tests/journeys/EventBook.h"
#include "tests/journeys/Player.h"
#include <QThread>
#include <gtest/gtest.h>
#include <random>

namespace {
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
        dailyEvents = table("MergeDailyEvent");
        player.kill();
        events.Open(player.file("settings.json"));
        Store saved(player.file("store.sqlite"));
        for (const Json& item : items.array())
            saved.set("BookMap_" + item["PrefabName"].toQString(), R"(t{"state":"unlock"})");
        for (const char* lesson : { "SettingChangePos", "BranchChangePos", "OpenDressNpc", "YurnLeagueGuide",
                 "MatchGameOpen", "DoubleEnergyOpen", "MergeOpenTopStore", "OpenCollectCardIcon" })
            saved.set(QString("Tutorial_%1").arg(lesson), "b1"); // no lesson holds the player up
        saved.set("DressUpChangePage", "b1");
        saved.set("BP_IsPay_Tutor", "b0");
        saved.set("GoalsTask",
            R"(t{"curLevelIndex":16,"finalTaskId":"16_final","YellowStarNum":90,"leftTaskIdList":["16_1"]})");
        CloudStore(player.file("")).Set("codes", "LAMP", Json::parse(R"({"gift":[{"name":"gems","num":7}]})"));
    }

    Player player;
    int finds = 0, chests = 0, codes = 0; // how many of each have paid
    EventBook events;
    QSet<QString> messages;
    Money fromEvents;

    Money Unexplained() // what the player has, less what all gifts have paid
    {
        const Store saved(player.file("store.sqlite"));
        const auto value = [&](const QString& key) { return QString(saved.get(key).value_or("").mid(1)); };
        Money money { value("Currency_Coins").toInt(), value("Currency_Gems").toInt() };
        money.add(moneyIn(value("OwedRewards")));
        money.cards
            += moneyIn(value("RewardBox_Reward")).cards + cardsIn(Json::parse(value("SaveKey_CollectCard").toUtf8()));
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
        fromEvents = events.Paid(value);
        money.add(fromEvents, -1);
        const Json taken = Json::parse(value("Quelto_InAppMessage_Taken").toUtf8());
        for (const Json& message : taken.array()) // the game forgets them the next day
            messages << message["id"].toQString();
        money.gems -= 3 * int(messages.size());
        return money;
    }

    bool HasHadEnough() const // enough of each kind of gift has paid
    {
        return finds > 10 && chests > 1 && codes > 0 && events.pages > 5 && messages.size() > 1
            && fromEvents.coins > 200;
    }

    void PlayUntilKilled()
    {
        HaveWorked();
        // After starts that end so soon, the game would do without values from afar for a day.
        Store(player.file("store.sqlite")).remove("failed starts", "served");
        player.start();
        player.command(QString("set payment ") + std::array { "succeed", "succeed", "cancel", "later" }[Below(4)]);
        player.command(QString("set advert ") + std::array { "succeed", "succeed", "cancel", "fail" }[Below(4)]);
        player.command("set advertSeconds .5");
        player.comeHome();
        // A gift that comes by itself. It is the player's however its popup is closed.
        const QString gift = R"({"id":"%1","action":"app://pack?type=free&rewards=gems:3"})";
        player.command("native onInAppMessageDisplayed " + gift.arg(messages.size()));
        for (int i = Below(5); i >= 0; --i) {
            const QStringList way = Way();
            for (const QString& place : way) {
                if (!Reach(place, place == way.first() ? 13 : 2))
                    break; // this way has paid already
                for (int more = Below(3); more > 0; --more) {
                    player.wait(Below(3) * .05);
                    Touch(place);
                }
                if (day < 7 && !Below(40))
                    SeeMidnight();
                if (!Below(6)) {
                    player.command("give coins,5;gems,1");
                    given.add({ 5, 1 });
                }
                player.wait(place == way.last() ? Below(4) * .3 : .9);
            }
        }
        // More gifts: the program is killed before the player sees what comes of them.
        for (const char* prize :
            { "CollectionGift", "okay", "open", "262 985", "confirm", "claim", "handIn", "buy", "collect" })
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
    QStringList Way() // places to touch; the last one pays
    {
        static const QString turn = "262 985"; // turns the crank of the crate in front of the gift machine
        static const QList<QStringList> ways {
            { "tabs/tab1", "starChest", "UIPanel_StarRewards/open" },
            { "tabs/tab1", "levelChest", "UIPanel_LevelRewards/open" },
            { "tabs/tab1", "volume1_1", "CollectionGift", "CollectionGift" },
            { "tabs/tab1", "volume1_2", "CollectionGift", "CollectionGift" },
            { "tabs/tab1", "volume1_3", "CollectionGift", "CollectionGift" },
            { "tabs/tab1", "volume1_4", "CollectionGift", "CollectionGift" },
            { "settings", "UIPanel_Setting/code", "UIPanel_RewardCode/code", "UIPanel_RewardCode/okay" },
            { "tabs/tab2", "left/message", "UIPanel_InAppMessage/buy" },
            { "tabs/tab2", "left/dailyEvent", "UI_Panel_Daily/enter", "aims", "UI_TaskItemEvent_daily/handIn" },
            { "tabs/tab4", "DailyGoItem/enter", "aims", "UI_TaskItemEvent_daily/gifts", "UIPanel_DungeonTask/handIn" },
            { "start", "dailyGoals", "UIPanel_DailyTask/claim", "UIPanel_DailyTask/claimWeek" },
            { "start", "dailyGoals", "UIPanel_DailyTask/openChest", "UIPanel_DailyTask/claim" },
            { "tabs/tab2", "right/signIn", "UIPanel_SignIn/collect" },
            { "tabs/tab2", "right/wardrobe", "next", "toTheTailor", "UIPanel_SignIn/buy" },
            { "tabs/tab2", "right/stall", "UIPanel_HomeStall/CycleGift", turn, "UIPanel_ShowRewards/collect", turn },
            { "tabs/tab2", "right/stall", "UIPanel_HomeStall/CycleGift3", turn, "UIPanel_ShowRewards/collect", turn },
            { "tabs/tab2", "right/stall", "UIPanel_HomeStall/CycleGift4", turn, "UIPanel_ShowRewards/collect", turn },
            { "start", "bag/waiting", "UIPanel_OpenCardPakage/open", "UIPanel_OpenCardPakage/collect" },
            { "start", "bag/waiting", "UIPanel_OpenCardPakage/open", "UIPanel_CompleteCardGroup/claim" },
            { "tabs/tab2", "left/cards", "Season1_Sky", "UIPanel_CollectCard/claim",
                "UIPanel_CompleteCardGroup/claim" },
            { "tabs/tab2", "left/cards", "UIPanel_CardGroup/shop", "offer1/buy" },
            { "tabs/tab2", "left/cards", "UIPanel_CardGroup/shop", "offer2/buy", "UIPanel_GetjokerCard/choose",
                "UIPanel_ChooseNow/choose", "Season1_Town_1", "UIPanel_FixChoose/confirm" },
            { "tabs/tab2", "left/cards", "UIPanel_CardGroup/shop", "offer3/buy", "UIPanel_GetjokerCard/choose",
                "UIPanel_ChooseNow/choose", "Season1_Town_1", "UIPanel_FixChoose/confirm" },
        };
        if (waysLeft.isEmpty()) { // each way is gone once before any is gone again
            waysLeft = ways;
            std::ranges::shuffle(waysLeft, chance);
        }
        return waysLeft.takeLast();
    }
    bool Touch(const QString& place) // false: the place isn't there, or something lies over it
    {
        if (place == "aims")
            return FindAims();
        return player.refused("touch " + place).isEmpty();
    }
    bool FindAims() // puts what the day's event wants on its board
    {
        if (!player.sees("UI_TaskItemEvent_daily"))
            return false;
        const Json event = Json::parse(player.ask("mmGetStringValue", { "Save_Key_DailyActiveSystem", "" }).toText());
        int cell = 0; // cells are tried in turn: some boards have none in the corners
        for (const QString& aim : dailyEvents[event["Daily_Type"].toInt() - 13]["Aims"].toQString().split(';'))
            for (int left = aim.section(',', 1).toInt(); left > 0 && cell < 63; ++cell) {
                const QString put = QString("put %1 %2 %3").arg(aim.section(',', 0, 0));
                left -= player.refused(put.arg(cell % 7 + 1).arg(cell / 7 + 1)).isEmpty();
            }
        return true;
    }
    void HaveWorked() // as if the player had worked on the day's goals
    {
        Store saved(player.file("store.sqlite"));
        Json goals = Json::parse(saved.get("SaveKey_DailyTaskData").value_or("").mid(1));
        for (const char* count : { "spendGems", "spendCoins", "spendEnergy", "mergeCount" })
            goals.set(count, "500");
        goals.set("weekPoint", "500");
        saved.set("SaveKey_DailyTaskData", 't' + QByteArray::fromStdString(goals.write()));
        FillAlbum(saved);
    }
    void FillAlbum(Store& saved) // fills two pages, which may still lack a card
    {
        const char* key = "SaveKey_CollectCard";
        Json album = Json::parse(saved.get(key).value_or("").mid(1)), cards = Json::Object();
        given.cards -= cardsIn(album);
        for (const char* page : { "Sky", std::array { "Band", "Play" }[Below(2)] })
            for (int card = Below(4) ? 2 : 1; card <= 9; ++card)
                cards.set(std::string("Season1_") + page + '_' + std::to_string(card), 1);
        album.set("totalCards", cards.write());
        album.set("claimProgress", "{}");
        album.set("score", 100);
        given.cards += cardsIn(album);
        events.album = album;
        saved.set(key, 't' + QByteArray::fromStdString(album.write()));
    }
    static int cardsIn(const Json& album)
    {
        int count = moneyIn(album["jokeyCard"]).cards;
        const Json cards = Json::parse(album["totalCards"].toText());
        for (const auto& [card, copies] : cards.object())
            count += int(copies.toInt());
        return count;
    }
    void SeeMidnight()
    {
        const auto note = [this] {
            events.NoteGoals(player.ask("mmGetStringValue", { "SaveKey_DailyTaskData", "" }).toQString());
        };
        note();
        player.clock = QString("2026-03-%1T00:00:01Z").arg(++day, 2, 10, QChar('0'));
        player.command("clock " + player.clock + ' ' + player.clock);
        player.wait(0);
        note();
    }
    bool Reach(const QString& place, int patience)
    {
        for (int tries = 0; !Touch(place); ++tries) {
            if (tries == patience)
                return false;
            player.refused(QString("touch ")
                + (tries % 2
                        ? "close"
                        : std::array { "collect", "UIPanel_Merge/home", "claim", "open", "choose" }[tries / 2 % 5]));
            player.wait(.7);
        }
        if (place.endsWith("/code") && player.sees("UIPanel_RewardCode/code"))
            for (const char* key : { "L", "A", "M", "P" })
                player.command(QString("key ") + key);
        return true;
    }

    std::mt19937 chance { uint(qEnvironmentVariableIntValue("VANTOREL_SEED")) };
    QList<QStringList> waysLeft;
    Json items, starChests, levelChests, dailyEvents;
    int day = 1;
    Money given;
};
}

TEST(Hurry, IsPaidForEverythingOnce)
{
    Hurry hurry;
    hurry.player.start(); // the tailor counts an album from its second start on
    hurry.player.comeHome();
    hurry.player.kill();
    const Money start = hurry.Unexplained();
    for (int life = 0; life < 25 || !hurry.HasHadEnough(); ++life) {
        ASSERT_LT(life, 100) << hurry.finds << " finds, " << hurry.chests << " chests, " << hurry.codes << " codes, "
                             << hurry.events.pages << " pages, " << hurry.messages.size() << " messages, "
                             << hurry.fromEvents.coins << " coins";
        hurry.PlayUntilKilled();
        ASSERT_EQ(hurry.Unexplained(), start) << "in life " << life;
    }
    EXPECT_EQ(hurry.codes, 1);
}
