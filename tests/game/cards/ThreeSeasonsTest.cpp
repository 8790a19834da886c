// Three seasons of collecting at random: packs, jokers, prizes and the star shop, while the phone's clock is wrong for
// a time, seasons end in play and the game is killed at any moment. The test keeps a book of its own. After each step
// the saved album, what it shows, the purse and the bag must agree with that book.
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "engine/run/Random.h"
#include "game/cards/CollectCardShopConfig.h"
#include "game/cards/module/CollectCardSystem_Vorl.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "tests/game/cards/CardPhone.h"
#include "ui/panels/UISystem.h"
#include <random>

static constexpr qint64 minute = 60'000, day = 1440 * minute;

struct Book {
    int season = -1; // 0: the first season
    bool isOver = false;
    QMap<QString, int> cards, packs;      // packs: those that the season's end took from the bag
    QList<QString> news, jokers, claimed; // jokers: kind and time, the oldest first
    int stars = 0;

    void Members(auto& member)
    {
        member("season", season);
        member("isOver", isOver);
        member("cards", cards);
        member("packs", packs);
        member("news", news);
        member("jokers", jokers);
        member("claimed", claimed);
        member("stars", stars);
    }
};

struct ThreeSeasons : CardPhoneTest, testing::WithParamInterface<int> {
    static constexpr int cycle = 20;
    const int days = GetParam() % 2 ? cycle : cycle - 2; // with an even parameter there is a pause between two seasons
    const QDateTime first = timeFrom("2026-03-01T00:00:00Z");
    qint64 time = first.addSecs(3600).toMSecsSinceEpoch(); // the true time; the phone's clock may be wrong
    std::mt19937 dice { uint(GetParam()) };
    Book book, lastBook; // lastBook: of the season before, or of one that only a wrong clock has begun
    bool isRunning = false;
    UIRequest note; // tells that a season has ended; the next one begins when the player closes this note
    QDateTime opened;
    QStringList told; // complete pages that the game has told of since its start

    ThreeSeasons()
    {
        setSeason("Season1", "2026-03-01", days, cycle);
        setClocks(time);
        begin();
        atFirst = held();
    }
    int below(int end) { return int(dice() % end); }
    bool oneIn(int n) { return !below(n); }

    void begin() override
    {
        chance().seed(dice());
        told.clear();
        const Goods owedBefore = owedIn(phone.now);
        CardPhoneTest::begin();
        album().groupCompleted.listen(nullptr, [this](const QString& group) {
            EXPECT_FALSE(told.contains(group)) << group.toStdString() << " is told twice";
            told << group;
        });
        book = Quelto::JsonUtil::Deserialize<Book>(SaveUtils::GetString("book"));
        lastBook = Quelto::JsonUtil::Deserialize<Book>(SaveUtils::GetString("lastBook"));
        isRunning = false;
        note = {};
        hasClosedNote();
        lookAtSeason(owedBefore, true);
    }

    // ---- What the rules say

    static bool isCard(const QString& goods) { return goods.startsWith("Season") || goods.startsWith("Joker"); }
    static Goods owedIn(const Phone::Values& saved)
    {
        Goods all;
        const Json parcels = Json::parse(saved["OwedRewards"].toString().toUtf8());
        for (const Json& parcel : parcels.array())
            for (const Json& reward : parcel["rewards"].array())
                all[reward["name"].toQString()] += reward["num"].toInt();
        return all;
    }
    bool isComplete(const QString& group) const
    {
        return std::ranges::all_of(
            album().Group(group)->cardList, [this](auto* card) { return book.cards.contains(card->cardName); });
    }
    static Rewards prize(const QString& group)
    {
        Rewards prize;
        const Json all = remoteValues()["collectCardReward"];
        for (const Json& one : all[group.toStdString()].array())
            prize << MergeRewardItem { one["name"].toQString(), int(one["num"].toInt()) };
        return prize;
    }
    void claim(const QString& group)
    {
        EXPECT_FALSE(book.claimed.contains(group));
        book.claimed << group;
        promise(prize(group));
    }
    bool isAlbumComplete() const
    {
        return std::ranges::all_of(
            album().Groups(), [this](auto* group) { return book.claimed.contains(group->groupName); });
    }

