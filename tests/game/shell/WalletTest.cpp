#include "base/TimeManager.h"
#include "engine/run/Clock.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/AchievementManager.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shell/wallet/InfiniteEnergySystem.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "sdk/core/config/ConfigService.h"
#include "tests/support/SavedGame.h"

using namespace std::chrono_literals;

struct Wallet : SavedGameTest {
    Wallet()
    {
        pass(0s);
        wallet().Init();
    }
    static Currencies& wallet() { return Currencies::Instance(); }
    void pass(std::chrono::seconds time) // only the clock goes on: the game is closed, or nobody looks
    {
        m_now = m_now.addSecs(time.count());
        setClocks(m_now.toMSecsSinceEpoch());
    }
    void restart(std::chrono::seconds closed = 0s)
    {
        SavedGameTest::restart();
        pass(closed);
        wallet().Init();
    }
    void keepEnergy(int amount) { wallet().Spend(CurrencyID::Energy, wallet().Energy() - amount, "test"); }

private:
    QDateTime m_now = timeFrom("2026-03-01T10:00:00Z");
};

TEST_F(Wallet, APlayerBeginsWithSomethingInIt)
{
    for (int start = 0; start < 2; ++start, restart()) {
        EXPECT_EQ(wallet().Coins(), 100);
        EXPECT_EQ(wallet().Gems(), 100);
        EXPECT_EQ(wallet().Energy(), 100);
        EXPECT_EQ(wallet().Needle(), 0);
        EXPECT_FALSE(wallet().IsCountingEnergy());
    }
}

TEST_F(Wallet, WhatIsEarnedAndSpentIsThereAfterARestart)
{
    EXPECT_TRUE(wallet().Add(CurrencyID::Coins, 50, "sell"));
    EXPECT_TRUE(wallet().Spend(CurrencyID::Gems, 100, "shop"));
    EXPECT_TRUE(wallet().Add(CurrencyID::Needle, 3, "gift"));
    restart();
    EXPECT_EQ(wallet().Coins(), 150);
    EXPECT_EQ(wallet().Gems(), 0);
    EXPECT_EQ(wallet().Needle(), 3);
}

TEST_F(Wallet, NothingAndLessThanNothingCanNotBeBoughtOrEarned)
{
    const int most = std::numeric_limits<int>::max();
    EXPECT_FALSE(wallet().Spend(CurrencyID::Coins, 0, "shop"));
    EXPECT_FALSE(reports().contains("error"));
    EXPECT_FALSE(wallet().Spend(CurrencyID::Coins, -5, "shop"));
    EXPECT_TRUE(reports().contains("Charge error ,delta <0 ,delta:-5 CurrencyID:Coins"));
    EXPECT_FALSE(wallet().Spend(CurrencyID::Pay, 5, "shop"));
    EXPECT_TRUE(reports().contains("spend error ,not Found CurrencyID:Pay"));
    for (const int amount : { 0, -5, -most })
        EXPECT_FALSE(wallet().Add(CurrencyID::Coins, amount, "gift"));
    EXPECT_FALSE(wallet().Add(CurrencyID::Exp, 5, "gift"));
    EXPECT_EQ(wallet().Coins(), 100);
    EXPECT_TRUE(wallet().Add(CurrencyID::Coins, most, "gift")); // a full wallet takes what it can
    EXPECT_EQ(wallet().Coins(), most);
    EXPECT_FALSE(wallet().Add(CurrencyID::Coins, 1, "gift"));
}

// A phone that saves, but whose reports fail.
struct PhoneWithoutReports : NativeSide {
    explicit PhoneWithoutReports(NativeSide& phone) : phone(phone) {}
    QVariant CallStatic(const QString& method, const QVariantList& arguments) override
    {
        if (method == "setUserProperty" || method == "updateGoogleAchievement")
            throw std::runtime_error("the phone is wet");
        return phone.CallStatic(method, arguments);
    }
    bool SyncSaves() override { return phone.SyncSaves(); }
    NativeSide& phone;
};

