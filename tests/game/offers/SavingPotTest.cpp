// The jar that fills while the player spends: when one stands there, what falls into it, and who takes it home.
#include "base/LanguageManager.h"
#include "game/board/controller/MergeController.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/offers/savingpot/UIPanel_SavingPot.h"
#include "game/shell/wallet/InfiniteEnergySystem.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"

// The tests play the jar through the running game: they set the clock, level and remote value,
// start the game, spend currency, then ask the manager, the panel and the wallet for the outcome.
// The constructor has already started the game in an energy round, so a test that needs another
// day, level or remote value calls startAt again. Such a restart keeps what was saved, and several
// tests rely on this to carry a filled or bought jar over to the next start. Spending goes through
// the wallet rather than straight into the manager.
struct SavingPot : MainlineTest {
    SavingPot() { startAt(energyDay); }

    // A Monday and the Tuesday of the week after. Energy and gems take turns by the week, so these
    // jars end on 8 and 15 March.
    static constexpr auto energyDay = "2026-03-02T10:00:00Z", gemsDay = "2026-03-10T10:00:00Z"; // each until Sunday

    static SavingPotManager& pot() { return SavingPotManager::Instance(); }
    static Currencies& wallet() { return Currencies::Instance(); }
    static UISystem& panels() { return UISystem::Instance(); }
    static void setLevel(int level)
    {
        line().SetSaveDataFromFirestore(
            Json::Object { { "level", level }, { "finalTask", "" }, { "completeAll", false } });
    }
    // The order matters: clock, level and remote value must stand before Init, since the jar
    // depends on them. QueryOrder comes last, so that a purchase still unfinished from an earlier
    // start meets a manager that is ready for it.
    void startAt(const QString& time, int level = 8)
    {
        restartGame();
        setClocks(time);
        setLevel(level);
        // Only null leaves the setting alone. An empty string is passed on, as IsSetFromAfar needs
        // for its last case.
        if (remote)
            phone().settings.Set("remoteConfig", Json::Object { { "SavingPotGift", remote } });
        Quelto::BraxoSdkListener::Instance().Enable();
        pot().Init();
        Billing::Instance().QueryOrder();
    }
    const char* remote = nullptr; // what is set from afar; null: as the game comes
    // The cost is put into the wallet first, so no test has to provide for it, and an ordinary
    // spending leaves the balance where it was.
    static void spend(CurrencyID currency, int cost)
    {
        wallet().Add(currency, cost, "test");
        ASSERT_TRUE(wallet().Spend(currency, cost, "test"));
    }
    static UIPanel_SavingPot* panel() { return panels().IsFirstUI<UIPanel_SavingPot>("UIPanel_SavingPot"); }
    UIPanel_SavingPot* openPanel()
    {
        panels().ShowUI(UIPanelDataBase("UIPanel_SavingPot", UIShowLayer::Popup));
        run(1.5);
        return panel();
    }
    void collect()
    {
        click(findItem(stage().canvas, "collect"));
        run(2);
    }
};

