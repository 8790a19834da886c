// The festivals: their fifteen days, the orders on their boards, and that each of their gifts comes once.
#include "app/savegame/PlayerFirestoreData.h"
#include "app/start/Features.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/menu/pages/HomeFeature.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/saving/SaveUtils.h"
#include "tests/support/PhoneGame.h"

using L = MergeLevelType;
using enum RewardLadder::Side;

struct FestivalTest : PhoneGameTest {
    FestivalTest()
    {
        setTables(Json::Object {
            { "MergeFestival", Json::parse(R"([
                {"ID":"1","ActivityType":"Festival1","Aim1":"Pumpkin_7,2","Reward1":"Points,10","Reward2":"points,5","Next":"2;3"},
                {"ID":"2","ActivityType":"Festival1","Aim1":"Pumpkin_7,1","Reward1":"Points,45","Reward2":"coins,20"},
                {"ID":"3","ActivityType":"Festival1","Aim1":"Pumpkin_7,1","Reward1":"Points,230","Next":"2;4"},
                {"ID":"4","ActivityType":"Festival1","Aim1":"Pumpkin_7,1","Reward1":"Points,10"},
                {"ID":"5","ActivityType":"Festival4","Aim1":"Pumpkin_7,1","Reward1":"Points,290","Next":"6"},
                {"ID":"6","ActivityType":"Festival4","Aim1":"Pumpkin_7,1","Reward1":"Points,10"}
            ])") },
            { "MergeFestivalReward", Json::parse(R"([
                {"ActivityType":"Festival1","CountPoints":"60","Reward1":"DynamicReward_2,1,","Reward2":"RewardBox,1,"},
                {"ActivityType":"Festival1","CountPoints":"15","Reward1":"coins,100,","Reward2":"gems,30,rare"},
                {"ActivityType":"Festival1","CountPoints":"290","Reward1":"coins,100","Reward2":"MainBG_F01,1,rare"},
                {"ActivityType":"Festival1","CountPoints":"300","Reward1":"nobody knows it,1,","Reward2":"energy,5,"}
            ])") },
        });
        newPhone = phone.landed;
        startOn("2027-10-25T10:00:00Z");
    }
    void begin() override
    {
        loadGame();
        OwedRewards::Instance().GiveAll();
        connect();
    }
    void startOn(const char* time)
    {
        setClocks(time);
        startAgain();
    }
    void startAgain()
    {
        phone.Land();
        restart(phone.landed);
    }
    static FestivalSystem& festivals() { return FestivalSystem::Instance(); }
    static int points() { return festivals().ReturnCurScore(L::halloween); }
    static bool serve(const char* order, L board = L::halloween)
    {
        for (int i = 0; i < 2; ++i)
            MergeLevelManager::Instance().Find(board)->storePackList.insert(MergeItemData::Create("Pumpkin_7"));
        return festivals().CompleteTask(board, order).has_value();
    }
    static QString orders(L board = L::halloween)
    {
        QStringList ids;
        for (const auto& order : festivals().Open(board))
            ids << order.id;
        return ids.join(' ');
    }
    static bool claim(int step, RewardLadder::Side side)
    {
        return festivals().ClaimReward(L::halloween, step, side, {});
    }
    static Rewards gift(int step, RewardLadder::Side side)
    {
        for (const auto& one : festivals().Track(L::halloween).steps)
            if (one.key == step)
                return one.rewards[side];
        return {};
    }
    Phone::Values newPhone;
    static HomeFeature& button() { return *std::ranges::find(HomeFeature::All(), "festival", &HomeFeature::name); }
};

TEST_F(FestivalTest, EachHasItsFifteenDaysByTheDevicesClock)
{
    const std::pair<const char*, L> moments[] {
        { "2026-12-20T00:00:00Z", L::none },
        { "2026-12-20T00:00:00.001Z", L::christmas },
        { "2027-01-04T00:00:00Z", L::christmas },
        { "2027-01-04T00:00:00.001Z", L::none },
        { "2027-02-11T00:00:00Z", L::newYear },
        { "2027-02-11T00:00:00.001Z", L::lover },
        { "2027-10-25T10:00:00Z", L::halloween },
        { "2027-12-04T10:00:00Z", L::thanksgiving },
        { "2028-10-25T10:00:00Z", L::none },
    };
    for (const auto& [time, board] : moments) {
        clocks().device.set(QDateTime::fromString(time, Qt::ISODateWithMs).toMSecsSinceEpoch());
        EXPECT_EQ(GetName(festivals().OpenFestival()), GetName(board)) << time;
        EXPECT_EQ(button().isOpen(), board != L::none) << time;
    }
}