TEST_F(Wallet, WhoHasPaidGetsTheGoodsWhateverThePhoneSays)
{
    PhoneWithoutReports wet(phone());
    const auto use = [](NativeSide& side) {
        SetNativeSide(&side);
        single<Quelto::BraxoSdk_Android>().CreateBridge();
    };
    Quelto::ConfigService::Initialize(true);
    AchievementManager::LoadTable();
    AchievementManager::Instance().InitSystem();
    use(wet);
    EXPECT_NO_THROW(EXPECT_TRUE(wallet().Spend(CurrencyID::Coins, 10, "shop")));
    EXPECT_NO_THROW(EXPECT_TRUE(wallet().Add(CurrencyID::Gems, 10, "shop")));
    use(phone());
    restart();
    EXPECT_EQ(wallet().Coins(), 90);
    EXPECT_EQ(wallet().Gems(), 110);
}

TEST_F(Wallet, WhoLacksCoinsOrGemsIsLedToTheShop)
{
    QList<CurrencyID> shown;
    wallet().shortOf.listen(nullptr, [&](CurrencyID currency) { shown << currency; });
    EXPECT_FALSE(wallet().Spend(CurrencyID::Coins, 101, "shop"));
    EXPECT_FALSE(wallet().CanAffordOrTip(CurrencyID::Gems, 101));
    EXPECT_FALSE(wallet().Spend(CurrencyID::Energy, 101, "tap"));
    EXPECT_FALSE(wallet().Spend(CurrencyID::Needle, 1, "bubble"));
    EXPECT_FALSE(wallet().CanAfford(CurrencyID::Gems, 101));
    EXPECT_TRUE(wallet().CanAffordOrTip(CurrencyID::Gems, 100));
    EXPECT_EQ(shown, QList({ CurrencyID::Coins, CurrencyID::Gems }));
    EXPECT_EQ(wallet().Coins(), 100);
}

TEST_F(Wallet, EnergyGrowsByOneInTwoMinutesAlsoWhileTheGameIsClosed)
{
    keepEnergy(40);
    restart(119s);
    EXPECT_EQ(wallet().Energy(), 40);
    restart(1s);
    EXPECT_EQ(wallet().Energy(), 41);
    restart(3780s); // energy for 31 and a half
    EXPECT_EQ(wallet().Energy(), 72);
    restart(60s); // half of the next energy had grown already
    EXPECT_EQ(wallet().Energy(), 73);
    restart(24h * 400);
    EXPECT_EQ(wallet().Energy(), 100);
    EXPECT_FALSE(wallet().IsCountingEnergy());
    restart(24h); // a full wallet saves no time for later
    keepEnergy(99);
    pass(119s);
    wallet().RefreshEnergyValue();
    EXPECT_EQ(wallet().Energy(), 99);
}

TEST_F(Wallet, AClockSetBackBeginsTheTwoMinutesAnew)
{
    keepEnergy(40);
    restart(-24h);
    EXPECT_EQ(wallet().Energy(), 40);
    EXPECT_EQ(wallet().NextAddEnergyDate(), 121s);
    restart(120s);
    EXPECT_EQ(wallet().Energy(), 41);
}

TEST_F(Wallet, OnlyGrowingEnergyStopsAtTheTop)
{
    wallet().Add(CurrencyID::Energy, 50, "gift");
    EXPECT_EQ(wallet().Energy(), 150);
    keepEnergy(101);
    EXPECT_FALSE(wallet().IsCountingEnergy());
    keepEnergy(90);
    EXPECT_TRUE(wallet().IsCountingEnergy());
    wallet().Add(CurrencyID::Energy, 10, "gift");
    EXPECT_FALSE(wallet().IsCountingEnergy());

    wallet().isPassPaid = [] { return true; }; // more grows with the month's pass
    wallet().RefreshEnergyValue();
    pass(24h);
    wallet().RefreshEnergyValue();
    EXPECT_EQ(wallet().Energy(), 200);
}

TEST_F(Wallet, TellsHowLongEnergyTakes)
{
    EXPECT_EQ(wallet().NextAddEnergyDate(), 0s);
    EXPECT_EQ(wallet().ReturnRecoveryEnergyTime(), 0);
    keepEnergy(98);
    EXPECT_EQ(wallet().NextAddEnergyDate(), 121s); // a second more than one energy takes
    EXPECT_EQ(wallet().ReturnRecoveryEnergyTime(), 241);
    pass(100s);
    EXPECT_EQ(wallet().NextAddEnergyDate(), 21s);
    EXPECT_EQ(wallet().ReturnRecoveryEnergyTime(), 141);
}