TEST_F(SavingPot, StandsThereRoundByRound)
{
    struct Case {
        const char *now, *first, *end; // empty: no jar stands there now
        PotType type = PotType::Energy;
    };
    // A round runs from Monday 00:00 to Sunday 00:00, that last second included, and the kinds
    // alternate from the energy week of 5 January 2026. The week of 28 December 2026 begins 51
    // weeks later, an odd number, hence gems; that of 28 February 2028 begins after 112, hence
    // energy.
    for (const auto& [now, first, end, type] : {
             Case { "2025-12-31T23:59:59Z", "", "" },
             { "2026-01-05T00:00:00Z", "", "2026-01-11T00:00:00Z" },
             { "2026-01-11T00:00:00Z", "", "2026-01-11T00:00:00Z" },
             { "2026-01-11T00:00:01Z", "", "" },
             { "2026-01-12T00:00:00Z", "", "2026-01-18T00:00:00Z", PotType::Gems },
             { "2027-01-01T12:00:00Z", "", "2027-01-03T00:00:00Z", PotType::Gems }, // over the new year
             { "2028-02-29T12:00:00Z", "", "2028-03-05T00:00:00Z" },                // over a leap day
             // A new player has three days from the first one on, with the jar that stood there then.
             { "2026-03-07T12:00:00Z", "2026-03-06T10:00:00Z", "2026-03-09T10:00:00Z" },
             { "2026-03-09T09:00:00Z", "2026-03-06T10:00:00Z", "2026-03-09T10:00:00Z" },
             { "2026-03-09T11:00:00Z", "2026-03-06T10:00:00Z", "" }, // this round began within the three days
             { "2026-03-16T00:00:00Z", "2026-03-06T10:00:00Z", "2026-03-22T00:00:00Z" },
             // The clock was ahead on the first day.
             { "2026-03-01T00:00:00Z", "2026-03-06T10:00:00Z", "2026-03-01T00:00:00Z", PotType::Gems },
         }) {
        // Written before the start, so that Init already finds this first day in the save.
        SaveUtils::SetDate("Pot_firstTime", timeFrom(first));
        startAt(now);
        EXPECT_EQ(pot().IsOpenSavingPot(), *end != 0) << now << " " << first;
        if (!*end)
            continue;
        EXPECT_EQ(pot().GetEndTime(), timeFrom(end)) << now << " " << first;
        EXPECT_EQ(pot().m_openType(), type) << now << " " << first;
    }
}

TEST_F(SavingPot, ComesAtLevelSixWithThePlayersWayHome)
{
    startAt(energyDay, 5);
    pot().ToggleLevelToUnlock();
    EXPECT_FALSE(pot().IsOpenSavingPot());
    setLevel(6);
    // The energy goes before the manager hears of the new level and must count nevertheless: 50 at
    // five for each piece make 10.
    spend(CurrencyID::Energy, 50);
    pot().ToggleLevelToUnlock();
    // Three days from 2 March, and not the Sunday on which the ordinary round would end.
    EXPECT_EQ(pot().GetEndTime().date(), QDate(2026, 3, 5));
    EXPECT_EQ(pot().GetPotValue(), 10);
    // If the second call began the three days anew, the end would move to 7 March.
    setClocks("2026-03-04T10:00:00Z");
    pot().ToggleLevelToUnlock(); // the jar comes only once
    startAt("2026-03-04T10:00:00Z", 7);
    EXPECT_EQ(pot().GetEndTime().date(), QDate(2026, 3, 5));
    EXPECT_EQ(pot().GetPotValue(), 10);
}

TEST_F(SavingPot, IsSetFromAfar)
{
    struct Case {
        const char* value;
        const char* end; // empty: no jar, since this one couldn't be filled or sold
    };
    // The game's own jar would stand on this day, so the cases without an end also show that a
    // useless remote value doesn't bring it back. With a start but no end the jar lasts three
    // days, from 1 to 4 March. Numbers and the whole entry may come as strings, and a broken
    // energy entry leaves the gems entry usable.
    for (const auto& [value, end] :
        {
            Case { R"({"energy":{"startTime":"2026-03-01 00:00","Rate":5,"payID":18}})", "2026-03-04T00:00:00Z" },
            { R"({"energy":"{\"startTime\":\"2026-03-01\",\"endTime\":\"2026-03-03\",\"Rate\":\"2.5\",\"payID\":\"18\"}"})",
                "2026-03-03T00:00:00Z" },
            { R"({"energy":"{", "gems":{"startTime":"2026-03-01","Rate":1,"payID":15}})", "2026-03-04T00:00:00Z" },
            { R"({"energy":{"endTime":"2026-03-03","Rate":5,"payID":18}})", "2026-03-03T00:00:00Z" },
            { R"({"energy":{"startTime":"2026-03-01 00:00","payID":18}})", "" },
            { R"({"energy":{"startTime":"2026-03-01 00:00","Rate":5}})", "" },
            { R"({"energy":{"Rate":5,"payID":18}})", "" },
            { "{}", "" },
            { "{", "" },
            { "", "" },
        }) {
        remote = value;
        startAt(energyDay);
        EXPECT_EQ(pot().IsOpenSavingPot(), *end != 0) << value;
        if (*end) {
            EXPECT_EQ(pot().GetEndTime(), timeFrom(end)) << value;
        }
    }
}