TEST_F(FestivalTest, AnOrderPaysItsPointsAndOpensOthers)
{
    EXPECT_EQ(orders(), "1");
    EXPECT_FALSE(festivals().CompleteTask(L::halloween, "1")) << "nothing is there";
    const int coins = Currencies::Instance().Coins();
    EXPECT_TRUE(serve("1"));
    EXPECT_EQ(MergeLevelManager::Instance().ReturnItemNumByPrefabName("Pumpkin_7", L::halloween), 0);
    EXPECT_EQ(points(), 15);
    EXPECT_FALSE(serve("1"));
    EXPECT_FALSE(serve("4"));
    EXPECT_EQ(orders(), "2 3");
    EXPECT_TRUE(serve("3"));
    EXPECT_EQ(orders(), "2 4") << "what was open already isn't asked for twice";
    EXPECT_TRUE(serve("2"));
    EXPECT_EQ(Currencies::Instance().Coins(), coins + 20);
    startAgain();
    EXPECT_EQ(points(), 290);
    EXPECT_EQ(orders(), "4");

    startOn("2027-11-04T00:00:01Z");
    EXPECT_EQ(orders(), "");
    EXPECT_FALSE(serve("4"));
    EXPECT_FALSE(festivals().IsOpen(L::halloween));
}