    void lookAtSeason(const Goods& owedBefore, bool mayBegin)
    {
        const QDateTime now = TimeManager::ServerUtcNow();
        const qint64 since = first.msecsTo(now);
        const int season = since > 0 ? int(since / (cycle * day)) : -1;
        const bool isOpen = season >= 0 && since % (cycle * day) < days * day;
        if (book.season >= 0 && !(isOpen && season == book.season))
            endSeason(owedBefore, since);
        if (mayBegin && isOpen && !(isRunning && season == book.season)) {
            if (season != book.season) {
                std::swap(book, lastBook);
                told.clear();
            }
            if (season != book.season)
                book = { .season = season };
            book.isOver = false;
            for (const auto& [name, count] : std::exchange(book.packs, {}).asKeyValueRange())
                promise({ { name, count } });
            opened = now;
        }
        isRunning = isOpen && season == book.season && (isRunning || mayBegin);
    }
    void endSeason(const Goods& owedBefore, qint64 since)
    {
        if (since > book.season * cycle * day && !std::exchange(book.isOver, true)) {
            const Goods all = promised();
            for (const auto& [name, count] : all.asKeyValueRange())
                // Packs in a popup stay there.
                if (const int left = int(count - owedBefore[name]); isCard(name) && left) {
                    book.packs[name] = left;
                    promise({ { name, -left } });
                }
        }
        for (const auto* group : album().Groups())
            if (isComplete(group->groupName) && !book.claimed.contains(group->groupName))
                claim(group->groupName);
        if (isAlbumComplete() && !book.claimed.contains("final"))
            claim("final");
    }

    bool hasClosedNote()
    {
        const auto* panel = UISystem::Instance().TryGetUIOnlyOpen("UIPanel_LoginTip");
        const auto last = std::exchange(note, panel ? panel->UIPanelData : nullptr);
        return last && last != note;
    }
    void lookAtNote()
    {
        if (hasClosedNote())
            lookAtSeason(owed(), true);
    }

    static bool isValid(const QString& joker) { return lasts(joker, TimeManager::ServerUtcNow()); }
    static bool lasts(const QString& joker, const QDateTime& now)
    {
        return joker.section(' ', 1).toLongLong() + day / 1000 > now.toSecsSinceEpoch();
    }
    void gainCard(const QString& card)
    {
        if (card.startsWith("Joker"))
            book.jokers << QString("%1 %2").arg(card).arg(TimeManager::ServerUtcNow().toSecsSinceEpoch());
        else if (++book.cards[card] == 1 && !book.news.contains(card))
            book.news << card;
    }

    // ---- What the game says

    void compare()
    {
        EXPECT_EQ(album().IsRunning(), isRunning);
        Goods due = promised();
        due += atFirst;
        due["Coins_2"] = held()["Coins_2"]; // the day's event pays these
        EXPECT_EQ(held(), due);
        if (book.season < 0)
            return;
        const Json record = Json::parse(SaveUtils::GetString("SaveKey_CollectCard").toUtf8());
        const auto part = [&](const char* name) { return Json::parse(record[name].toText()); };
        EXPECT_EQ(Quelto::FromJson<decltype(book.cards)>(part("totalCards")), book.cards);
        EXPECT_EQ(Quelto::FromJson<QList<QString>>(part("newCard")), book.news);
        EXPECT_EQ(record["score"].toInt(), book.stars);
        EXPECT_EQ(record["claimFinal"].toBool(), book.claimed.contains("final"));
        EXPECT_EQ(part("jokeyCard").array().size(), book.jokers.size());
        for (const auto* group : album().Groups())
            EXPECT_EQ(part("claimProgress")[group->groupName.toStdString()].toBool(),
                book.claimed.contains(group->groupName));
        if (!isRunning)
            return;
        EXPECT_EQ(album().Found(), book.cards.size());
        EXPECT_EQ(album().HasJokeyCard(), std::ranges::any_of(book.jokers, isValid));
        EXPECT_EQ(album().curScore(), book.stars);
    }
    Goods atFirst;

    // ---- What the player does

