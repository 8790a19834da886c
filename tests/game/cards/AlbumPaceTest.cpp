// How fast the album fills with what the tables give: whoever looks in twice a day has most of its pages in the end, an
// hour a day is enough for all with some luck, and nobody has it in a week.
#include "engine/run/Random.h"
#include "game/board/model/ProducerDraw.h"
#include "game/cards/CollectCardShopConfig.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/module/CollectCardSystem_Vorl.h"
#include "game/events/signin/SignInSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/orders/SpecialOrdersManager.h"
#include "native/services/RemoteValues.h"
#include "sdk/core/time/ServerClock.h"
#include "tests/support/Boards.h"

struct AlbumPace : BoardTest {
    struct Player {
        const char* name;
        int energy;          // spent each day
        int events;          // won each week
        Rewards bought = {}; // bought each week
    };

    static CollectCardSystem& album() { return CollectCardSystem::Instance(); }

    void BeginSeason()
    {
        run(.1);
        SaveUtils::DeleteAll();
        setClocks("2026-03-02T10:00:00Z");
        restartGame();
        Quelto::ServerClock::Instance().RequestTime();
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 20 } });
        CollectCardSystem_Vorl::Instance().InitCollectCardSystem();
        SignInSystem::Instance().Init();
        ASSERT_TRUE(album().IsRunning());
        pages.clear();
        cards = left = 0;
    }

    void PlayDay(const Player& player)
    {
        const int weekday = (day - 1) % 7 + 1;
        OpenPacksFrom("ToolBox_4", player.energy);
        const QString chest = remote["daily_goals_" + std::to_string(weekday)]["final_reward"]["name"].toQString();
        OpenPacksFrom(chest, MergeItemDefinition::Find(chest)->CanSpawnCountByOneCharge);
        Open(SignInSystem::Instance().FreeRewards(weekday));
        if (weekday <= player.events)
            Open({ { "Season_Pack1", 1 } });
        if (weekday == 7)
            Open(player.bought);
        ServeCollectors(player.energy / 5);
        BuyJokers();
    }
    void ServeCollectors(int energy) // `energy` is what today adds to `left`
    {
        auto& collectors = SpecialOrdersManager::Instance();
        collectors.TryShowSpecialOrder();
        left += energy;
        while (const auto* order = collectors.Order(SpecialOrderData::Normal)) {
            int cost = 0;
            for (const auto& item : order->NeedItems)
                cost += MergeItemDefinition::Find(item.name)->BatterPassExp;
            if (cost > left)
                break;
            left -= cost;
            Open(order->RewardItems);
            collectors.TryRefreshOrderTask(collectors.IdOf(*order));
        }
    }
    void OpenPacksFrom(const QString& producer, int times)
    {
        const auto item = MergeItemData::Create(producer);
        for (int i = 0; i < times; ++i)
            Open({ FindItemFromPool(*item) });
    }
    void Open(const Rewards& rewards)
    {
        for (const auto& reward : rewards)
            for (int i = 0; i < reward.num && album().Pack(reward.name); ++i)
                for (const QString& card : album().OpenCardPackage(reward.name, [] { return true; })) {
                    ++cards;
                    album().ChangeCardToScore(card);
                    Claim(card);
                }
    }
    void Claim(const QString& card)
    {
        const QString page = album().Card(card)->groupName;
        if (album().ClaimGroupReward(page, {})) {
            pages << day;
            Open(album().RewardsOf(page));
        }
    }
    // For pages that lack one card or two.
    void BuyJokers()
    {
        for (const auto* page : album().Groups())
            for (const auto* card : page->cardList)
                if (!album().Has(card->cardName) && album().Found(*page) >= page->cardList.size() - 2
                    && album().SpendScore(PriceOf(card->isGold ? "Joker_GoldenCard" : "Joker_Card"))) {
                    album().AddCardByNameAndCount(card->cardName, 1);
                    Claim(card->cardName);
                }
    }
    static int PriceOf(const QString& joker)
    {
        for (const auto* offer : CollectCardShopConfig::Shown())
            if (offer->rewardList[0].name == joker)
                return offer->cost;
        return 0;
    }

    const Json remote = remoteValues();
    int day = 0, cards = 0;
    int left = 0;     // energy that the player still has for collectors
    QList<int> pages; // for each complete page, the day on which it was completed
};

// "build/t_game_cards --gtest_filter=AlbumPace.*" prints on which days the pages were complete.
TEST_F(AlbumPace, APageInTheFirstWeeksAndAllOfThemWithLuckInTheLast)
{
    constexpr int seasons = 10, pagesOfAlbum = 6;
    const struct {
        Player player;
        double firstPage;    // the latest day for the first page, on average
        double fewest, most; // pages in the end
    } expected[] {
        { { "two visits", 230, 2 }, 12, 3.4, 4.7 },
        { { "an hour", 480, 7 }, 7, 5, 5.9 },
        { { "buys now and then", 650, 7, { { "Season_Pack4", 1 }, { "Season_Pack5", 1 } } }, 6, 5.5, 6 },
    };
    for (const auto& [player, firstPage, fewest, most] : expected) {
        SCOPED_TRACE(player.name);
        double days[pagesOfAlbum] {};
        int times[pagesOfAlbum] {}, found = 0, drawn = 0;
        for (int season = 0; season < seasons; ++season) {
            BeginSeason();
            chance().seed(season);
            const auto last = album().startTime().daysTo(album().EndTime());
            for (day = 1; day <= last; ++day)
                PlayDay(player);
            for (int i = 0; i < pages.size(); ++i) {
                days[i] += pages[i];
                ++times[i];
            }
            found += int(pages.size());
            drawn += cards;
            EXPECT_FALSE(pages.size() == pagesOfAlbum && pages.last() <= 7);
        }
        const double average = double(found) / seasons;
        std::printf("%-18s %d cards, %.1f pages, complete on day", player.name, drawn / seasons, average);
        for (int i = 0; i < pagesOfAlbum && times[i]; ++i)
            std::printf(" %.0f (%d of %d)", days[i] / times[i], times[i], seasons);
        std::puts("");
        EXPECT_LE(days[0] / times[0], firstPage);
        EXPECT_GE(average, fewest);
        EXPECT_LE(average, most);
    }
}