TEST_F(FestivalTest, AnOrderForWhatThisGameDoesntKnowCanBeServedAndNotForNothing)
{
    setTables(Json::Object { { "MergeFestival", Json::parse(R"([
        {"ID":"1","ActivityType":"Festival1","Aim1":"Spaceship_1,2","Aim2":"Pumpkin_7,1","Reward1":"Points,10","Next":"2"},
        {"ID":"2","ActivityType":"Festival1","Aim1":"Spaceship_1,2","Aim2":"Spaceship_2,1","Reward1":"Points,10"}
    ])") } });
    startAgain();
    const auto wanted = [] { return festivals().Open(L::halloween).value(0).needItemList; };
    EXPECT_EQ(wanted(), (Rewards { { "Pumpkin_7", 1 } }));
    EXPECT_TRUE(serve("1"));
    EXPECT_EQ(wanted(), (Rewards { { "Pumpkin_6", 1 } })) << "the best that lies in the new board's webs";
    EXPECT_FALSE(serve("2"));
    MergeLevelManager::Instance().Find(L::halloween)->storePackList.insert(MergeItemData::Create("Pumpkin_6"));
    EXPECT_TRUE(serve("2"));
}

TEST_F(FestivalTest, PointsOfALetterCountForTheFestivalThatRunsOrTheNextOne)
{
    const auto give = [](int points) { GameManager::Instance().GiveRewardItem({ "points", points }, "mail", {}); };
    give(7);
    EXPECT_EQ(points(), 7);
    startOn("2027-11-04T00:00:01Z");
    give(8);
    startAgain();
    startOn("2027-11-21T10:00:00Z");
    startAgain();
    EXPECT_EQ(points(), 7);
    EXPECT_EQ(festivals().ReturnCurScore(L::thanksgiving), 8);
}

TEST_F(FestivalTest, EachGiftIsClaimedOnce)
{
    serve("1");
    EXPECT_EQ(button().news(), "!");
    const Goods before = held();
    for (const bool first : { true, false }) {
        EXPECT_EQ(claim(15, Free), first);
        EXPECT_FALSE(claim(15, Paid)) << "it isn't bought";
        EXPECT_FALSE(claim(60, Free)) << "it isn't reached";
        startAgain();
    }
    EXPECT_EQ(button().news(), "");
    Goods expected = before;
    expected.Add({ { "coins", 100 } });
    EXPECT_EQ(held(), expected);

    Currencies::Instance().Add(CurrencyID::Gems, 1000, "");
    EXPECT_TRUE(festivals().BuyGemReward(L::halloween));
    serve("3");
    serve("2");
    const Rewards wanted = gift(60, Free), box = gift(60, Paid);
    startAgain();
    EXPECT_EQ(gift(60, Free), wanted) << "what was shown is given";
    EXPECT_EQ(gift(60, Paid), box);
    EXPECT_EQ(festivals().GetRewardItem(L::halloween, 5), gift(15, Paid) + gift(60, Paid) + gift(290, Paid))
        << "its stall shows no energy";
    expected = held();
    expected.Add({ wanted.value(0), box.value(0), { "gems", 30 } });
    for (const int step : { 15, 60, 290, 300 })
        for (const bool first : { true, false }) {
            EXPECT_EQ(claim(step, Free), first && step == 60) << step;
            EXPECT_EQ(claim(step, Paid), first && step < 300) << step;
        }
    EXPECT_EQ(held(), expected);
    EXPECT_EQ(ChooseSkinSystem::Instance().curSkinName(), "halloween_Skin");
    EXPECT_TRUE(festivals().IsOpen(L::halloween));
    serve("4");
    EXPECT_TRUE(claim(300, Paid));
    EXPECT_FALSE(festivals().IsOpen(L::halloween)) << "there is nothing left to do";
}

TEST_F(FestivalTest, TheLuxurySideIsPaidForOnceAndInTime)
{
    auto& wallet = Currencies::Instance();
    wallet.Spend(CurrencyID::Gems, wallet.Gems(), "");
    EXPECT_FALSE(festivals().BuyGemReward(L::halloween));
    wallet.Add(CurrencyID::Gems, 1000, "");
    setClocks("2027-11-04T00:00:01Z"); // the festival is over, but its panel may still be open
    EXPECT_FALSE(festivals().BuyGemReward(L::halloween));
    setClocks("2027-11-03T23:59:00Z");
    EXPECT_TRUE(festivals().BuyGemReward(L::halloween));
    EXPECT_FALSE(festivals().BuyGemReward(L::halloween));
    EXPECT_EQ(wallet.Gems(), 1000 - FestivalSystem::GemCost());
    EXPECT_GT(FestivalSystem::GemCost(), 0);
    startAgain();
    EXPECT_TRUE(festivals().ChickGemBuy(L::halloween));
}

TEST_F(FestivalTest, WhatThisGameCantGiveIsNotSoldAndWaitsForOneThatCan)
{
    const auto setLuxury = [this](const char* gift) {
        const Json::Array rows { Json::Object { { "ActivityType", "Festival1" }, { "CountPoints", 10 },
                                     { "Reward1", "coins,100," }, { "Reward2", "gems,30," } },
            Json::Object { { "ActivityType", "Festival1" }, { "CountPoints", 15 }, { "Reward2", gift } } };
        setTables(Json::Object { { "MergeFestivalReward", rows } });
        startAgain();
    };
    Currencies::Instance().Add(CurrencyID::Gems, 1000, "");
    setLuxury("Spaceship_1,1,");
    EXPECT_FALSE(festivals().BuyGemReward(L::halloween));
    setLuxury("Pumpkin_5,1,");
    EXPECT_TRUE(festivals().BuyGemReward(L::halloween));
    festivals().AddScore(L::halloween, 15);

    setLuxury("Spaceship_1,1,"); // the table is newer than the game
    Goods expected = held();
    expected.Add({ { "coins", 100 }, { "gems", 30 } });
    startOn("2027-11-05T10:00:00Z");
    EXPECT_EQ(held(), expected);
    expected.Add({ { "Pumpkin_5", 1 } });
    for (int i = 0; i < 2; ++i) {
        setLuxury("Pumpkin_5,1,");
        EXPECT_EQ(held(), expected);
    }
}

TEST_F(FestivalTest, WhatWasReachedAndNotClaimedIsGivenAfterIt)
{
    for (const char* order : { "1", "2" })
        serve(order);
    Currencies::Instance().Add(CurrencyID::Gems, 1000, "");
    festivals().BuyGemReward(L::halloween);
    claim(15, Free);
    Goods expected = held();
    expected.Add({ { "gems", 30 }, gift(60, Free).value(0), gift(60, Paid).value(0) });
    startOn("2027-11-05T10:00:00Z");
    for (int i = 0; i < 2; ++i) // killed before the popup was opened
        startAgain();
    EXPECT_EQ(held(), expected);
}

TEST_F(FestivalTest, ItsBagIsEmptiedOnceItsBoardWasClosedOnTwoDays)
{
    const auto takeOut = [] { return RewardBoxManager::Instance().TakeOutOfClosed().value(L::halloween); };
    RewardBoxManager::Instance().AddRewardItem(L::halloween, { "CoinChest", 2 });
    for (const char* day : { "2027-11-05T10:00:00Z", "2027-10-26T10:00:00Z", "2027-11-06T10:00:00Z" }) {
        startOn(day); // the first date was a wrong clock's
        for (int i = 0; i < 2; ++i)
            EXPECT_TRUE(takeOut().isEmpty()) << day;
    }
    startOn("2027-11-07T10:00:00Z");
    EXPECT_EQ(takeOut(), (Rewards { { "CoinChest", 2 } }));
}

TEST_F(FestivalTest, ASecondPhoneGoesOn)
{
    const QString atFirst = PlayerFirestoreData::LocalToFirestoreJson();
    Currencies::Instance().Add(CurrencyID::Gems, 1000, "");
    serve("1");
    claim(15, Free);
    festivals().BuyGemReward(L::halloween);
    const QString copy = PlayerFirestoreData::LocalToFirestoreJson();
    const Json block = Json::parse(copy.toUtf8())["festivalDic"];
    EXPECT_EQ(block["halloween"].write(),
        R"({"score":15,"gemBuy":true,"taskIds":["2","3"],"claimIndexs":[15],"gemClaimIndexs":[],)"
        R"("firstDay":"2027-10-20"})");

    restart(newPhone);
    const auto takeOver = [this](const QString& document) {
        PlayerFirestoreData::FirestoreDataToLocalData(Json::parse(document.toUtf8()));
        startAgain();
    };
    takeOver(copy);
    EXPECT_EQ(points(), 15);
    EXPECT_EQ(orders(), "2 3");
    EXPECT_FALSE(claim(15, Free));
    EXPECT_TRUE(claim(15, Paid));
    takeOver(QString(copy).replace("\"festivalDic\"", "\"other\""));
    EXPECT_EQ(points(), 15) << "a copy of an older game has no festivals";
    EXPECT_FALSE(claim(15, Paid));
    takeOver(atFirst);
    EXPECT_EQ(points(), 0);
    EXPECT_FALSE(festivals().ChickGemBuy(L::halloween)) << "the gems are back, too";
}

TEST_F(FestivalTest, PointsNeverTurnNegative)
{
    constexpr int most = std::numeric_limits<int>::max();
    for (int i = 0; i < 2; ++i) {
        festivals().AddScore(L::halloween, most - 5);
        EXPECT_EQ(points(), i ? most : most - 5);
    }
}

TEST_F(FestivalTest, BeginsAnewWithADayInAnotherYearOnceLastYearsGiftsArePaid)
{
    const auto beganOn = [this](const char* firstDay) {
        SaveUtils::SetString("FestivalData", SaveUtils::GetString("FestivalData").replace("2027-10-20", firstDay));
        startAgain();
    };
    const auto onBoard
        = [] { return MergeLevelManager::Instance().ReturnItemNumByPrefabName("Pumpkin_7", L::halloween); };
    Currencies::Instance().Add(CurrencyID::Gems, 1000, "");
    festivals().BuyGemReward(L::halloween);
    serve("1");
    festivals().AddScore(L::halloween, 285);
    claim(15, Free);
    MergeLevelManager::Instance().Find(L::halloween)->storePackList.insert(MergeItemData::Create("Pumpkin_7"));
    Goods expected = held();

    beganOn("2027-10-18");
    EXPECT_EQ(points(), 300) << "its day has only moved";
    EXPECT_EQ(onBoard(), 1);
    EXPECT_EQ(held(), expected);

    expected.Add({ { "gems", 30 }, gift(60, Free).value(0), gift(60, Paid).value(0), { "energy", 5 },
        { "nobody knows it", 1 } });
    SaveUtils::SetDate("Festival_RewardBoxDate", QDateTime({ 2026, 11, 4 }, {}, Qt::UTC));
    beganOn("2026-10-20");
    for (int start = 0; start < 2; ++start) {
        EXPECT_EQ(points(), 0);
        EXPECT_EQ(orders(), "1");
        EXPECT_EQ(onBoard(), 0);
        EXPECT_FALSE(festivals().ChickGemBuy(L::halloween));
        EXPECT_EQ(held(), expected);
        EXPECT_TRUE(ChooseSkinSystem::Instance().ReturnUnLockSkinList().contains("halloween_Skin"));
        startAgain();
    }
}

TEST_F(FestivalTest, ARecordWithoutADayIsOfTheOnlyFestivalThatOlderGamesHad)
{
    serve("1");
    Goods expected = held();
    const QString older = SaveUtils::GetString("FestivalData").remove(R"(,"firstDay":"2027-10-20")");
    for (const int year : { 2027, 2028 }) {
        FestivalSystem::firstDays[L::halloween] = { year, 10, 20 };
        SaveUtils::SetString("FestivalData", older);
        startAgain();
        EXPECT_EQ(points(), year == 2027 ? 15 : 0);
    }
    expected.Add({ { "coins", 100 } });
    EXPECT_EQ(held(), expected) << "the first gift was still owed";
    EXPECT_NE(
        OwedRewards::Instance().GetSaveDataToFirestore().write().find("Pumpkin Night 2027 is over"), std::string::npos)
        << "2028's may be open";
}

TEST_F(FestivalTest, DoesNotBeginAnewIfLastYearsGiftsCouldNotBePaid)
{
    serve("1");
    Goods expected = held();
    expected.Add({ { "coins", 100 } });
    FestivalSystem::firstDays[L::halloween] = { 2028, 10, 20 };
    GameManager::Instance().rewardRoutes.prepend({ [](auto&) -> bool { throw std::runtime_error("no way"); } });
    LoadFair();
    startAgain();
    EXPECT_EQ(points(), 0);
    EXPECT_EQ(held(), expected);
}

TEST_F(FestivalTest, ADamagedRecordCostsOnlyItself)
{
    const struct {
        const char* saved;
        int points;
        const char* orders;
    } cases[] {
        { "", 0, "1" },
        { "{}", 0, "1" },
        { "null", 0, "1" },
        { R"({"halloween":{"score":15,"taskIds":["3"]}})", 15, "3" },
        { R"({"christmas":{"score":15},"halloween":{"score":15,"taskIds":["3"]},"lover":{"sco)", 15, "3" },
        { R"({"christmas":7,"halloween":{"score":15,"taskIds":["3"],"gemBuy":true}})", 15, "3" },
        { R"({"halloween":{"score":15,"taskIds":"3","claimIndexs":{}}})", 15, "3" },
    };
    for (const auto& [saved, had, open] : cases) {
        Quelto::SaveUtils::SetString("FestivalData", saved);
        startAgain();
        EXPECT_EQ(points(), had) << saved;
        EXPECT_EQ(orders(), open) << saved;
        EXPECT_FALSE(festivals().ChickGemBuy(L::christmas)) << "that was another one's: " << saved;
    }
}

TEST_F(FestivalTest, OneDamagedLetterCostsNoLuxurySideAndPaysNothingTwice)
{
    const QString record
        = R"("halloween":{"score":75,"gemBuy":true,"taskIds":["2","3"],"claimIndexs":[15,60],)"
          R"("gemClaimIndexs":[15],"firstDay":"2027-10-20"})",
        other = R"(:{"score":0,"gemBuy":false,"taskIds":[],"claimIndexs":[],"gemClaimIndexs":[],"firstDay":""})";
    for (int letter = 0; letter < record.size(); ++letter) {
        QString text = '{' + QString(record).replace(letter, 1, "#");
        for (const char* board : { "christmas", "lover", "thanksgiving", "newYear" })
            text += ",\"" + QString(board) + '"' + other;
        Quelto::SaveUtils::SetString("FestivalData", text + '}');
        festivals().InitSystem();
        EXPECT_TRUE(festivals().ChickGemBuy(L::halloween)) << qPrintable(text);
        EXPECT_FALSE(festivals().ChickGemBuy(L::christmas)) << qPrintable(text);
        EXPECT_GE(points(), 60) << qPrintable(text);
        EXPECT_FALSE(orders().isEmpty()) << qPrintable(text);
        EXPECT_FALSE(claim(15, Free) || claim(60, Free) || claim(15, Paid)) << qPrintable(text);
        EXPECT_TRUE(claim(60, Paid)) << qPrintable(text);
    }
}

TEST_F(FestivalTest, WhoHadAlmostAllOfHarvestTableGetsItsPictureAfterIt)
{
    const auto has = [] { return ChooseSkinSystem::Instance().ReturnUnLockSkinList().contains("thanksgiving_Skin"); };
    startOn("2027-11-21T10:00:00Z");
    EXPECT_TRUE(ChooseSkinSystem::Instance().ReturnAllSkinList().contains("thanksgiving_Skin")) << "it can be won";
    serve("5", L::thanksgiving);
    startAgain();
    EXPECT_FALSE(has()) << "it can still be claimed";
    startOn("2027-12-05T10:00:00Z");
    EXPECT_TRUE(has());
    EXPECT_EQ(ChooseSkinSystem::Instance().curSkinName(), "chapter00_Skin");
}