TEST_F(SavingPot, FillsWithWhatIsSpentOfItsKind)
{
    remote = R"({"energy":{"startTime":"2026-03-01 00:00","endTime":"2026-03-08","Rate":10,"payID":18}})";
    startAt(energyDay);
    spend(CurrencyID::Gems, 100);
    spend(CurrencyID::Coins, 100);
    EXPECT_EQ(pot().GetPotValue(), 0);
    // Ten energy for each piece, of which a begun one counts.
    for (const int shown : { 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 2 }) {
        spend(CurrencyID::Energy, 1);
        EXPECT_EQ(pot().GetPotValue(), shown);
    }
    // The 11 energy outlast the restart: with 9 more they are exactly 20, which must not round up
    // to three.
    startAt(energyDay);
    spend(CurrencyID::Energy, 9);
    EXPECT_EQ(pot().GetPotValue(), 2);
    spend(CurrencyID::Energy, 1971);
    EXPECT_EQ(pot().GetPotValue(), 200); // 199.1, rounded up
    // 6991 energy would be 700 pieces, but the jar holds no more than 300.
    spend(CurrencyID::Energy, 5000);
    EXPECT_EQ(pot().GetPotValue(), 300);

    // The remote value has no entry for gems, and the energy jar ended on 8 March.
    startAt(gemsDay); // the next jar
    EXPECT_FALSE(pot().IsOpenSavingPot());
}

TEST_F(SavingPot, KeepsWhatIsInItWhateverClockOrPhone)
{
    spend(CurrencyID::Energy, 1000);
    // 18 March lies in an energy round too, so the kind alone must not decide whose content is
    // shown. Going back to the first round has to bring its 200 pieces back after each wrong date.
    for (const char* wrong :
        { "2025-01-01T10:00:00Z", gemsDay, "2026-03-18T10:00:00Z", "2027-06-01T10:00:00Z", gemsDay }) {
        startAt(wrong);
        EXPECT_EQ(pot().GetPotValue(), 0) << wrong;
        startAt(energyDay);
        EXPECT_EQ(pot().GetPotValue(), 200) << wrong;
    }
    const Json copy = pot().GetSaveDataToFirestore();
    SaveUtils::DeleteAll();
    // A start on the emptied save comes first, to prove that the 200 pieces further down can come
    // from the copy alone.
    startAt(energyDay);
    EXPECT_EQ(pot().GetPotValue(), 0);
    pot().SetSaveDataFromFirestore(copy);
    startAt(energyDay);
    EXPECT_EQ(pot().GetPotValue(), 200);
}

TEST_F(SavingPot, ComesBackOnceBoughtAlsoWithoutAStart)
{
    remote = R"({"energy":{"endTime":"2026-03-03","loopDay":7,"Rate":5,"payID":18}})";
    startAt(energyDay);
    spend(CurrencyID::Energy, 1000);
    // Called without the till, so just the bookkeeping of rounds is tested. With a loop of seven
    // days the end moves from 3 to 10 March, and 9 March therefore belongs to a round this
    // purchase must not close.
    pot().Bought(pot().Pack());
    EXPECT_FALSE(pot().IsOpenSavingPot());
    startAt("2026-03-09T10:00:00Z");
    EXPECT_TRUE(pot().IsOpenSavingPot());
}

TEST_F(SavingPot, EndlessEnergyIsNotSpent)
{
    InfiniteEnergySystem::Instance().AddInfiniteEnergyTime(60);
    // The wallet still reports success here, though nothing may reach the jar; otherwise the 50
    // would show as 10 pieces.
    spend(CurrencyID::Energy, 50);
    EXPECT_EQ(pot().GetPotValue(), 0);
}

