/*
 * Plays the two growth funds, one for star levels and one for town levels, and compares the
 * player's gems and the state of the steps after claims, late payments, restarts and damaged
 * saves. Expected gems are mostly summed from the funds' own steps, so the tests follow the
 * tables. A payment that ends "later" arrives with restartAndOpen, which asks for open orders
 * again. Town gifts of groups left behind are handed out by SettlePastGroups, and the popups that
 * bring them are closed before gems are counted.
 */
#include "game/offers/funds/GrowthFundManager.h"
#include "game/offers/funds/Item_CheckPointGrowthFund.h"
#include "game/offers/funds/UIPanel_CheckPointGrowthFund.h"
#include "game/shell/player/MergeLevelDefinition.h"
#include "game/shell/player/PlayerData.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/StorePrices.h"
#include "tests/support/Mainline.h"
#include "tests/support/OwnTable.h"
#include "ui/panels/UISystem.h"
#include <random>

using enum RewardLadder::Side;
using enum RewardLadder::State;

struct GrowthFunds : MainlineTest {
    GrowthFunds() { open(); }
    // Sets the payment back to succeed, since buy may have left it on another ending, then hands
    // out what is owed and asks for open orders. The short run gives the answers time to arrive.
    void open()
    {
        phone().settings.Set("payment", "succeed");
        Quelto::BraxoSdkListener::Instance().Enable();
        OwedRewards::Instance().GiveAll();
        Billing::Instance().QueryOrder();
        run(.3);
    }
    void restartAndOpen()
    {
        restartGame();
        open();
    }
    static GrowthFundManager& funds() { return GrowthFundManager::Instance(); }
    static const GrowthFund& stars() { return funds().LevelFund(); }
    static const GrowthFund& town() { return funds().CheckPointFund(); }

    // Puts the player at the very start of a star level: AllExp is the total at the level's end
    // and CountExp the level's own share. With 50 and 20 the experience would become 30, so the
    // levels before are passed and this one is not. A level outside the table changes nothing.
    static void reachStar(int level)
    {
        for (const auto& row : MergeLevelDefinition::All())
            if (row.level == level)
                PlayerData::Instance().Experience = row.AllExp - row.CountExp;
    }
    static void reachTown(int level) { line().SetSaveDataFromFirestore(Json::Object { { "level", level } }); }

    // The ending stays set after the call, until the next buy or open. With "later" the group is
    // still unpaid when this returns.
    void buy(const PayPackDefinition& pack, const char* ending = "succeed")
    {
        phone().settings.Set("payment", ending);
        Billing::Instance().TryMakePurchase(pack, {});
        run(.3);
    }
    static int gems() { return Currencies::Instance().Gems(); }
    // The level must be a step of the fund, because the search result is used without a check.
    static int gemsOf(const GrowthFund& fund, int level, RewardLadder::Side side)
    {
        const auto& steps = fund.Steps();
        return gemsIn(std::ranges::find(steps, level, &RewardLadder::Step::key)->rewards[side]);
    }
    static int goldOf(const GrowthFund& fund, int group) // all gems on the group's golden side
    {
        int gems = 0;
        for (const auto& step : fund.Steps())
            gems += fund.GroupOf(step.key)->group == group ? gemsIn(step.rewards[Paid]) : 0;
        return gems;
    }
    void takeCopy(const Json& block) // what was saved counts from the next start, as in the game
    {
        funds().SetSaveDataFromFirestore(block);
        restartAndOpen();
    }
    // Closes just the popup with the prizes, for tests that still need the panel beneath it;
    // takePopups would close that too.
    void takePopup()
    {
        UISystem::Instance().HideUI("UIPanel_ShowRewards");
        run(2);
    }
    void takePopups() // closes all popups: their prizes are the player's, however they go
    {
        run(2);
        // The limit of 20 rounds keeps a popup that comes back again and again from hanging the
        // test.
        for (int i = 0; i < 20 && UISystem::Instance().HasUI(); ++i) { // popups come one after the other
            UISystem::Instance().HideAllUI();
            run(2);
        }
    }
};

