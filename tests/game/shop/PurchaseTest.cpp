// Plays the phone's store and its player at random, with all that can go wrong between them. The player begins as a
// guest, has two phones and maybe two accounts, and days go by. Between purchases the player watches adverts, reads
// messages and invites friends. At the end the books of both must agree to the coin: what was paid for or earned was
// given, once.
#include "app/savegame/PlayerFirestoreData.h"
#include "base/TimeManager.h"
#include "engine/data/Store.h"
#include "game/ads/AdRetry.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/events/signin/SignInSystem.h"
#include "game/items/RewardText.h"
#include "game/offers/bundle/CombinatieGiftManager.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/offers/remote/DailyGiftManager.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/offers/savingpot/SavingPotManager.h"
#include "game/promotion/InviteSystem.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/OwedRewards.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "game/shop/passes/CardManager.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/OrderBook.h"
#include "sdk/core/data/JsonUtil.h"
#include "tests/support/PhoneGame.h"
#include "ui/panels/UISystem.h"
#include <random>

struct Purchases : PhoneGameTest {
    Purchases()
    {
        phone.Offer({ "oneandonegift", "daily_pack", "CombiatieGift", "SavingPotGift" });
        begin();
    }

    void plugIn() override
    {
        PhoneGameTest::plugIn();
        // With the pass, energy would grow while the test counts it.
        Currencies::Instance().isPassPaid = [] { return false; };
    }
    void begin() override
    {
        loadGame();
        auto& routes = Billing::Instance().purchaseRoutes;
        for (auto& route : routes)
            for (int i = 0; i < 2; ++i)
                if (route.saveId == tickets()[i]->Pack().SaveID)
                    route.delivered = [i, deliver = route.delivered](auto& pack) {
                        const int before = tickets()[i]->IsBought() ? endOf(i) : today();
                        deliver(pack);
                        const int more = endOf(i) - before; // includes what was left of a ticket that ran out unseen
                        count("days of tickets", std::min(more, tickets()[i]->Days()));
                        SaveUtils::SetInt(ends[i], endOf(i));
                    };
        for (auto& route : routes)
            if (route.saveId.startsWith("Pot"))
                route.delivered = [deliver = route.delivered](auto& pack) {
                    const auto& wallet = Currencies::Instance();
                    const int gems = wallet.Gems(), energy = wallet.Energy();
                    deliver(pack);
                    count("more gems in the jar", wallet.Gems() - gems);
                    count("more energy in the jar", wallet.Energy() - energy);
                };
        routes.prepend({ "Fund:", [this](auto&) {
                            if (routeFails())
                                throw std::runtime_error("the fund is jammed");
                            count("routes");
                        } });
        Activity_CrossPromotion::Instance().InitActivity(R"({ "duration": 90000,
            "rewards": [{ "name": "Desserts_2", "num": 1 }], "app_info": [{ "android": "tea" }, { "android": "kites" }] })");
        InAppMessageSystem::Instance().InitSystem();
        connect();
        InviteSystem::Instance().GetReward(friends);
    }

    void pickUpOtherPhone(bool hasOwnStore)
    {
        const auto left = std::exchange(otherPhone, phone.landed);
        phone.safe = left;
        phone.store = hasOwnStore ? 1 - phone.store : 0;
        std::swap(friends, friendsOfOther);
        restart(left);
    }
    Phone::Values otherPhone;
    InviteSystem::Notices friendsOfOther;

    // The cloud has a copy of each account's game, which may be an old one. These functions do what CloudSystem does.
    void upload()
    {
        if (phone.account.isEmpty())
            return;
        if (OrderBook::Instance().Inherit(cloud[phone.account]["billings"], {}))
            Billing::Instance().QueryOrder();
        if (phone.SyncSaves())
            cloud[phone.account] = game();
    }
    static Json game()
    {
        Json copy = Json::parse(PlayerFirestoreData::LocalToFirestoreJson().toUtf8());
        for (const char* count : counts)
            copy.set(count, SaveUtils::GetInt(count));
        return copy;
    }
    void takeCopyOf(const QString& account)
    {
        OrderBook::Instance().LeaveGame();
        InviteSystem::Instance().LeaveGame();
        if (account != phone.account) {
            phone.now.removeIf([](const auto& value) {
                return value.key() != "billings_purchase_token" && value.key() != "InviteRewardID_left";
            });
            PlayerFirestoreData::ForgetLocalData();
        }
        const Json& copy = cloud[account];
        PlayerFirestoreData::FirestoreDataToLocalData(copy);
        for (const char* count : counts)
            SaveUtils::SetInt(count, int(copy[count].toInt()));
        SaveUtils::SetString("LOCAL_DATA_FIREBASE_ID", account);
        restart(phone.now);
    }
    QMap<QString, Json> cloud;

    static QList<PayPackDefinition> alwaysThere()
    {
        QList<PayPackDefinition> all = PayPackDefinition::Definitions();
        all << PayPackDefinition { "basket", "68", { { "Desserts_2", 3 }, { "coins", 7 } } }
            << PayPackDefinition { "Fund:2", "51", { { "gems", 5 } } }
            << PayPackDefinition { "Fund:3", "52" }; // a purchase of nothing but its route
        return all;
    }
    // What is on offer now, as the screens show it.
    static QList<PayPackDefinition> offers()
    {
        QList<PayPackDefinition> all;
        const auto add = [&](bool isOpen, const auto& pack) {
            if (isOpen)
                all << pack();
        };
        auto& twice = OneAddOneGiftManager::Instance();
        add(twice.ChickOpen() && twice.CanBuy(), [&] { return twice.Pack(); });
        auto& daily = DailyGiftManager::Instance();
        add(daily.ChickOpen(), [&] { return daily.Pack(); });
        auto& newcomer = NewComerGiftManager::Instance();
        add(newcomer.ChickOpen(), [&] { return newcomer.Pack(); });
        auto& jar = SavingPotManager::Instance();
        add(jar.IsOpenSavingPot() && jar.GetPotValue() >= jar.CanBuyValue, [&] { return jar.Pack(); });
        auto& bundle = CombinatieGiftManager::Instance();
        for (const auto part : { bundle.All, bundle.First, bundle.Second, bundle.Third })
            add(bundle.IsOpen(), [&] { return bundle.Pack(part); });
        auto& packages = GiftPackageManager::Instance();
        add(packages.GetIsPop(), [&] { return packages.GetGiftPackage()->Pack(); });
        for (CardManager* ticket : tickets())
            add(!ticket->IsBought(), [&] { return ticket->Pack(); });
        const auto* message = InAppMessageSystem::Instance().CurrentPackData();
        add(message && message->packType == InAppMessagePackType::Pay, [&] { return message->ForSale(); });
        for (const auto* fund : funds())
            all << fund->Pack(1);
        add(!SignInSystem::Instance().IsVip(), [] { return SignInSystem::Instance().VipPack(); });
        return all;
    }
    void tapOn(const PayPackDefinition& pack)
    {
        constexpr int groups = 4; // paying twice for a group gives the next one, as long as there is one
        if (isOfFund(pack) && std::ranges::count_if(phone.orders, isOfFund, &Phone::Order::pack) == groups)
            return;
        phone.asked = pack;
        Billing::Instance().TryMakePurchase(pack, {});
    }
    static bool isOfFund(const PayPackDefinition& pack) { return pack.SaveID.contains("fund group:"); }
    static QList<CardManager*> tickets() { return { &MonthCardManager::Instance(), &WeekCardManager::Instance() }; }
    static int today() { return int(TimeManager::ServerUtcNow().date().toJulianDay()); }
    static int endOf(int ticket) { return int(tickets()[ticket]->GetEndTime().date().toJulianDay()); }
    static QList<const GrowthFund*> funds()
    {
        auto& both = GrowthFundManager::Instance();
        return { &both.LevelFund(), &both.CheckPointFund() };
    }

    // ---- What the player earns. Messages and recommended games hold "gifts" of one thing each.

    void sendMessage(int id)
    {
        static const QStringList actions { "pack?type=free&rewards=Desserts_2:1",
            "pack?type=free&lt=3600&rewards=Desserts_2:1", "pack?type=ad&rewards=Desserts_2:1",
            "pack?type=ad&lt=60&rewards=Desserts_2:1", "pack?type=iap&payid=80&rewards=gems:30",
            "pack?type=iap&payid=80&lt=90000&rewards=gems:30,Desserts_2:2", "pack?type=ui", "crosspromotion?pkg=tea",
            "crosspromotion?pkg=kites" };
        phone.callback("onInAppMessageDisplayed",
            QString(R"({"id":"%1","action":"app://%2"})").arg(id).arg(actions[id % actions.size()]));
    }
    void readMessage(bool closes)
    {
        loop().run(1, 1); // the next message has its turn
        auto& messages = InAppMessageSystem::Instance();
        if (!messages.CurrentPackData() || !phone.film.isEmpty()) // nobody can touch what lies under an advert
            return;
        const auto message = *messages.CurrentPackData();
        messages.SetPackShow(message.id);
        const auto take = [message, &messages] {
            count("gifts", messages.CanCollect(message));
            messages.SetPackCollect(message, {});
            EXPECT_FALSE(messages.CanCollect(message));
        };
        const bool isFree = message.packType == InAppMessagePackType::Free;
        if (message.packType == InAppMessagePackType::AD)
            AdManager::Instance().PlayAd({}, ADTag::InAppMessage, [=] {
                count("unpaid films", -1);
                take();
            });
        else if (isFree && !closes)
            take();
        if (closes) {
            count("gifts", isFree && !message.Lasts()); // closing a free message takes its gift, too
            messages.SetPackHide(message.id);
        }
    }
    void visitGame() // a recommended game, which pays if it is installed
    {
        auto& games = Activity_CrossPromotion::Instance();
        const bool isThanked = games.TryClaimRewards();
        count("gifts", isThanked);
        EXPECT_FALSE(isThanked && games.TryClaimRewards());
    }
    enum FilmEnd { neverTold, closedEarly, watched, toldTwice, toldLate, filmEnds };
    void endFilm(FilmEnd end)
    {
        const QString film = std::exchange(phone.film, {});
        if (film.isEmpty() || end == neverTold)
            return;
        const auto tell = [=, this] { phone.callback("onReceiveReward", "0|1|" + film); };
        const auto pay = [=] {
            count("unpaid films");
            tell();
        };
        phone.callback("onAdShow", "2|" + film);
        if (end == watched || end == toldTwice)
            pay();
        if (end == toldTwice)
            tell();
        if (end == toldLate)
            loop().after(.5, &phone.host, pay);
        phone.callback("onVideoAdClosed", film);
    }

    // Takes what waits in the growth funds, and the day's prizes of the tickets.
    static void collectAll()
    {
        auto& both = GrowthFundManager::Instance();
        for (const auto& step : both.LevelFund().Steps())
            for (const auto side : { RewardLadder::Free, RewardLadder::Paid })
                both.TryClaimLevelReward(step.key, side, {});
        for (const auto& step : both.CheckPointFund().Steps())
            both.TryClaimCheckPointReward(step.key, {}, {});
        for (int i = 0; i < 2; ++i)
            if (auto* ticket = tickets()[i]; ticket->CanReceive()) {
                ticket->ReceiveToday({});
                EXPECT_FALSE(ticket->CanReceive());
                count(counts[i]);
            }
    }
    static constexpr const char* counts[] { "days with a month ticket", "days with a week ticket",
        "end of the month ticket", "end of the week ticket", "days of tickets", "routes", "unpaid films", "gifts",
        "more gems in the jar", "more energy in the jar" };
    static constexpr const char* const* ends = counts + 2;
    static void count(const char* what, int more = 1) { SaveUtils::SetInt(what, SaveUtils::GetInt(what) + more); }

    // All that the player has, less the prizes that were claimed: so a claim that is paid once changes nothing here.
    static Goods owned()
    {
        Goods all = PhoneGameTest::owned();
        all += { { { "Needle", Currencies::Instance().Needle() }, { "orders", PlayerData::Instance().Pay_Orders },
            { "routes", SaveUtils::GetInt("routes") }, { "unpaid films", SaveUtils::GetInt("unpaid films") },
            { "Desserts_2", -SaveUtils::GetInt("gifts") },
            { "days of tickets", SaveUtils::GetInt("days of tickets") } } };
        for (int i = 0; i < 2; ++i) {
            all.Add(tickets()[i]->DailyRewardList(), -SaveUtils::GetInt(counts[i]));
            if (const int end = SaveUtils::GetInt(ends[i]))
                all["days of tickets"] += std::min(0, endOf(i) - end); // a ticket may begin anew, but not end earlier
        }
        for (const auto* fund : funds()) {
            for (const auto& group : fund->Groups())
                all["fund groups"] += fund->IsBought(group.group);
            for (const auto& step : fund->Steps())
                for (const auto side : { RewardLadder::Free, RewardLadder::Paid })
                    if (fund->Of(step.key, side) == RewardLadder::Taken)
                        all.Add(step.rewards[side], -1);
        }
        all.Add(ofTailor());
        all["gems"] -= SaveUtils::GetInt("more gems in the jar"); // the jar has filled since it was ordered
        all["energy"] -= SaveUtils::GetInt("more energy in the jar");
        all.remove("Coins_2"); // given to who has missed the day's event
        return all;
    }
    static Rewards ofTailor() // what VIPs get at the tailor's: this player never claims any of it
    {
        const auto& signIn = SignInSystem::Instance();
        const Json saved = Json::parse(signIn.GetSaveDataToFirestore().toQString().toUtf8());
        const auto left = Quelto::JsonUtil::Deserialize<QStringList>(saved["lostRewardList"].toQString());
        Rewards all = signIn.IsVip() ? signIn.VipPack().LaterItems : Rewards();
        for (int i = 1; i < left.size(); i += 2) // every other entry is for everybody
            all << RewardText::ParseList(left[i]);
        return countable(all);
    }
    static Rewards countable(Rewards all)
    {
        all.removeIf([](auto& reward) { return reward.IsDressNpcSkin() || reward.IsInfiniteEnergyTime(); });
        return all;
    }
    static Goods contentOf(const PayPackDefinition& pack)
    {
        Goods all { { { "orders", 1 }, { "routes", pack.SaveID.startsWith("Fund:") }, { "fund groups", isOfFund(pack) },
            { "days of tickets",
                pack.SaveID == "MonthCard"        ? 30
                    : pack.SaveID == "WeeklyCard" ? 7
                                                  : 0 } } };
        all.Add(pack.RewardItems);
        all.Add(countable(pack.LaterItems));
        if (pack.PayID() == 49)
            all["energy"] += 400;
        return all;
    }

    // Each offer is sold once. What comes late, or twice, takes no other offer away.
    void expectSoldOut(const PayPackDefinition& sold, const QList<PayPackDefinition>& before)
    {
        const auto offerOf = [](const PayPackDefinition& pack) { // any part of the bundle closes all of it
            return std::pair(pack.SaveID.startsWith("Combinatie") ? "bundle" : pack.SaveID, pack.refreshTime);
        };
        const auto now = offers();
        for (const auto& offer : before)
            if (!isOfFund(offer) && offer.SaveID != "SignInVipBuy") { // next week there is another one of these
                const bool isThere = std::ranges::count(now, offer.SaveID, &PayPackDefinition::SaveID);
                EXPECT_EQ(isThere, offerOf(offer) != offerOf(sold))
                    << offer.SaveID.toStdString() << " after " << sold.SaveID.toStdString();
            }
    }

    InviteSystem::Notices friends; // friends who were invited from this phone
    std::function<bool()> routeFails = [] { return false; };
};

// Forty players with a hundred purchases each.
struct RandomPurchases : Purchases, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(, RandomPurchases, testing::Range(0, 40));

TEST_P(RandomPurchases, BooksOfStoreAndPlayerAgreeToTheCoin)
{
    std::mt19937 dice(GetParam());
    const auto below = [&](int end) { return int(dice() % end); };
    const auto oneIn = [&](int n) { return !below(n); };
    phone.pays = [&] { return !oneIn(5); }; // one purchase in five is cancelled, or fails
    phone.hears = [&] { return !oneIn(10); };
    routeFails = [&] { return oneIn(20); };

    const auto whileItIsWet = [&](const auto& phoneCalls) {
        phone.isBroken = [&] { return oneIn(10); };
        phoneCalls();
        phone.isBroken = [] { return false; };
    };
    const auto deliver = [&] {
        const QString text = phone.AnyDelivery(dice);
        const auto before = offers();
        const int orders = PlayerData::Instance().Pay_Orders;
        whileItIsWet([&] { phone.callback("onPaymentMerchantWithPayload", text); });
        if (PlayerData::Instance().Pay_Orders > orders) {
            const auto& order = *std::ranges::find(phone.orders, text.section('|', -1), &Phone::Order::token);
            expectSoldOut(order.pack, before);
            EXPECT_TRUE(order.buyer.isEmpty() || order.buyer == phone.account) << "somebody else has paid for it";
        }
    };
    const QStringList foreign { "", "|", "5", "5|{}", "5|{}|x1", "5|{\"saveid\":\"Gems6\"|x2", "abc|{}|x3",
        R"(1|{"saveid":"Gems6","payid":"6","cost":0.99,"rewarditems":[{"name":"gems","num":4000}]}|x4)",
        R"(6|{"saveid":"","payid":"6","rewarditems":[{"name":"gems","num":4000}]}|x5)" };

    const bool isOnePlayer = GetParam() % 2; // true: one store may deliver to both phones
    const QStringList accounts = isOnePlayer ? QStringList { "Mia" } : QStringList { "Mia", "Ben" };
    const Goods atFirst = owned();
    for (const auto& account : accounts)
        cloud[account] = game();
    QList<PayPackDefinition> onScreen;
    bool isStoreShut = false; // true: what was paid comes weeks later
    while (phone.orders.size() < 100) {
        if (oneIn(2)) // the other half still looks at the same screen, maybe since yesterday
            onScreen = oneIn(2) ? offers() : alwaysThere();
        for (int i = below(5); i > 0 && !onScreen.isEmpty(); --i)
            tapOn(onScreen[below(int(onScreen.size()))]);
        isStoreShut = oneIn(15) || (isStoreShut && !oneIn(8));
        for (int i = below(6); i > 0 && !isStoreShut && !phone.underway.isEmpty(); --i)
            deliver();
        if (oneIn(10))
            phone.callback("onPaymentMerchantWithPayload", foreign[below(int(foreign.size()))]);
        phone.isFull = oneIn(30) || (phone.isFull && !oneIn(4));
        if (oneIn(2))
            frame();
        if (oneIn(10))
            loop().run(600, 1); // who has paid and waited may insist on another
        if (oneIn(30))
            UISystem::Instance().HideAllUI();
        if (oneIn(6))
            passDays(oneIn(2) ? 1 : below(10));
        if (oneIn(4)) // as if the player had spent so much
            Currencies::Instance().spent(oneIn(2) ? CurrencyID::Gems : CurrencyID::Energy, below(900));
        if (oneIn(8))
            GiftPackageManager::Instance().CompleteTaskGift(3 + below(50));
        if (oneIn(30))
            NewComerGiftManager::Instance().TryOpenGift();
        if (oneIn(8))
            collectAll();
        if (oneIn(2))
            sendMessage(below(200));
        if (oneIn(2))
            readMessage(oneIn(2));
        if (oneIn(8))
            visitGame();
        if (oneIn(3))
            whileItIsWet([&] { endFilm(FilmEnd(below(filmEnds))); });
        if (oneIn(10) && phone.film.isEmpty()) // asks again for an advert that the phone didn't have
            AdRetry::Instance().Watch({});
        if (oneIn(20))
            friends[QString::number(friends.size() + friendsOfOther.size())] = R"({"name":"energy","num":50})";
        if (oneIn(20))
            InviteSystem::Instance().GetReward(friends);
        if (oneIn(20)) // what OneAddOneGift adds for free may wait for long
            OneAddOneGiftManager::Instance().GetFreeReward();
        if (oneIn(8))
            GrowthFundManager::Instance().SettlePastGroups();
        if (oneIn(20)) {
            passDays(below(5));
            restart(oneIn(3) ? phone.safe : phone.landed);
        }
        if (oneIn(30))
            upload();
        if (oneIn(50))
            takeCopyOf(accounts[below(int(accounts.size()))]);
        if (oneIn(50))
            pickUpOtherPhone(!isOnePlayer);
    }

    phone.isFull = false;
    phone.hears = [] { return true; };
    routeFails = [] { return false; };
    for (int i = 0; i < 3; ++i) { // a second round on the first phone brings nothing new
        for (const auto& account : accounts) {
            takeCopyOf(account);
            while (!phone.underway.isEmpty())
                deliver();
            run(.1);
            collectAll();
            OneAddOneGiftManager::Instance().GetFreeReward();
            upload();
        }
        pickUpOtherPhone(!isOnePlayer);
    }
    Goods given, paid;
    for (const auto& account : accounts) {
        takeCopyOf(account); // the restart gives what still lay in a popup
        given += owned();
        paid += atFirst;
    }
    paid["energy"] += 50 * (friends.size() + friendsOfOther.size());
    for (const auto& order : phone.orders) {
        EXPECT_TRUE(order.isDone);
        paid += contentOf(order.pack);
    }
    EXPECT_EQ(given, paid);
}
