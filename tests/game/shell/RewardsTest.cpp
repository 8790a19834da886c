// Whatever was granted is the player's, once: the sum of all gifts is what the wallet holds.
#include "app/start/Features.h"
#include "app/start/GameTables.h"
#include "base/SaveUtils.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/rewards/UIPanel_ShowRewards.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shell/wallet/InfiniteEnergySystem.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "sdk/core/config/ConfigService.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"
#include <QRegularExpression>

struct RewardsTest : SavedGameTest {
    RewardsTest() { load(); }

    void load()
    {
        Quelto::ConfigService::Initialize(true);
        loop().startSteps(nullptr, LoadAllConfig);
        run(.5);
        PlugInFeatures();
        game().rewardRoutes.prepend({ [](auto& reward) { return reward.name.contains(QRegularExpression("_[1-9]$")); },
            [this](auto& reward, auto&, auto& flight) { bag << qMakePair(reward, flight.levelType); } });
        game().rewardLanded.listen(nullptr, [this](auto& reward, auto) { landed << reward.name; });
        Currencies::Instance().Init();
        OwedRewards::Instance().GiveAll();
        auto* bar = fromText("Item { Repeater { model: 6; Picture { x: 60 + 170 * index; y: 40; width: 96; height: 96;"
                             "source: ['2b50', '26a1', '1fa99', '1f48e', '1f392', '2764-fe0f'][index] } } }");
        const auto places = bar->childItems();
        auto& targets = FlyTargets::Instance();
        targets.exp = places[0], targets.energy = places[1], targets.coins = places[2], targets.gems = places[3];
        targets.board = MergeLevelType::mainLine;
        targets.boardGoods = places[4], targets.love = places[5];
    }
    void restart()
    {
        run(.02); // what the last frame saved has landed
        SavedGameTest::restart();
        load();
    }

    static GameManager& game() { return GameManager::Instance(); }
    static int coins() { return Currencies::Instance().Coins() - 100; } // without those that every player begins with
    static int gems() { return Currencies::Instance().Gems() - 100; }
    static int owed() // how many rewards are in all parcels
    {
        int count = 0;
        const Json saved = OwedRewards::Instance().GetSaveDataToFirestore();
        for (const Json& parcel : saved.array())
            count += int(parcel["rewards"].array().size());
        return count;
    }
    static UIPanel_ShowRewards* popup()
    {
        return UISystem::Instance().IsFirstUI<UIPanel_ShowRewards>("UIPanel_ShowRewards");
    }
    int icons() const // how many icons fly
    {
        return int(UISystem::Instance().GetUIParent(UIShowLayer::Top)->childItems().size());
    }

    QList<QPair<MergeRewardItem, MergeLevelType>> bag;
    QStringList landed;
};

TEST_F(RewardsTest, EachGoesToItsOwnerAtOnce)
{
    const QPointF from = stage().center();
    game().GiveRewardItem(
        { { "COINS", 30 }, { "Gems", 4 }, { "energy", 5 }, { "exp", 30 }, { "needle", 2 }, { "InfiniteEnergy", 60 },
            { "mail_skipAd", 1 }, { "Desserts_2", 3 }, { "coins", 0 }, { "", 5 }, { "coins", -5 } },
        "SignIn", from, { .levelType = MergeLevelType::mainLine });
    const auto& wallet = Currencies::Instance();
    EXPECT_EQ(coins(), 30);
    EXPECT_EQ(gems(), 4);
    EXPECT_EQ(wallet.Energy(), 105);
    EXPECT_EQ(wallet.Needle(), 2);
    EXPECT_EQ(PlayerData::Instance().Experience, 30);
    EXPECT_TRUE(InfiniteEnergySystem::Instance().IsInInfiniteEnergy());
    EXPECT_TRUE(PlayerData::Instance().IsBuyADGift());
    ASSERT_EQ(bag.size(), 1);
    EXPECT_EQ(bag[0].first.num, 3);
    EXPECT_FALSE(owed());
    run(.6);
    picture("rewards-fly");
    run(6);
    EXPECT_EQ(icons(), 0);
    EXPECT_EQ(landed, QStringList({ "Desserts_2", "Desserts_2", "Desserts_2" }));
    EXPECT_TRUE(logged.isEmpty()) << logged.join('\n').toStdString();
}