TEST_F(GrowthFunds, EveryStepHasSomethingForBothAndEveryGroupItsPrice)
{
    EXPECT_EQ(stars().Steps().size(), 100);
    for (const auto* fund : { &stars(), &town() }) {
        int last = 0;
        for (const auto& step : fund->Steps()) {
            // Puts the current key into last and compares with the one before, so the keys must
            // rise strictly, starting above 0. A level listed twice would fail here.
            EXPECT_GT(step.key, std::exchange(last, step.key));
            EXPECT_FALSE(step.rewards[Free].isEmpty() || step.rewards[Paid].isEmpty()) << step.key;
        }
        for (const auto& group : fund->Groups()) {
            const auto pack = fund->Pack(group.group);
            EXPECT_FLOAT_EQ(StorePrices::Instance().SearchPriceInfo(pack.PayID()).UsdCost, pack.Cost) << group.group;
            const auto& shop = PayPackDefinition::Definitions();
            // Looks up the shop's pack of the same price; the golden side of a group has to hold
            // more gems than that pack. A group's price must therefore also occur in the shop.
            const auto gems = std::ranges::find(shop, pack.Cost, &PayPackDefinition::Cost)->RewardItems;
            EXPECT_GT(goldOf(*fund, group.group), gemsIn(gems)) << "who waits for it gets more than in the shop";
        }
        EXPECT_FALSE(fund->Pack(99).IsValid());
    }
    EXPECT_LE(town().Steps().last().key, line().PlayerMaxLevel()); // nobody buys what can't be reached
}

TEST_F(GrowthFunds, AStarLevelPaysOnceItIsPassed)
{
    // The answer is the lowest level with a gift to pick, or 0 if there is none. At star level 4
    // the levels 1 to 3 are passed, so it becomes 1.
    EXPECT_EQ(funds().LevelHasReward(), 0);
    reachStar(4);
    EXPECT_EQ(funds().LevelHasReward(), 1);
    EXPECT_FALSE(funds().TryClaimLevelReward(4, Free, {}));
    EXPECT_FALSE(funds().TryClaimLevelReward(3, Paid, {}));
    const int before = gems();
    // The first round claims each level and the second tries them all again, which must be refused
    // without paying.
    for (const bool isFirst : { true, false })
        for (const int level : { 1, 2, 3 })
            EXPECT_EQ(funds().TryClaimLevelReward(level, Free, {}), isFirst);
    EXPECT_EQ(gems(), before + 3);
    EXPECT_EQ(funds().LevelHasReward(), 0);

    buy(stars().Pack(1), "later");
    EXPECT_EQ(stars().Of(3, Paid), Unpaid);
    restartAndOpen();
    EXPECT_EQ(stars().Of(3, Free), Taken);
    // Once the group is bought, each golden gift follows its level: level 3 is passed and ready,
    // level 4 is bought but still locked.
    EXPECT_EQ(stars().Of(3, Paid), Ready);
    EXPECT_EQ(stars().Of(4, Paid), Locked);
    EXPECT_EQ(funds().LevelHasReward(), 1);
    EXPECT_TRUE(funds().TryClaimLevelReward(3, Paid, {}));
    EXPECT_EQ(gems(), before + 3 + gemsOf(stars(), 3, Paid));

    // No level follows the last one, so reaching it isn't enough. It counts as passed once the
    // experience is filled up to its end.
    reachStar(100);
    EXPECT_EQ(stars().Of(100, Free), Locked);
    PlayerData::Instance().Experience = MergeLevelDefinition::All().last().AllExp;
    EXPECT_EQ(stars().Of(100, Free), Ready);
}

