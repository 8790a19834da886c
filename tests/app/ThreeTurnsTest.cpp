// Benjamin's easel at random, for three turns and more. Its player wins pieces, leaves, loses and retries their levels,
// goes on with lost ones, opens chests, buys the paint box and hearts, which come late or twice, and watches adverts,
// which may never end; a turn ends with a level open, clocks are wrong, an older copy comes from the cloud, and the
// game is killed at any moment. After each step the player has exactly what a book says that this test keeps by itself.
// VANTOREL_SEED plays one game alone, for half a year, and tells about it.
#include "app/savegame/PlayerFirestoreData.h"
#include "base/TimeManager.h"
#include "engine/run/Random.h"
#include "engine/wiring/Upstairs.h"
#include "game/events/goals/PassPoints.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/OrderBook.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/game/Match_InGame.h"
#include "minigame/host/game/UIPanel_Match_GameOver.h"
#include "minigame/host/game/UIPanel_Match_RecoveryLife.h"
#include "minigame/package/levels/GlobalGameConfig.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "tests/support/MatchPlayer.h"
#include "tests/support/PhoneGame.h"
#include "ui/panels/UISystem.h"
#include <random>

using Match::GamePropType;

// What the player should have by now, kept apart from the game's own reckoning. It is stored in
// the save under "book", so when a killed game falls back to what it last saved, the book falls
// back to the same moment.
struct EaselBook {
    struct Turn {
        // Matches no week of the calendar used here, so the first lookAtTurn() begins a turn.
        int week = -1;
        QStringList won, paid; // pieces: "0_13"
        void Members(auto& member)
        {
            member("week", week);
            member("won", won);
            member("paid", paid);
        }
    };
    Turn turn, last;                  // last: comes back if only a wrong clock has ended it
    QStringList finished, chests;     // pictures, one entry for each time; chests like "Seasons_2"
    // Both are filled in only by written(), so after a restart they tell how many hearts there
    // were at the last save.
    int hearts = 0, heartsToCome = 0; // heartsToCome: they lie in popups
    int boxes = 0, giftsOfBoxes = 0;  // paint boxes that were bought, and gifts taken out of them

    void Members(auto& member)
    {
        member("turn", turn);
        member("last", last);
        member("finished", finished);
        member("chests", chests);
        member("hearts", hearts);
        member("heartsToCome", heartsToCome);
        member("boxes", boxes);
        member("giftsOfBoxes", giftsOfBoxes);
    }
};

struct ThreeTurns : PhoneGameTest, testing::WithParamInterface<int> {
    static constexpr qint64 minute = 60'000, day = 1440 * minute;
    static constexpr int pieces = Match::JigsawActiveManager::pieces, pictures = Match::JigsawActiveManager::pictures;
    const bool isWatched = qEnvironmentVariableIsSet("VANTOREL_SEED");
    // The constructor gives the game's own chance the same seed, so one number fixes both what the
    // player does and what the game draws.
    std::mt19937 dice { uint(GetParam()) };
    EaselBook book;
    // They belong to the test and not to the save, so a restart doesn't take them away.
    QList<Json> copies; // earlier states of the game, as the cloud keeps them
    // Counted once the setup is over. From then on all() must equal this plus promised().
    Goods atFirst;