TEST_F(RewardsTest, AFlightHasAFewIconsAndTakesItsTime)
{
    for (const auto& [num, icons] :
        { std::pair(3, 3), { 299, 5 }, { 300, 7 }, { 4999, 7 }, { 5000, 8 }, { 10000, 10 } })
        EXPECT_EQ(GameManager::FlyingIcons(num), icons) << num;

    int landed = 0;
    const QPointF from(500, 2100);
    game().PlayTweenRewardFly(
        "Icon_Reward_Coins", 3, from - QPointF(0, 10 * Stage::unit - 216), from, [&] { ++landed; });
    run(.99);
    EXPECT_EQ(landed, 0);
    run(.03);
    EXPECT_EQ(landed, 1);
    run(.14);
    EXPECT_EQ(landed, 3);
    game().PlayTweenRewardFly("NoSuchPicture", 3, {}, from, [&] { ++landed; });
    EXPECT_EQ(landed, 4) << "what it brings up to date must not wait for ever";
}

TEST_F(RewardsTest, ThePopupGivesWhatItsButtonCollects)
{
    int done = 0;
    game().GiveRewardItem({ { "coins", 10000 }, { "Desserts_3", 1 }, { "coins", 7 }, { "gems", 7 }, { "exp", 30 },
                              { "InfiniteEnergy", 1800 }, { "Desserts_3", 2 } },
        "Billing", { .isDouble = true, .cb = [&] { ++done; }, .desc = "Thank you for your help!" });
    run(1);
    ASSERT_TRUE(popup());
    picture("rewards-come");
    click(popup()->btnClose);
    run(.7);
    EXPECT_TRUE(popup() && !done && !coins() && owed()) << "it can't be tapped away unseen";
    run(1);
    picture("rewards-popup");
    click(popup()->btnClose);
    click(popup()->btnClose);
    run(.9);
    picture("rewards-collected");
    ASSERT_EQ(bag.size(), 1);
    EXPECT_EQ(bag[0].first, (MergeRewardItem { "Desserts_3", 3 }));
    run(.8);
    EXPECT_EQ(done, 1);
    EXPECT_FALSE(popup());
    EXPECT_GT(coins(), 0);
    EXPECT_LT(coins(), 10007) << "they come one after the other";
    run(3);
    EXPECT_EQ(coins(), 10007);
    EXPECT_EQ(gems(), 7);
    EXPECT_EQ(PlayerData::Instance().Experience, 30);
    EXPECT_TRUE(InfiniteEnergySystem::Instance().IsInInfiniteEnergy());
    EXPECT_FALSE(owed());
    EXPECT_EQ(icons(), 0);
    EXPECT_TRUE(logged.isEmpty()) << logged.join('\n').toStdString();
}

TEST_F(RewardsTest, ACounterMayGoWhileTheyFly)
{
    game().GiveRewardItem({ { "coins", 5 }, { "love", 1 }, { "needle", 1 } }, "mail", stage().center());
    game().GiveRewardItem({ { "gems", 50 } }, "mail");
    run(3);
    click(popup()->btnClose);
    run(1);
    game().GiveRewardItem({ { "coins", 5 }, { "love", 1 } }, "mail", stage().center());
    destroyItem(FlyTargets::Instance().coins->parentItem());
    run(5);
    EXPECT_EQ(coins(), 10);
    EXPECT_EQ(gems(), 50);
    EXPECT_EQ(icons(), 0);
    EXPECT_EQ(landed, QStringList({ "love", "love" }));
}

TEST_F(RewardsTest, ManyPrizesFitOnEveryScreen)
{
    Rewards many { { "coins", 5 } };
    for (const char* chain : { "Desserts", "Candy", "Blender" })
        for (int level = 1; level < 7; ++level)
            many << MergeRewardItem { QString("%1_%2").arg(chain).arg(level), level };
    for (const QSize screen : { QSize(810, 1080), { 540, 960 }, { 540, 1080 } }) {
        stage().window.resize(screen);
        QCoreApplication::processEvents();
        game().GiveRewardItem(many, "mail");
        run(3);
        picture(QString("rewards-many-%1-%2").arg(screen.width()).arg(screen.height()));
        click(popup()->btnClose);
        run(8);
        EXPECT_FALSE(owed());
    }
    EXPECT_EQ(bag.size(), 3 * 18);
}

TEST_F(RewardsTest, WithoutCountersItGivesAllTheSame)
{
    FlyTargets::Instance() = {};
    game().GiveRewardItem({ { "coins", 50 }, { "gems", 5 }, { "Desserts_1", 1 } }, "mail");
    run(3);
    click(popup()->btnClose);
    run(1.5);
    EXPECT_EQ(coins(), 50);
    EXPECT_EQ(gems(), 5);
    EXPECT_EQ(bag.size(), 1);
}