TEST_F(GrowthFunds, WhatIsLeftInTheTownIsThePlayers)
{
    reachTown(6); // town levels 2 and 4 are passed
    // Steps lie two levels apart. At town level 6 five levels are passed, which is one of the two
    // between steps 4 and 6, hence .5; earlier steps stay at 1 and later ones at 0.
    EXPECT_EQ(funds().GetCheckPointProgressValue(4), 1);
    EXPECT_EQ(funds().GetCheckPointProgressValue(6), .5);
    EXPECT_EQ(funds().GetCheckPointProgressValue(8), 0);
    EXPECT_TRUE(funds().TryClaimCheckPointReward(4, {}, {}));
    EXPECT_FALSE(funds().TryClaimCheckPointReward(4, {}, {}) || funds().TryClaimCheckPointReward(6, {}, {}));
    reachTown(10);
    EXPECT_EQ(funds().GetCPCurGroup(), 1);
    buy(town().Pack(1), "later");

    // Step 10 is passed now and the second group begins. The gift of level 4 was claimed above, so
    // only 2, 6, 8 and 10 are still owed, and settling a second time must add nothing.
    reachTown(11);
    EXPECT_EQ(funds().GetCPCurGroup(), 2);
    EXPECT_TRUE(funds().TryChickCanClaimCheckPoint());
    int expected = gems();
    for (const int level : { 2, 6, 8, 10 })
        expected += gemsOf(town(), level, Free);
    for (int i = 0; i < 2; ++i) {
        funds().SettlePastGroups();
        takePopups();
        EXPECT_EQ(gems(), expected);
        EXPECT_FALSE(funds().TryChickCanClaimCheckPoint());
    }

    restartAndOpen(); // the late purchase comes now, with all golden gifts of its group
    takePopups();
    // Group 1 was settled before its payment arrived, so nobody can pick its golden gifts any
    // more. They come by themselves, for all of its levels, and once only.
    for (const int level : town().Groups()[0].defList)
        expected += gemsOf(town(), level, Paid);
    EXPECT_EQ(gems(), expected);
    funds().SettlePastGroups();
    restartAndOpen();
    takePopups();
    EXPECT_EQ(gems(), expected);
}

TEST_F(GrowthFunds, AGroupIsSoldOnlyIfThisGameCanGiveAllOfItsGold)
{
    // Group 1 has the unknown gift on its free side and is still sold. One unknown gift among the
    // gold of group 2 is enough to stop its sale, and so is the colon in place of a comma in group
    // 3.
    useTable("LevelBattlepass", R"([
        { "level": 1, "group": 1, "reward": "Spaceship_1,1", "reward_vip": "gems,5", "VessinID": "18" },
        { "level": 2, "group": 2, "reward": "gems,5", "reward_vip": "gems,5", "VessinID": "18" },
        { "level": 3, "group": 2, "reward": "gems,5", "reward_vip": "Spaceship_1,1", "VessinID": "18" },
        { "level": 4, "group": 3, "reward": "gems,5", "reward_vip": "gems:5", "VessinID": "18" }])");
    restartAndOpen();
    EXPECT_TRUE(town().Pack(1).IsValid());
    EXPECT_FALSE(town().Pack(2).IsValid());
    EXPECT_FALSE(town().Pack(3).IsValid());
}

TEST_F(GrowthFunds, TheLastGroupStaysWithThePlayer)
{
    const int last = line().PlayerMaxLevel();
    // With everything completed the last step is ready, but no group follows to make this one a
    // past group. Settling must leave its gifts for the player to pick.
    line().SetSaveDataFromFirestore(Json::Object { { "level", last }, { "completeAll", true } });
    EXPECT_EQ(funds().GetCPCurGroup(), town().Groups().last().group);
    EXPECT_EQ(town().Of(last, Free), Ready);
    EXPECT_EQ(funds().GetCheckPointProgressValue(last), 1);
    funds().SettlePastGroups();
    EXPECT_EQ(town().Of(last, Free), Ready);
}