    ThreeTurns()
    {
        // The seed comes before begin(), so that nothing is drawn from an unseeded chance. The
        // level and the coins are given to the running game, then saved and started again, and
        // only then is atFirst counted, so none of them has to be promised.
        chance().seed(GetParam());
        phone.Offer({ "match_active" });
        phone.pays = [this] { return !oneIn(4); };
        begin();
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 15 } });
        Currencies::Instance().Add(CurrencyID::Coins, 20'000, "test");
        frame();
        restart(phone.landed);
        atFirst = all();
    }
    // Gives 0 to end - 1. The end must be above 0, which is why the copies are checked for being
    // empty before one is drawn.
    int below(int end) { return int(dice() % end); }
    bool oneIn(int n) { return !below(n); }
    // Rolls no dice, so a watched game makes the same choices as an unwatched one with that seed.
    void tell(const char* what, int how = 0) const
    {
        if (isWatched)
            std::printf("%s  %s %d\n", qPrintable(TimeManager::ServerUtcNow().toString(Qt::ISODate)), what, how);
    }
    static MatchGameManager& easel() { return MatchGameManager::Instance(); }
    static Match::JigsawActiveManager& jigsaw() { return Match::JigsawActiveManager::Instance(); }
    static Match::GameManager& player() { return Match::GameManager::Instance(); }
    // The picture comes first: "0_13" is piece 13 of picture 0. win() reads the picture back from
    // the first character alone, so there may be no more than ten pictures.
    static QString nameOf(int group, int piece) { return QString("%1_%2").arg(group).arg(piece); }

    // ---- The book

    void begin() override
    {
        loadGame();
        connect();
        // Below this level neither the easel nor the book's turn is looked at. The first begin()
        // in the constructor comes before the level is set.
        if (TaskGoalsManager::Instance().curLevelIndex() < 9)
            return;
        EXPECT_TRUE(jigsaw().ChickActive_Jigsaw()) << "there is always a turn";
        lookAtTurn();
    }
    void plugIn() override
    {
        PhoneGameTest::plugIn();
        book = Quelto::JsonUtil::Deserialize<EaselBook>(SaveUtils::GetString("book"));
        // The hearts change all the time, so the book is written at the last moment before a save
        // lands, and both show the same state.
        beforeLanding().listen(nullptr, [this] { SaveUtils::SetString("book", written()); });
        // With the pass, more energy would grow than the book knows.
        Currencies::Instance().isPassPaid = [] { return false; };
        setUpstairs<PassPoints>(nullptr); // the month's pass would give more than the book knows
        for (const char* name : { "InfiniteLife", "matchLife" }) // these run out, so count what was given
            for (auto& route : GameManager::Instance().rewardRoutes)
                if (route.takes({ name, 1 })) {
                    // Hearts are spent and endless life runs out, so what is left proves nothing.
                    // This sum only grows: two gifts of 5 hearts make 10, however many were lost
                    // in between. The old grant is copied into the new one and still does the
                    // giving.
                    route.grant = [name, give = route.grant](auto& reward, auto& season, auto& flight) {
                        SaveUtils::SetInt(name, SaveUtils::GetInt(name) + reward.num);
                        give(reward, season, flight);
                    };
                    break;
                }
        for (auto& route : Billing::Instance().purchaseRoutes)
            if (route.saveId == "matchpassbuy")
                route.delivered = [this, deliver = route.delivered](auto& pack) {
                    tell("has got a paint box");
                    ++book.boxes;
                    // Must be asked before deliver(), which may change the answer. The first box
                    // adds 7 gifts that wait inside it. A second one books its gifts as promised
                    // and taken here, so that compare() still comes out even.
                    if (easel().isbuypass()) { // a second box in one turn gives all at once
                        promise(easel().Pass().All(RewardLadder::Paid));
                        book.giftsOfBoxes += MatchGameManager::passDays;
                    }
                    deliver(pack);
                    EXPECT_FALSE(isLost()) << "it goes on";
                };
        // The refill has its own entry, placed first, which promises its goods. buy() promises
        // nothing, since an order may come late.
        Billing::Instance().purchaseRoutes.prepend({ hearts().SaveID, [](auto& pack) { promise(pack.RewardItems); } });
    }
    QString written()
    {
        book.hearts = player().Power();
        book.heartsToCome = int(owed()["matchLife"]);
        return Quelto::JsonUtil::Serialize(book);
    }
    // The purchase and the entry in purchaseRoutes both use this pack, so their ids always agree.
    static PayPackDefinition hearts()
    {
        return {
            .SaveID = "match_refillpack", .PayIdText = "47", .RewardItems = { { "matchLife", 5 }, { "Undo", 2 } }
        };
    }

    // Whole weeks since Monday, 5 January 2026: 18 January is 13 days later and gives 1, 19
    // January gives 2.
    static int week() { return int(timeFrom("2026-01-05T00:00:00Z").daysTo(TimeManager::ServerUtcNow()) / 7); }
    void lookAtTurn() // a new turn begins only when the game starts
    {
        auto& turn = book.turn;
        // A turn from a later week was begun while the clock was ahead. It stays until its week
        // comes, unless all its pieces are won or the turn before it belongs to the present week.
        const bool isToCome = turn.week > week() && turn.won.size() < pictures * pieces;
        if (turn.week == week() || (isToCome && book.last.week != week()))
            return;
        // With turn 5, last 4 and the clock in week 6, the swap brings up 4, which doesn't fit and
        // gives way to a new 6, while 5 is kept as last. If the clock then goes back to week 5,
        // the swap brings back 5 with its pieces won and paid.
        std::swap(turn, book.last);
        if (turn.week != week())
            turn = { .week = week() };
        tell("another turn", turn.week);
    }

    static Goods all()
    {
        // The level's helpers are added under the names that rewards use for them, so that the sum
        // can be compared with what was promised.
        Goods all = held();
        all["Remove"] += player().GetGamePropCount(GamePropType::eMatchRecycleProp);
        all["Undo"] += player().GetGamePropCount(GamePropType::eMatchRollBackProp);
        all["Random"] += player().GetGamePropCount(GamePropType::eMatchShuffleProp);
        for (const char* name : { "InfiniteLife", "matchLife" })
            all[name] += SaveUtils::GetInt(name);
        all.remove("Coins_2"); // comes from the town's events, not from the easel
        return all;
    }
    static int owedOf(const char* side)
    {
        // Gifts left from ended turns stand in the save as words like "vip_2" or "free_5", and
        // each one found is one gift.
        return int(easel().GetSaveDataToFirestore()["passData"].toQString().count(QString(side) + '_'));
    }
    void compare()
    {
        // The sums must be equal, so a gift paid twice fails just like one that was lost.
        Goods due = atFirst;
        due += promised();
        EXPECT_EQ(all(), due);
        for (int group = 0; group < pictures; ++group)
            for (int piece = 0; piece < pieces; ++piece) {
                const QString name = nameOf(group, piece);
                // This only asks whether the piece is still to be won. Whether its picture has its
                // turn is tested through StartGame() in play().
                EXPECT_EQ(jigsaw().CanStartGame(group, piece), !book.turn.won.contains(name)) << qPrintable(name);
                EXPECT_EQ(easel().ChickLvUnlock(group, piece), book.turn.paid.contains(name)) << qPrintable(name);
            }
        const auto& config = Match::GlobalGameConfig::GetConfig();
        for (const auto& picture : config.mJigsawCollectConfig_)
            EXPECT_EQ(jigsaw().CollectionGetTimeDict().value(picture.mId_).Count, book.finished.count(picture.mId_));
        const int inBox = easel().isbuypass() ? 7 - int(easel().Pass().taken[RewardLadder::Paid].size()) : 0;
        // Each paid gift is either taken, left over from an ended turn, or still in the box. With
        // one box and two gifts taken that is 2 + 0 + 5 = 7, and once the turn has ended, 2 + 5 +
        // 0 = 7.
        EXPECT_EQ(book.giftsOfBoxes + owedOf("vip") + inBox, 7 * book.boxes);
    }

    // ---- What the player does

    static Match::Manager_MatchGame* level()
    {
        // Null while no level is open, so lose() may be called only after a level has started.
        const auto* picnic = UISystem::Instance().TryGetUIOnlyOpen<Match_InGame>("Match_InGame");
        return picnic ? picnic->Game().get() : nullptr;
    }
    static bool isLost() { return level() && level()->IsGameOver() && !level()->IsWon(); }
    void lose()
    {
        MatchPlayer::Lose(*level());
        run(3);
        auto* panel = UISystem::Instance().TryGetUIOnlyOpen<UIPanel_Match_GameOver>("UIPanel_Match_GameOver");
        ASSERT_TRUE(panel);
        if (oneIn(4))
            return;
        watch(*panel->btn_Continue);
    }
    void refill()
    {
        // Takes 0 to 9 hearts, so the popup is met with few hearts as well as with many.
        player().ChangePower(-below(10)); // hearts lost in earlier levels
        const char* name = "UIPanel_Match_RecoveryLife";
        UISystem::Instance().ShowUI(UIPanelDataBase(name, UIShowLayer::Popup));
        run(1);
        auto* panel = UISystem::Instance().TryGetUIOnlyOpen<UIPanel_Match_RecoveryLife>(name);
        ASSERT_TRUE(panel);
        if (oneIn(2)) {
            // Has to be read before the tap, which spends the gems. The hearts are checked right
            // here, and only the gems go into what was promised. With too few gems nothing may
            // change.
            const bool isPaid = Currencies::Instance().Gems() >= UIPanel_Match_RecoveryLife::cost;
            const int before = player().Power();
            panel->btn_Pay->onClick();
            EXPECT_EQ(player().Power(), before + (isPaid ? 5 : 0));
            if (isPaid)
                promise({ { "gems", -UIPanel_Match_RecoveryLife::cost } });
        } else {
            watch(*panel->btn_AD);
        }
    }
    void watch(const UiButton& button)
    {
        phone.film.clear(); // the advert before has ended, even if the phone never said so
        button.onClick();
        run(.1);
        endFilm();
    }
    void endFilm()
    {
        if (phone.film.isEmpty() || oneIn(4)) // the advert ends later, or never
            return;
        // The film is taken out first, so it can end only once. If the line above returns, it
        // stays there for a later step to end.
        const QString film = std::exchange(phone.film, {});
        phone.callback("onAdShow", "2|" + film);
        if (!oneIn(4)) { // one advert in four is closed early, and pays nothing
            tell(qPrintable("has watched for " + film));
            const int before = player().Power();
            const bool isForLife = film == "matchGame_GetEnergy", wasLost = isLost();
            // The phone may report the same reward twice, but it may be paid only once.
            for (int times = 1 + below(2); times > 0; --times)
                phone.callback("onReceiveReward", "0|1|" + film);
            // isForLife counts as 1 or 0, so only the film for hearts adds one. Other films let a
            // lost level go on, or give one "Remove" if no level is lost.
            EXPECT_EQ(player().Power(), before + isForLife);
            if (!isForLife && !wasLost)
                promise({ { "Remove", 1 } });
            // A level that was lost stays so only after the film for hearts.
            EXPECT_EQ(isLost(), wasLost && isForLife);
        }
        phone.callback("onVideoAdClosed", film);
    }
    void win(int piece)
    {
        // The picture, its name and the prizes are read before WinLevel(), because a win may move
        // the easel on to the next picture.
        const int group = jigsaw().GameGroupIndex();
        const bool isNew = !book.turn.won.contains(nameOf(group, piece));
        const QString picture = jigsaw().NowActiveJigsaw().value(group).BGid;
        Rewards prizes = easel().curMatchLvReward();
        easel().WinLevel();
        // Winning the same level again must give nothing more.
        easel().WinLevel();
        if (!isNew)
            return;
        // The piece itself is no part of the goods. The book keeps it in turn.won.
        prizes.removeIf([](auto& prize) { return prize.name == "matchJigsawItem"; });
        promise(prizes);
        book.turn.won << nameOf(group, piece);
        if (std::ranges::count_if(book.turn.won, [&](auto& won) { return won[0].digitValue() == group; }) < pieces)
            return;
        tell("has finished a picture");
        // Asked before this picture is added to the list, or its first time would already count as
        // a repeat.
        if (book.finished.contains(picture))
            promise({ { "energy", MatchGameManager::energyForRepeat } });
        book.finished << picture;
    }
    void winSome(int count) // wins levels without opening them
    {
        for (; count > 0 && jigsaw().GameGroupIndex() < pictures; --count) {
            // StartGame() isn't called here, so the piece and its prize are set by hand. A piece
            // that was won before still uses up one of the count.
            const int piece = jigsaw()._GameItemIndex = below(pieces);
            easel().SetCurLvReward();
            win(piece);
        }
    }
    void play()
    {
        takeWhatIsLeft(); // the easel would give these gifts after the level
        // Seven times in eight it is the picture whose turn it is, otherwise any picture, which
        // StartGame() may have to refuse.
        const int group = below(8) ? jigsaw().GameGroupIndex() : below(pictures), piece = below(pieces);
        const QString name = nameOf(group, piece);
        const int coins = Currencies::Instance().Coins();
        // All that is expected is worked out before StartGame(), since that call changes coins and
        // hearts.
        const bool canPlay = group == jigsaw().GameGroupIndex() && group < pictures && !book.turn.won.contains(name);
        const bool isPaid = book.turn.paid.contains(name);
        const bool canPay = isPaid || coins >= MatchGameManager::PriceOfPiece();
        const bool isThere = easel().StartGame(group, piece);
        EXPECT_EQ(isThere, canPlay && canPay && (player().Power() > 0 || player().IsPowerUnlimit()));
        // The price is due even if there is no heart and the level stays shut. The piece then
        // counts as paid, and the next try costs no coins.
        if (canPlay && canPay && !isPaid) {
            promise({ { "coins", -MatchGameManager::PriceOfPiece() } });
            book.turn.paid << name;
        }
        if (!isThere)
            return;
        run(3);
        UISystem::Instance().HideAllUI(); // what was just bought lies in a popup over the level
        run(1);
        if (oneIn(3))
            lose();
        for (int ends = below(3); ends > 0; --ends) {
            const int before = player().Power(), cost = player().IsPowerUnlimit() ? 0 : 1;
            // A retry is only made if a heart is left after it: with 1 heart and a cost of 1 the
            // player stops.
            if (before <= cost)
                break;
            easel().RetryGame();
            run(3);
            EXPECT_EQ(player().Power(), before - cost);
        }
        // Up to 8 days pass, which can reach the next week. The book still keeps its turn, as a
        // new one begins only when the game starts.
        if (oneIn(4)) // the turn may end during the level
            setClocks(clocks().server.now() + below(9) * day);
        if (oneIn(5))
            return; // the level stays open, and the game may be killed
        // A lost level can only be left. One that still runs is left one time in three and won
        // otherwise.
        if (isLost() || oneIn(3)) {
            const int before = player().Power(), cost = player().IsPowerUnlimit() ? 0 : 1;
            easel().LeaveGame();
            EXPECT_EQ(player().Power(), std::max(0, before - cost));
        } else {
            win(piece);
            easel().BackToEasel();
        }
        run(3);
    }
    void openChests()
    {
        for (const auto& group : Match::GlobalGameConfig::GetConfig().mJigsawCollectGroupConfig_)
            for (int pos = 0; pos < 5; ++pos) {
                const QString name = QString("%1_%2").arg(group.mId_).arg(pos);
                // Different pictures count, not how often each was finished. With two of them
                // chests 1 and 2 may be opened, but not 3 and 4, and never 0.
                const auto have = std::ranges::count_if(
                    group.mCollectProps_, [this](auto& picture) { return book.finished.contains(picture); });
                const bool may = pos > 0 && pos <= have && !book.chests.contains(name);
                EXPECT_EQ(easel().TryClaimChest(group.mId_, pos), may) << qPrintable(name);
                // The same chest must not open again.
                EXPECT_FALSE(easel().TryClaimChest(group.mId_, pos));
                if (!may)
                    continue;
                tell("opens a chest");
                book.chests << name;
                promise(easel().GetGroupChestReward(group.mId_, pos));
            }
    }
    void takeFromBox()
    {
        // Goes one day beyond the box at both ends, where a claim must give nothing.
        for (int day = 0; day <= MatchGameManager::passDays + 1; ++day) {
            for (const auto side : { RewardLadder::Free, RewardLadder::Paid })
                if (easel().Pass().Of(day, side) == RewardLadder::Ready) {
                    // Promised before the claim, since a claimed gift is no longer Ready. The
                    // second claim below must add nothing.
                    promise(easel().Pass().steps[day - 1].rewards[side]);
                    book.giftsOfBoxes += side == RewardLadder::Paid;
                }
            easel().TryClaimPassReward(day, {});
            easel().TryClaimPassReward(day, {});
        }
    }
    void takeWhatIsLeft()
    {
        // The gifts move from left over to taken, so the sum in compare() stays the same. Both
        // this and the list must be read before the claim empties them.
        book.giftsOfBoxes += owedOf("vip");
        const QString all = easel().GetSaveDataToFirestore()["passData"].toQString();
        for (int day = 1; day <= MatchGameManager::passDays; ++day)
            for (const auto side : { RewardLadder::Free, RewardLadder::Paid })
                for (auto times = all.count(QString(side ? "vip_%1" : "free_%1").arg(day)); times > 0; --times)
                    promise(easel().Pass().steps[day - 1].rewards[side]);
        easel().ChickLastRewardClaim();
        easel().ChickLastRewardClaim();
    }
    void buy()
    {
        phone.asked = oneIn(2) ? easel().GetBuyPayBack() : hearts();
        Billing::Instance().TryMakePurchase(phone.asked, {});
    }

    // ---- Time, and the cloud

    void startAgain()
    {
        const qint64 now = clocks().server.now();
        if (oneIn(8)) { // the game first starts with a wrong clock
            // The clock is a week behind, right, or a week ahead. The levels won meanwhile are
            // saved before it is set right, so the next start finds a turn from another week.
            setClocks(now + (below(3) - 1) * 7 * day);
            restart(phone.landed);
            compare();
            winSome(below(4));
            frame();
            setClocks(now);
        } else if (oneIn(2))
            setClocks(now + below(4000) * minute);
        restart(phone.landed);
        // Hearts grow back to 7 at most, and those in popups come on top. From 3 saved and 5 to
        // come there may be 8 to 12, but from 9 and 5 exactly 14.
        EXPECT_GE(player().Power(), book.hearts + book.heartsToCome);
        EXPECT_LE(player().Power(), std::max(book.hearts, 7) + book.heartsToCome);
    }
    Json copy()
    {
        Json copy = Json::parse(PlayerFirestoreData::LocalToFirestoreJson().toUtf8());
        // The book, the promises and the two counters travel with the copy, so that what is
        // expected goes back to the same moment as the game.
        copy.set("book", written());
        copy.set("promised", SaveUtils::GetString("promised"));
        for (const char* name : { "InfiniteLife", "matchLife" })
            copy.set(name, SaveUtils::GetInt(name));
        return copy;
    }
    void takeOver(const Json& copy)
    {
        tell("takes over a copy");
        OrderBook::Instance().LeaveGame();
        PlayerFirestoreData::FirestoreDataToLocalData(copy);
        for (const char* name : { "book", "promised" })
            SaveUtils::SetString(name, copy[name].toQString());
        for (const char* name : { "InfiniteLife", "matchLife" })
            SaveUtils::SetInt(name, int(copy[name].toInt()));
        // Starts from phone.now, since the copy has only just been written and what landed before
        // is older.
        restart(phone.now);
        frame(); // saves the game's turn and the book's together
    }
};