TEST_F(Wallet, EnergyGrowsWhileTheGameRuns)
{
    GameManager::Instance();
    keepEnergy(40);
    run(119);
    EXPECT_EQ(wallet().Energy(), 40);
    run(242);
    EXPECT_EQ(wallet().Energy(), 43);
}

TEST_F(Wallet, EndlessEnergyCostsNothingUntilItsLastMoment)
{
    auto& endless = InfiniteEnergySystem::Instance();
    EXPECT_FALSE(endless.IsInInfiniteEnergy());
    endless.AddInfiniteEnergyTime(0);
    endless.AddInfiniteEnergyTime(-60);
    EXPECT_FALSE(endless.IsInInfiniteEnergy());
    endless.AddInfiniteEnergyTime(3600);
    endless.AddInfiniteEnergyTime(1800); // on top of the hour that is left
    EXPECT_TRUE(wallet().Spend(CurrencyID::Energy, 5000, "tap"));
    EXPECT_EQ(wallet().Energy(), 100);

    endless.Begin();
    restart(5400s);
    EXPECT_TRUE(InfiniteEnergySystem::Instance().IsInInfiniteEnergy());
    restart(1s);
    EXPECT_FALSE(InfiniteEnergySystem::Instance().IsInInfiniteEnergy());
    InfiniteEnergySystem::Instance().AddInfiniteEnergyTime(60);
    restart(9000s); // endless energy waits for the first tap
    EXPECT_EQ(InfiniteEnergySystem::Instance().Left(), 60s);
    InfiniteEnergySystem::Instance().Begin();
    InfiniteEnergySystem::Instance().AddInfiniteEnergyTime(30);
    restart(89s);
    EXPECT_TRUE(InfiniteEnergySystem::Instance().IsInInfiniteEnergy());
    restart(2s);
    EXPECT_FALSE(InfiniteEnergySystem::Instance().IsInInfiniteEnergy());
}

TEST_F(Wallet, TheCloudCopyBringsEverythingBack)
{
    wallet().Add(CurrencyID::Coins, 11, "gift");
    keepEnergy(50);
    InfiniteEnergySystem::Instance().AddInfiniteEnergyTime(60);
    const Json copy = wallet().GetData_ToFirestore();
    const QString ticks = InfiniteEnergySystem::Instance().GetLocalData();
    wallet().Add(CurrencyID::Coins, 500, "gift");
    wallet().Add(CurrencyID::Energy, 500, "gift");

    wallet().ResetData_ByFirestore(copy);
    InfiniteEnergySystem::Instance().SetLocalDataFromFirestore("soon"); // no number: the time stays
    EXPECT_EQ(InfiniteEnergySystem::Instance().GetLocalData(), ticks);
    restart(240s);
    EXPECT_EQ(wallet().Coins(), 111);
    EXPECT_EQ(wallet().Energy(), 52);

    wallet().ResetData_ByFirestore({}); // no copy: nothing changes
    wallet().ResetData_ByFirestore(Json::Object { { "Coins", "7" }, { "Gems", "many" } });
    restart();
    EXPECT_EQ(wallet().Coins(), 7);
    EXPECT_EQ(wallet().Gems(), 100);
}

TEST_F(Wallet, SpentEnergyIsReportedInOneSum)
{
    wallet().Spend(CurrencyID::Energy, 1, "Lv7");
    wallet().Spend(CurrencyID::Energy, 2, "Lv7");
    const auto before = reports();
    wallet().TrickEnergy();
    const auto sent = reports().mid(before.size());
    EXPECT_EQ(sent.count("Lv7"), 1) << sent.toStdString();
    wallet().TrickEnergy();
    EXPECT_EQ(reports().size(), before.size() + sent.size());
}

TEST_F(Wallet, DoubleEnergyIsKeptAndToldOnce)
{
    int told = 0;
    MergeTwoSystem::Instance().doubleEnergy.listen(nullptr, [&] { ++told; });
    MergeTwoSystem::Instance().SetDoubleEnergy(true);
    MergeTwoSystem::Instance().SetDoubleEnergy(true);
    EXPECT_EQ(told, 1);
    restart();
    EXPECT_TRUE(MergeTwoSystem::Instance().DoubleEnergyType());
}