TEST_F(GrowthFunds, WhoPaysTwiceGetsTwoGroups)
{
    buy(stars().Pack(2), "later");
    loop().run(600, 1);
    for (int taps = 0; taps < 2; ++taps, loop().run(4, 1)) // the first tap only brings a warning
        buy(stars().Pack(2));
    // Group 2 was paid for at once while an earlier payment for it was still open. When that one
    // arrives its group is already owned, so it opens group 1 instead.
    restartAndOpen();
    EXPECT_TRUE(stars().IsBought(2) && stars().IsBought(1));
    EXPECT_FALSE(stars().IsBought(3));
    EXPECT_TRUE(UISystem::Instance().TryGetUI("UIPanel_ShowText")) << "the player is told what came";

    for (const auto& group : town().Groups())
        buy(town().Pack(group.group));
    takePopups();
    const int before = gems();
    // All town groups are owned, so this payment can open nothing. It is paid out as the gems of
    // the group's whole golden side, although no level has been passed.
    buy(town().Pack(4), "later");
    restartAndOpen();
    takePopups();
    EXPECT_EQ(gems(), before + goldOf(town(), 4)) << "there is no other group";
}

TEST_F(GrowthFunds, AnotherAccountHasItsOwn)
{
    reachStar(3);
    buy(stars().Pack(1));
    funds().TryClaimLevelReward(1, Free, {});
    const Json copy = funds().GetSaveDataToFirestore();
    EXPECT_EQ(copy.toQString(),
        R"({"CPClaim_F":"[]","CPClaim_V":"[]","CPBuyGroup":"[]","LvClaim_F":"[1]","LvClaim_V":"[]","LvBuyGroup":"[1]"})");
    // An empty copy replaces what the player has: the bought group is gone and the claimed gift is
    // ready again. The saved copy then brings both back.
    takeCopy({}); // a copy of a game without funds
    EXPECT_FALSE(stars().IsBought(1));
    EXPECT_EQ(stars().Of(1, Free), Ready);
    takeCopy(copy);
    EXPECT_TRUE(stars().IsBought(1));
    EXPECT_EQ(stars().Of(1, Free), Taken);
}

TEST_F(GrowthFunds, OneDamagedLetterPaysNothingTwiceAndCostsNoGroup)
{
    // Sets up a player with nothing left to claim: star levels 1 to 11 are claimed on both sides,
    // and the first town group is settled. Whatever the damage does, a single gem more would be
    // one paid twice.
    reachStar(12);
    reachTown(15);
    for (const int group : { 1, 2, 3 })
        buy(stars().Pack(group));
    buy(town().Pack(2));
    takePopups();
    for (int level = 1; level < 12; ++level)
        for (const auto side : { Free, Paid })
            funds().TryClaimLevelReward(level, side, {});
    funds().SettlePastGroups();
    takePopups();
    const QString saved = SaveUtils::GetString("GrowthFundData");
    const int before = gems();
    // Each round starts from the undamaged text and spoils one letter of it, so the damage doesn't
    // pile up. Bought groups must survive, and no group may appear that was never bought.
    for (int letter = 0; letter < saved.size(); letter += 3) {
        QString damaged = saved;
        damaged[letter] = '?';
        SaveUtils::SetString("GrowthFundData", damaged);
        restartGame();
        for (const int group : { 1, 2, 3 })
            EXPECT_TRUE(stars().IsBought(group)) << qPrintable(damaged);
        EXPECT_FALSE(stars().IsBought(4)) << qPrintable(damaged);
        EXPECT_TRUE(town().IsBought(2)) << qPrintable(damaged);
        EXPECT_EQ(funds().LevelHasReward(), 0) << qPrintable(damaged);
        funds().SettlePastGroups();
        EXPECT_EQ(gems(), before) << qPrintable(damaged);
    }
    // Damage must not close the fund for good: the level passed after the last damaged start still
    // has its gift.
    reachStar(13);
    EXPECT_EQ(funds().LevelHasReward(), 12);
}

