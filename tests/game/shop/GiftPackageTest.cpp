#include "engine/run/Clock.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/WalletRoutes.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "sdk/core/config/ConfigService.h"
#include "sdk/core/saving/SaveUtils.h"
#include "tests/support/SavedGame.h"

struct Packages : SavedGameTest {
    void useRows(const QString& rows)
    {
        Quelto::SaveUtils::SetLong("net_config_lastversion", 99);
        Quelto::SaveUtils::SetString(
            "net_config_99", R"({"version": 99, "remoteUrl": "", "MergeGiftBagConfig": )" + rows + "}");
        open();
    }
    void open()
    {
        clocks().device.set(now);
        Currencies::Instance().Init();
        GameManager::Instance().rewardRoutes = WalletRoutes();
        Quelto::ConfigService::Initialize(true);
        GiftPackageDefinition::Init();
        packages().ManagerInit();
    }
    static GiftPackageManager& packages() { return GiftPackageManager::Instance(); }
    static QList<int> queue() { return packages().GiftIndexList(); }
    void later(int seconds) { clocks().device.set(now += seconds * 1000ll); }
    qint64 left() const { return packages().PushGiftEndTime().toSecsSinceEpoch() - now / 1000; }
    qint64 now = timeFrom("2026-03-01T10:00:00Z").toMSecsSinceEpoch();
};

// Three packages, and a fourth with something that only a newer game has.
static const char* const three = R"([
    {"ID": 1, "BagType": "novice2", "Unlock": 3, "Save ID": "Package:1", "Continued": 100, "Reward1": "gems,5"},
    {"ID": 2, "BagType": "gourmet", "Unlock": 3, "Save ID": "Package:2", "Continued": 200, "Reward1": "gems,5"},
    {"ID": 3, "BagType": "general_1", "Unlock": 5, "Save ID": "Package:3", "Continued": 300, "Reward1": "gems,5"},
    {"ID": 4, "BagType": "general_2", "Unlock": 7, "Reward1": "gems,5", "Reward2": "NewThing,1", "Continued": 400}])";

TEST_F(Packages, ComeFromATable)
{
    useRows(R"([{"ID": "7", "BagType": "Dundaily", "Reward1": "gems,5;coins,20", "Reward2": "energy,1",
            "Reward7": "Needle,2", "Cost": "1.5", "Vessin ID": 60, "Continued": "soon"},
        {"BagType": "novice"}, {"ID": 7, "BagType": "novice"}, {"ID": 8, "BagType": "Novice"}])");
    ASSERT_EQ(GiftPackageDefinition::All().size(), 2);
    const auto& row = *GiftPackageDefinition::Find(7);
    EXPECT_EQ(row.GiftType, GiftPackageType::Daily);
    EXPECT_EQ(row.DisappearTime, 0);
    const auto pack = row.Pack();
    EXPECT_EQ(pack.RewardItems, Rewards({ { "energy", 1 }, { "Needle", 2 }, { "gems", 5 }, { "coins", 20 } }));
    EXPECT_EQ(pack.PayID(), 60);
    EXPECT_EQ(pack.Cost, 1.5f);
    EXPECT_EQ(reports().count("[MergeGiftBagConfig] there are two of 7"), 1);
}

TEST_F(Packages, AreOfferedOneAfterTheOther)
{
    useRows(three);
    packages().CompleteTaskGift(2);
    EXPECT_FALSE(packages().GetIsPop());
    packages().CompleteTaskGift(3);
    later(60);
    packages().CompleteTaskGift(3);
    packages().CompleteTaskGift(5);
    EXPECT_EQ(queue(), QList({ 1, 2, 3 }));
    EXPECT_EQ(left(), 40);

    later(1000); // each package's time begins when its turn comes
    EXPECT_TRUE(packages().GetIsPop());
    EXPECT_EQ(queue(), QList({ 2, 3 }));
    EXPECT_EQ(left(), 200);

    restart();
    open();
    EXPECT_EQ(queue(), QList({ 2, 3 }));
    EXPECT_EQ(left(), 200);
}

TEST_F(Packages, OneWhoseTimeRanOutOnTheBoardDoesNotBeginAnew)
{
    useRows(three);
    packages().CompleteTaskGift(5);
    later(301);
    packages().CompleteTaskGift(6);
    EXPECT_FALSE(packages().GetIsPop());
    packages().CompleteTaskGift(5);
    later(301);
    packages().CompleteTaskGift(3);
    EXPECT_EQ(queue(), QList({ 1, 2 }));
    EXPECT_EQ(left(), 100);
}

TEST_F(Packages, NoneStaysLongerThanItsTimeWhereTheClockWasAhead)
{
    useRows(three);
    later(366 * 86400);
    packages().CompleteTaskGift(3);
    later(-366 * 86400);
    EXPECT_TRUE(packages().GetIsPop());
    EXPECT_EQ(left(), 100);
    later(60);
    EXPECT_TRUE(packages().GetIsPop());
    EXPECT_EQ(left(), 40);
}

TEST_F(Packages, AreGoneOnceTheyAreBought)
{
    useRows(three);
    packages().CompleteTaskGift(3);
    packages().CompleteTaskGift(5);
    later(60);
    packages().Bought({ .SaveID = "Package:2" }); // as if bought long ago
    EXPECT_EQ(queue(), QList({ 1, 3 }));
    EXPECT_EQ(left(), 40);
    packages().Bought({ .SaveID = "Package:1" });
    packages().Bought({ .SaveID = "Package:1" });
    EXPECT_EQ(queue(), QList({ 3 }));
    EXPECT_EQ(left(), 300);
    packages().Bought({ .SaveID = "Package:3" });
    restart();
    open();
    EXPECT_FALSE(packages().GetIsPop());
}

TEST_F(Packages, MoveToANewPhone)
{
    useRows(three);
    const Json none = packages().GetSaveDataToFirestore();
    packages().CompleteTaskGift(5);
    const Json copy = packages().GetSaveDataToFirestore();
    Json newer = copy; // a copy of a game that has other packages
    newer.set("indexList", "[4,3]");
    for (const auto& [taken, expected] :
        { std::pair(none, QList<int>()), { copy, QList({ 3 }) }, { newer, QList({ 3 }) } }) {
        packages().SetSaveDataFromFirestore(taken);
        restart(); // as after every copy that is taken over
        open();
        EXPECT_EQ(queue(), expected);
    }
    EXPECT_EQ(left(), 300);
}