TEST_F(SavingPot, ComesByItselfTwiceARoundInAPause)
{
    const BoardCell cell { 4, 4 };
    put(cell, "Blender_4");
    BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
    run(3);
    // Waits long enough for a pause, then closes the panel it finds, so that the next call can't
    // count the same appearance again.
    const auto seen = [this] {
        run(2);
        if (!panel())
            return false;
        panel()->Close();
        run(1);
        return true;
    };
    // The first press lasts the two seconds that `seen` waits, so it is the finger on the board
    // that holds the panel back. The short ones show that .4 seconds after a release isn't a pause
    // yet.
    for (const double seconds : { 2., .1, .1 }) {
        press(MergeController::CurrentController()->CanvasCenterOf(cell));
        spend(CurrencyID::Energy, 400);
        run(seconds);
        release(MergeController::CurrentController()->CanvasCenterOf(cell));
        run(.4);
        EXPECT_FALSE(panel());
    }
    // By now 1200 energy make 240 pieces. The next 50 make 250 and bring nothing, 500 more fill
    // the jar to its 300 and bring the second visit, and after that the round has had both.
    EXPECT_TRUE(seen());
    spend(CurrencyID::Energy, 50);
    EXPECT_FALSE(seen());
    spend(CurrencyID::Energy, 500);
    EXPECT_TRUE(seen());
    spend(CurrencyID::Energy, 500);
    EXPECT_FALSE(seen());
}

TEST_F(SavingPot, TheScreenBehindItOnlyDarkens)
{
    openPanel();
    const auto light = [] { return stage().window.grabWindow().pixelColor(4, 700).lightness(); };
    // Taken with the panel fully open, thus the darkest the screen may get. A frame below it while
    // the panel opens again would be a flicker.
    const int last = light();
    panels().HideAllUI();
    run(1);
    panels().ShowUI(UIPanelDataBase("UIPanel_SavingPot", UIShowLayer::Popup));
    for (int frame = 0; frame < 40; ++frame) {
        run(1 / 60.);
        EXPECT_GE(light(), last) << frame;
    }
}

TEST_F(SavingPot, SpeaksALanguageThatIsChosenWhileItIsOpen)
{
    startAt(gemsDay);
    spend(CurrencyID::Gems, 236);
    run(2);
    ASSERT_TRUE(panel());
    const QString invitation = Localization::Translate("SavingPot_Desc5");
    EXPECT_TRUE(panel()->t_Desc->text().endsWith(invitation));
    LanguageManager::SetNewLanguage("Deutsch");
    EXPECT_TRUE(panel()->t_Desc->text().endsWith(Localization::Translate("SavingPot_Desc5")));
    // Without this the test would also pass if both languages had the same words.
    EXPECT_NE(invitation, Localization::Translate("SavingPot_Desc5"));
}

TEST_F(SavingPot, IsBoughtByTouchOnceARound)
{
    startAt(gemsDay);
    auto* before = openPanel();
    // The panel can be opened with nothing in the jar, but the tap on its button must not lead to
    // a sale.
    picture("pot-empty");
    click(before->btn_Buy);
    run(1);
    EXPECT_EQ(panel(), before); // the panel stays, and says why the jar isn't sold
    before->Close();
    run(1);
    spend(CurrencyID::Gems, 236);
    run(2);
    ASSERT_TRUE(panel());
    picture("pot-gems");
    // Since `spend` gives back what it takes, the 23 gems below don't disturb this number, and the
    // difference at the end is the jar's content alone.
    const int gems = wallet().Gems();
    phone().settings.Set("payment", "cancel");
    click(panel()->btn_Buy);
    run(1);
    ASSERT_TRUE(panel());
    phone().settings.Set("payment", "succeed");
    // Spent while the panel is open: the pack on the button has to follow, from 236 to 259 at one
    // gem for each piece.
    spend(CurrencyID::Gems, 23);
    EXPECT_EQ(panel()->btn_Buy->Pack().RewardItems.first().num, 259);
    click(panel()->btn_Buy);
    run(2);
    collect();
    EXPECT_EQ(wallet().Gems(), gems + 259);
    EXPECT_FALSE(panels().TryGetUI("UIPanel_SavingPot"));
    EXPECT_FALSE(pot().IsOpenSavingPot());
    // The same round, so the purchase must have been saved. 24 March is in the next gems round,
    // two weeks on, which starts empty.
    startAt("2026-03-12T10:00:00Z");
    EXPECT_FALSE(pot().IsOpenSavingPot());
    startAt("2026-03-24T10:00:00Z");
    EXPECT_TRUE(pot().IsOpenSavingPot());
    EXPECT_EQ(pot().GetPotValue(), 0);
}