TEST_F(GrowthFunds, AGroupThatHasLeftTheTableOpensTheNextOne)
{
    auto pack = stars().Pack(1);
    buy(pack);
    // Changes only this copy of the pack, to a group the table doesn't have. Group 1 is owned
    // already, so the payment opens group 2.
    pack.SaveID.replace("group:1", "group:99");
    buy(pack);
    EXPECT_TRUE(stars().IsBought(2));
    EXPECT_FALSE(stars().IsBought(99));
}

TEST_F(GrowthFunds, ADamagedListCostsNoOther)
{
    reachStar(5);
    reachTown(15);
    // The spaces and the missing lists of the first text are allowed. In the others a list is cut
    // short, a number is broken by a space, or the whole text ends inside a name; what can still
    // be read must count in all of them.
    const struct {
        const char* saved;
        bool isDamaged;
    } texts[] {
        { R"({"CPClaim_F":"[2]", "LvClaim_F": "[1, 2]", "LvBuyGroup":"[1]"})", false }, // missing lists are no damage
        { R"({"CPClaim_F":"[2]","LvClaim_V":"[1,","LvClaim_F":"[1,2]","LvBuyGroup":"[1]"})", true },
        { R"({"CPClaim_F":"[2]","LvClaim_V":"[1 ,2]","LvClaim_F":"[1,2]","LvBuyGroup":"[1]"})", true }, // a "0" is lost
        { R"({"CPClaim_F":"[2]","LvClaim_F":"[1,2]","LvBuyGroup":"[1]","LvCl)", true },
    };
    for (const auto& [saved, isDamaged] : texts) {
        // Removed before each round, so that the key found at the end can only come from the text
        // of this round.
        SaveUtils::DeleteKey("GrowthFundData_damaged");
        SaveUtils::SetString("GrowthFundData", saved);
        restartAndOpen();
        EXPECT_EQ(stars().Of(2, Free), Taken) << saved;
        EXPECT_EQ(stars().Of(3, Free), Ready) << saved;
        // When the list of golden claims may be damaged, gifts of passed levels count as taken, so
        // that none is paid twice. If the list is merely missing, nothing was claimed and the gift
        // is ready.
        EXPECT_EQ(stars().Of(1, Paid), isDamaged ? Taken : Ready) << saved << ", of which nothing is known any more";
        EXPECT_EQ(town().Of(2, Free), Taken) << saved;
        EXPECT_EQ(SaveUtils::HasKey("GrowthFundData_damaged"), isDamaged) << saved;
    }
}

TEST_F(GrowthFunds, OneButtonPicksBothLeavesOfATownLevel)
{
    reachTown(15);
    const int before = gems();
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_CheckPointGrowthFund", UIShowLayer::Popup));
    run(2);
    takePopup(); // the popup with the gifts of the levels before
    int expected = before;
    for (const int level : town().Groups()[0].defList)
        expected += gemsOf(town(), level, Free);
    EXPECT_EQ(gems(), expected);

    auto* panel = UISystem::Instance().TryGetUI<UIPanel_CheckPointGrowthFund>("UIPanel_CheckPointGrowthFund");
    ASSERT_TRUE(panel);
    const auto* cell = qobject_cast<Item_CheckPointGrowthFund*>(panel->scrollManager->cellOf(4)); // level 12
    click(panel->btn_buy);
    run(1);
    EXPECT_TRUE(panel->go_bought->isVisible() && !panel->btn_buy->isVisible());
    picture("townvine");
    click(cell->btn_claim);
    // Both sides are taken right with the click, before any time passes; the button goes and the
    // gems are compared only after the run.
    EXPECT_EQ(town().Of(12, Free), Taken);
    EXPECT_EQ(town().Of(12, Paid), Taken);
    run(2);
    EXPECT_FALSE(cell->btn_claim->isVisible());
    EXPECT_EQ(gems(), expected + gemsOf(town(), 12, Free) + gemsOf(town(), 12, Paid));
}

// Players who do as they please. In the end each has what the levels and the money are worth, and no more.
TEST_F(GrowthFunds, BooksAgreeWhateverHappens)
{
    for (int player = 0; player < 5; ++player) {
        // The player's number is the seed, so a failing player makes the same choices again in the
        // next run.
        std::mt19937 dice(player);
        const auto below = [&](int end) { return int(dice() % end); };
        takeCopy({});
        // These two follow what the game is told, and the final sum is worked out from them, so
        // the levels must change nowhere else.
        int star = 1, level = 1;
        reachStar(star);
        reachTown(level);
        const int before = gems();
        std::array<int, 2> purchases {};
        for (int i = 0; i < 60; ++i)
            switch (below(8)) {
            case 0:
            case 1:
                reachStar(star = std::min(star + 1 + below(4), 100));
                reachTown(level = std::min(level + below(3), 40));
                break;
            case 2:
                funds().TryClaimLevelReward(1 + below(100), below(2) ? Free : Paid, {});
                break;
            case 3:
                // LevelHasReward can be 0 here, which is no level, and the claim must then be
                // refused. The same goes for the 0 that the town claim below can draw.
                funds().TryClaimLevelReward(funds().LevelHasReward(), below(2) ? Free : Paid, {});
                break;
            case 4:
                funds().TryClaimCheckPointReward(2 * below(21), {}, {});
                break;
            case 5: {
                const bool isTown = below(2);
                // Counts every payment, the late ones too, in place 0 for the stars and 1 for the
                // town. The pack may be of a group that is already owned.
                ++purchases[isTown];
                PayPackDefinition pack = isTown ? town().Pack(funds().GetCPCurGroup()) : stars().Pack(1 + below(10));
                pack.refreshTime = i; // tells purchases apart: the next one may be of the same pack
                buy(pack, below(2) ? "later" : "succeed");
                break;
            }
            case 6:
                funds().SettlePastGroups();
                break;
            default:
                if (!below(3))
                    restartAndOpen();
            }
        // Brings in payments that are still late, then settles the town groups left behind and
        // closes the popups, so that nothing is on its way when the sums are made.
        restartAndOpen();
        funds().SettlePastGroups();
        takePopups();

        int expected = before;
        for (const auto* fund : { &stars(), &town() }) {
            int bought = 0;
            for (const auto& group : fund->Groups())
                bought += fund->IsBought(group.group);
            // Each payment opens one group while there are any left, and the rest come as gems.
            // With four groups, six payments would open four and pay out two golden sides.
            const int tooMany = std::max<int>(0, purchases[fund == &town()] - int(fund->Groups().size()));
            EXPECT_EQ(bought, purchases[fund == &town()] - tooMany);
            expected += tooMany * goldOf(*fund, 1); // all groups are worth the same
            for (const auto& step : fund->Steps()) {
                // The single | matters: both sides have to be claimed, and || would skip the
                // golden one whenever the free one succeeds.
                fund == &town()
                    ? funds().TryClaimCheckPointReward(step.key, {}, {})
                    : funds().TryClaimLevelReward(step.key, Free, {}) | funds().TryClaimLevelReward(step.key, Paid, {});
                // A step counts only when its level lies behind the player. It is added whether it
                // was claimed during play, settled or picked just now, as each way may pay it
                // once.
                const bool isPassed = step.key < (fund == &town() ? level : star);
                expected += isPassed ? gemsIn(step.rewards[Free]) : 0;
                expected += isPassed && fund->IsBought(fund->GroupOf(step.key)->group) ? gemsIn(step.rewards[Paid]) : 0;
            }
        }
        EXPECT_EQ(gems(), expected) << "player " << player;
    }
}