static QList<int> seedsOfTurns()
{
    // Without the variable two games are played. A value that is no number counts as 0.
    return qEnvironmentVariableIsSet("VANTOREL_SEED") ? QList { qEnvironmentVariableIntValue("VANTOREL_SEED") }
                                                      : QList { 1, 2 };
}
INSTANTIATE_TEST_SUITE_P(Play, ThreeTurns, testing::ValuesIn(seedsOfTurns()), testing::PrintToStringParamName());

TEST_P(ThreeTurns, NothingIsLostOrPaidTwice)
{
    // 24 days touch at least four calendar weeks. The loop ends at the first failure, so the trace
    // names the step that broke the book.
    const qint64 end = clocks().server.now() + (isWatched ? 180 : 24) * day;
    while (clocks().server.now() < end && !HasFailure()) {
        const int what = below(22);
        SCOPED_TRACE(
            testing::Message() << "step " << what << " on " << TimeManager::ServerUtcNow().toString().toStdString());
        tell("step", what);
        switch (what) {
        case 0 ... 2:
            play();
            break;
        case 3 ... 4:
            winSome(below(20));
            break;
        case 5:
            openChests();
            break;
        case 6 ... 7:
            takeFromBox();
            break;
        case 8:
            takeWhatIsLeft();
            break;
        case 9:
            buy();
            break;
        case 10 ... 11:
            // Only here do purchases arrive, so many other steps may lie between the order and its
            // goods.
            if (!phone.underway.isEmpty())
                phone.Deliver(dice);
            break;
        case 12: // a popup gives what lies in it when it closes
            UISystem::Instance().HideAllUI();
            run(1);
            break;
        case 13:
            copies << copy();
            break;
        case 14:
            if (!copies.isEmpty() && oneIn(5)) {
                frame();
                takeOver(copies[below(int(copies.size()))]);
            }
            break;
        case 15:
            refill();
            break;
        case 16: // an advert may still be open from an earlier step
            endFilm();
            break;
        default: // the game ends, and begins again later
            // One time in three nothing is saved before the end, and all since the last save is
            // lost, in the game and in the book.
            if (!oneIn(3))
                frame();
            startAgain();
        }
        compare();
        // Saving only now and then leaves several steps unsaved for the next sudden end.
        if (oneIn(3))
            frame();
    }
}