TEST_F(RewardsTest, HoweverAPopupGoesItsPrizesStay)
{
    game().GiveRewardItem({ { "coins", 1 } }, "mail");
    game().GiveRewardItem({ { "coins", 20 } }, "mail"); // while the first popup is still to come
    game().GiveRewardItem({ { "coins", 300 } }, "mail", { .isAddWait = true });
    game().GiveRewardItem({ { "coins", 4000 } }, "mail", { .isAddWait = true });
    run(3);
    EXPECT_EQ(coins(), 0);
    UISystem::Instance().HideAllUI();
    run(.02);
    EXPECT_EQ(coins(), 21);
    run(3);
    for (const int sum : { 321, 4321 }) { // the popups that waited
        ASSERT_TRUE(popup()) << sum;
        click(popup()->btnClose);
        run(5);
        EXPECT_EQ(coins(), sum);
    }
    EXPECT_FALSE(popup() || owed());

    ShowRewardsData request(OwedRewards::Instance().Owe({ { "coins", 9 } }, "mail", MergeLevelType::mainLine), false);
    request.UIPrefabName = "NoSuchPanel"; // a popup that can't be made
    UISystem::Instance().ShowUI(std::move(request));
    run(1);
    EXPECT_EQ(coins(), 4330);
}

TEST_F(RewardsTest, NothingIsLostOrDoubledWhereverTheGameIsKilled)
{
    int sum = 0;
    for (int moment = 0; moment < 18; ++moment) {
        game().GiveRewardItem({ { "coins", 1007 }, { "Desserts_1", 1 } }, "Billing");
        game().GiveRewardItem({ { "coins", 100 } }, "Billing"); // its popup covers the first one
        game().GiveRewardItem({ { "coins", 10 } }, "Billing", { .isAddWait = true });
        game().GiveRewardItem(MergeRewardItem { "coins", 1 }, "SignIn", stage().center());
        sum += 1118;
        if (moment < 6)
            run(.29 * moment);
        else {
            run(3);
            click(popup()->btnClose);
            run(.27 * (moment - 6));
        }
        restart();
        ASSERT_EQ(coins(), sum) << moment;
        ASSERT_EQ(bag.size(), moment + 1);
        ASSERT_FALSE(owed());
    }
}

TEST_F(RewardsTest, WhatIsLeftIsGivenOnceEvenIfTheNextStartIsKilledInTheMiddle)
{
    auto& owed = OwedRewards::Instance();
    for (int i = 0; i < 20; ++i)
        owed.Keep({ i == 9 ? "Balloon" : i % 2 ? "coins" : "gems", 5 }, "mail", MergeLevelType::mainLine);
    run(.02);
    game().rewardRoutes.prepend({ [](auto& reward) { return reward.name == "Balloon"; },
        [this](auto&, auto&, auto) { phone().SyncSaves(); } }); // rewards after the balloon aren't on the disk yet
    owed.GiveAll();
    for (int start = 0; start < 3; ++start) {
        EXPECT_EQ(coins(), 45);
        EXPECT_EQ(gems(), 50);
        kill();
        load();
    }
}

TEST_F(RewardsTest, WhatComesWithAWordIsShownUntilThePlayerTakesIt)
{
    OwedRewards::Instance().KeepForHome({ { "coins", 40 }, { "Tea_1", 1 } }, "test", "You had won this.");
    for (int start = 0; start < 3; ++start) {
        restart();
        EXPECT_EQ(coins(), 0);
        EXPECT_TRUE(OwedRewards::Instance().ShowNext());
        EXPECT_FALSE(OwedRewards::Instance().ShowNext());
        run(3);
        ASSERT_TRUE(popup());
        EXPECT_EQ(popup()->t_desc->text(), "You had won this.");
    }
    click(popup()->btnClose);
    run(5);
    restart();
    EXPECT_FALSE(OwedRewards::Instance().ShowNext());
    EXPECT_EQ(coins(), 40);
    EXPECT_EQ(bag.size(), 1);
}