    void openPack() // does nothing if the bag has no such pack
    {
        auto& bag = RewardBoxManager::Instance();
        const QString pack = QString("Season_Pack%1").arg(1 + below(5));
        const bool hasIt = held()[pack] > owed()[pack];
        const auto cards = album().OpenCardPackage(pack, [&] {
            return bag.ReduceRewardItem(MergeLevelType::mainLine, { pack, 1 });
        });
        EXPECT_EQ(!cards.isEmpty(), isRunning && hasIt);
        if (!cards.isEmpty())
            promise({ { pack, -1 } });
        for (const QString& card : cards)
            gainCard(card);
        if (!oneIn(5)) // one game in five is closed before the player has seen all cards
            album().CheckCompleteGroupByOpenPackage();
    }
    void spendJoker()
    {
        const bool isGold = oneIn(2);
        const auto* group = album().Groups()[below(6)];
        const auto* card = group->cardList[below(9)];
        const QString kind = isGold ? "Joker_GoldenCard " : "Joker_Card ";
        const auto isOfKind = [&](const QString& joker) { return joker.startsWith(kind) && lasts(joker, opened); };
        const auto joker = std::ranges::find_if(book.jokers, isOfKind);
        const bool may = isRunning && (isGold || !card->isGold)
            && std::ranges::any_of(book.jokers, [&](auto& one) { return isOfKind(one) && isValid(one); });
        EXPECT_EQ(album().ExchangeJokeyToCard(isGold, card->cardName), may);
        if (may) {
            book.jokers.erase(joker);
            gainCard(card->cardName);
        }
    }
    void claimPrizes()
    {
        for (const auto* group : album().Groups()) {
            const QString& name = group->groupName;
            const bool may = isRunning && isComplete(name) && !book.claimed.contains(name);
            EXPECT_EQ(album().ClaimGroupReward(name, {}), may);
            EXPECT_FALSE(album().ClaimGroupReward(name, {}));
            if (may)
                claim(name);
        }
        const bool may = isRunning && isAlbumComplete() && !book.claimed.contains("final");
        EXPECT_EQ(album().ClaimFinalReward({}), may);
        if (may)
            claim("final");
    }
    void changeSpareCards()
    {
        for (const auto* card : album().Groups()[below(6)]->cardList) {
            const bool may = isRunning && book.cards.value(card->cardName) > 1;
            EXPECT_EQ(album().ChangeCardToScore(card->cardName), may);
            if (may) {
                --book.cards[card->cardName];
                book.stars += card->rarity;
            }
        }
    }
    void buyForStars()
    {
        const QString id = QString::number(1 + below(6));
        const auto& offer = *CollectCardShopConfig::Find(id);
        const bool may = isRunning && book.stars >= offer.cost;
        EXPECT_EQ(CollectCardSystem_Vorl::Instance().TryBuyCardShopItem(id, {}), may);
        if (may) {
            book.stars -= offer.cost;
            if (const QString& goods = offer.rewardList[0].name; goods.startsWith("Joker"))
                gainCard(goods); // a joker goes to the album at once, and its panel opens
            else
                promise(offer.rewardList);
        }
    }
    void getWholePage() // card by card, as from the team
    {
        for (const auto* card : album().Groups()[below(6)]->cardList) {
            album().AddCardByNameAndCount(card->cardName, 1);
            if (isRunning)
                gainCard(card->cardName);
        }
    }
    void getJoker()
    {
        const QString joker = oneIn(2) ? "Joker_Card" : "Joker_GoldenCard";
        GameManager::Instance().GiveRewardItem({ { joker, 1 } }, "test", RewardPopup());
        if (isRunning)
            gainCard(joker);
        else
            promise({ { joker, 1 } }); // the joker lies in the bag until there is an album
    }

    void passTime(qint64 ms)
    {
        frame();
        lookAtNote();
        const Goods owedBefore = owedIn(phone.now);
        time += ms;
        setClocks(clocks().server.now() + ms);
        run(1.1);
        lookAtSeason(owedBefore, hasClosedNote());
    }
    void startAgain(qint64 pause)
    {
        time += pause;
        setClocks(time + (oneIn(4) ? below(60) - 30 : 0) * day);
        restart(phone.landed);
    }
};
INSTANTIATE_TEST_SUITE_P(, ThreeSeasons, testing::Range(0, 8));

TEST_P(ThreeSeasons, NothingIsLostOrPaidTwice)
{
    while (time < first.addDays(3 * cycle + 1).toMSecsSinceEpoch() && !HasFailure()) {
        const int what = below(20);
        SCOPED_TRACE(
            testing::Message() << "step " << what << " on " << TimeManager::ServerUtcNow().toString().toStdString());
        switch (what) {
        case 0:
        case 1: {
            const MergeRewardItem packs { QString("Season_Pack%1").arg(1 + below(5)), 1 + below(4) };
            GameManager::Instance().GiveRewardItem(packs, "test", {});
            promise({ packs });
            break;
        }
        case 2:
            getJoker();
            break;
        case 3:
        case 4:
            spendJoker();
            break;
        case 5:
            getWholePage();
            break;
        case 6:
            changeSpareCards();
            break;
        case 7:
            buyForStars();
            break;
        case 8: {
            const QString page = album().Groups()[below(6)]->groupName;
            album().TrySetCardNotNew(page);
            if (isRunning)
                book.news.removeIf([&](const QString& card) { return card.startsWith(page); });
            break;
        }
        case 9: // what lies in a popup is given
            UISystem::Instance().HideAllUI();
            run(1);
            lookAtNote();
            break;
        case 10:
            passTime(below(3000) * minute);
            break;
        case 11: // the game ends, and begins again later
            if (!oneIn(3))
                frame();
            startAgain(oneIn(20) ? below(15) * day : below(3000) * minute);
            break;
        case 12:
            if (oneIn(4))
                claimPrizes();
            break;
        default:
            for (int packs = 1 + below(4); packs > 0; --packs)
                openPack();
        }
        SaveUtils::SetString("book", Quelto::JsonUtil::Serialize(book));
        SaveUtils::SetString("lastBook", Quelto::JsonUtil::Serialize(lastBook));
        compare();
        if (oneIn(3)) {
            frame();
            lookAtNote();
        }
    }
}