TEST_F(SavingPot, DeliveredLateItLeavesTheNextJarAlone)
{
    for (const bool isNextRound : { false, true }) {
        // The first pass has bought its round, so the second needs a fresh one of the same kind.
        const QString start = isNextRound ? "2026-03-30T10:00:00Z" : energyDay; // four weeks later
        startAt(start);
        spend(CurrencyID::Energy, 1000);
        run(2);
        ASSERT_TRUE(panel());
        phone().settings.Set("payment", "later");
        click(panel()->btn_Buy);
        run(1);
        // The order is open but not delivered. What counts is the content at delivery: 200 pieces
        // and these 50 make the 250 expected below.
        spend(CurrencyID::Energy, 250); // falls into the jar, too
        // The start asks for open orders and so delivers this one, either in its own round, whose
        // jar then closes, or in the next energy round, whose jar must stay.
        startAt(isNextRound ? "2026-04-13T10:00:00Z" : start);
        const int energy = wallet().Energy();
        run(2);
        collect();
        EXPECT_EQ(wallet().Energy(), energy + 250);
        EXPECT_EQ(pot().IsOpenSavingPot(), isNextRound);
    }
}

TEST_F(SavingPot, DeliveredLateItLeavesTheOtherJarAlone)
{
    remote = R"({"energy":{"startTime":"2026-03-01","endTime":"2026-03-08","Rate":5,"payID":18},
        "gems":{"startTime":"2026-03-05","endTime":"2026-03-15","Rate":1,"payID":15}})";
    startAt("2026-03-07T10:00:00Z");
    const auto pack = pot().Pack();
    // The pack was taken while the energy jar's days were running; on 9 March only the gems jar is
    // left, and the sale of the other must not close it.
    startAt("2026-03-09T10:00:00Z");
    pot().Bought(pack);
    EXPECT_TRUE(pot().IsOpenSavingPot());
}

TEST_F(SavingPot, ASmallOneStandsBesideTheOrders)
{
    setLevel(6); // at this level no other card of the strip takes the jar's place
    put({ 4, 4 }, "Blender_4");
    BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
    run(3);
    const auto* jar = findItem(stage().canvas, "savingPot");
    ASSERT_TRUE(jar);
    const auto flying = [] {
        const auto all = panels().GetUIParent(UIShowLayer::Top)->childItems();
        return std::ranges::count(all, QString("Icon_Reward_Energy"), [](auto* item) { return item->objectName(); });
    };
    // Five energy are one piece, so each tap gives reason for an icon, faster than they land. No
    // more than two may be in the air at once.
    for (int taps = 0; taps < 12; ++taps, run(.1)) {
        spend(CurrencyID::Energy, 5);
        EXPECT_LE(flying(), 2);
    }
    // Proves that icons did fly, without which the limit above would hold for nothing.
    EXPECT_GE(flying(), 1);
    run(2);
    EXPECT_EQ(flying(), 0);
    picture("pot-small");
    click(jar);
    run(1);
    ASSERT_TRUE(panel());
    panel()->Close();
    // There is no restart here: the strip has to drop the jar by itself once the clock has passed
    // the end.
    setClocks("2026-03-08T00:00:01Z"); // the jar's time is over
    run(3);
    EXPECT_FALSE(findItem(stage().canvas, "savingPot"));
}