TEST_F(RewardsTest, WhatCannotBeGivenStaysOwed)
{
    bool works = false;
    int given = 0;
    const auto plugIn = [&] {
        game().rewardRoutes.prepend({ [](auto& reward) { return reward.name == "Balloon"; },
            [&](auto& reward, auto&, auto) {
                if (!works)
                    throw std::runtime_error("the fair isn't there");
                given += reward.num;
            } });
    };
    plugIn();
    game().GiveRewardItem(MergeRewardItem { "Balloon", 2 }, "mail", {});
    game().GiveRewardItem(MergeRewardItem { "Lantern_of_tomorrow", 1 }, "mail", {}, { .needFlyCurrency = false });
    game().GiveRewardItem({ { "Balloon", 3 }, { "coins", 5 } }, "mail");
    run(1);
    UISystem::Instance().HideAllUI();
    run(1);
    EXPECT_EQ(coins(), 5);
    restart();
    EXPECT_EQ(given, 0);
    works = true;
    plugIn();
    OwedRewards::Instance().GiveAll();
    EXPECT_EQ(given, 5);
    OwedRewards::Instance().GiveAll();
    EXPECT_EQ(given, 5);
    EXPECT_EQ(owed(), 1) << "the lantern";
}

TEST_F(RewardsTest, ALetterGivesWhatIsKnownAndKeepsTheRest)
{
    const auto pay = [](const QStringList& names) {
        Quelto::Mail::MailData letter;
        for (const auto& name : names)
            letter.gift.AddReward({ name, 5 });
        Quelto::Mail::MailSystem::Instance().payRewards(letter);
    };
    pay({ "Lantern_of_tomorrow", "coins", "../../../../etc/passwd", "UIPanel_ShowRewards" });
    run(3);
    ASSERT_TRUE(popup());
    click(popup()->btnClose);
    run(5);
    EXPECT_EQ(coins(), 5);
    pay({ "Lantern_of_tomorrow" });
    run(3);
    EXPECT_FALSE(popup()) << "it would be empty";
    EXPECT_EQ(owed(), 4) << "until a version of the game knows them";
    EXPECT_EQ(logged.filter("nobody gives").size(), logged.size()) << "no name from outside was looked for as a file";
}

TEST_F(RewardsTest, ADamagedListStillOwesWhatCanBeRead)
{
    SaveUtils::SetString("OwedRewards",
        R"([{"season":"mail","board":1,"rewards":[{"name":"coins","num":5}]},)"
        R"({"season":"mail"#"board":1,"rewards":[{"name":"gems","num":3},{"name":"coins","num":4}]}])");
    restart();
    EXPECT_EQ(coins(), 9);
    EXPECT_EQ(gems(), 3);
    EXPECT_FALSE(SaveUtils::GetString("OwedRewards_damaged").isEmpty());
}

struct Album : CardSeason {
    bool IsJoker(const QString& name) const override { return name.startsWith("Joker_"); }
    void AddCardByNameAndCount(const QString& name, int) override { cards << name; }
    QStringList cards;
};

TEST_F(RewardsTest, JokersGoToTheAlbumAndTheRestFollows)
{
    Album album;
    setUpstairs<CardSeason>(&album);
    game().GiveRewardItem({ { "Joker_1", 1 }, { "coins", 5 }, { "Joker_2", 1 }, { "gems", 1 } }, "mail");
    EXPECT_EQ(album.cards, QStringList({ "Joker_1", "Joker_2" }));
    run(3); // the jokers' panels find none of them any more, and close
    ASSERT_TRUE(popup());
    EXPECT_EQ(coins(), 0);
    click(popup()->btnClose);
    run(5);
    EXPECT_EQ(coins(), 5);
    EXPECT_EQ(gems(), 1);
}

TEST_F(RewardsTest, WhatFollowsAPopupComesWithoutPrizesToo)
{
    int followed = 0;
    for (const auto& nothing : { Rewards(), Rewards { { "coins", -5 } } })
        game().GiveRewardItem(nothing, "test", RewardPopup { .cb = [&] { ++followed; } });
    EXPECT_EQ(followed, 2);
    run(1);
    EXPECT_FALSE(popup());
}

TEST_F(RewardsTest, AFullWalletStaysFull)
{
    const int most = std::numeric_limits<int>::max();
    game().GiveRewardItem(MergeRewardItem { "coins", most }, "SignIn", {});
    game().GiveRewardItem({ { "coins", most }, { "coins", most }, { "gems", 1 } }, "SignIn");
    run(3);
    click(popup()->btnClose);
    run(5);
    EXPECT_EQ(Currencies::Instance().Coins(), most);
    EXPECT_EQ(gems(), 1);
    EXPECT_FALSE(owed());
}

TEST_F(RewardsTest, AGiftBeforeTheWalletIsOpenWaitsForIt)
{
    run(.02);
    SavedGameTest::restart();
    PlugInFeatures();
    game().GiveRewardItem(MergeRewardItem { "coins", 5 }, "Billing", {});
    EXPECT_TRUE(owed());
    load();
    EXPECT_EQ(coins(), 5);
}
