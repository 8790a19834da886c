// What one more pack costs a player who has bought so many, and how much of the cloud's document they take.
#include "game/shop/purchase/OrderBook.h"
#include "tests/support/Boards.h"
#include <benchmark/benchmark.h>

namespace {
struct Buyer : BoardTest {
    void TestBody() override {}
    using SavedGameTest::phone;
};
}

// The number keeps the orders apart: order(7) gets a token that begins with "0000000007." and a
// purchase time seven hours after that of order(0). Price and rewards are the same for each, so
// the orders weigh alike.
static BillingInfo order(int number)
{
    const QString payload = R"({"saveid":"shopPackage_4","payid":"36","cost":29.99,"rewarditems":[)"
        + QStringList(8, R"({"name":"FancyChest_3","num":3,"source":"","IsCurrency":false})").join(',') + "]}";
    const QString token = QString("%1.8d6f0a52-5d0c-4c4e-9f0e-0b7f6a1c2d3e").arg(number, 10, 10, QChar('0'));
    return { 36, token, payload, QDateTime::fromSecsSinceEpoch(1'700'000'000 + 3600 * number, Qt::UTC) };
}

static void oneMorePurchase(benchmark::State& state)
{
    Buyer buyer;
    auto& book = OrderBook::Instance();
    Json::Object before;
    // The history is order(0) up to the one below "before", in the form in which the cloud hands
    // it over.
    for (int i = 0; i < state.range(0); ++i) {
        const auto one = order(i);
        before.emplace_back(one.purchaseToken.toStdString(),
            Json::Object { { "payID", 36 }, { "purchaseToken", one.purchaseToken }, { "payload", one.payload },
                { "purchaseDate", "3/5/2024 8:00:00 AM +00:00" }, { "consumeDate", "3/5/2024 8:00:01 AM +00:00" } });
    }
    book.SetSaveDataFromFirestore(before);
    // Counts on where the history ended, at 20 or 5000, so no token comes twice.
    for (int i = int(state.range(0)); auto _ : state) {
        const auto one = order(i++);
        book.Add(one);
        buyer.phone().store.land();
        book.Shipped(one.purchaseToken, true);
        buyer.phone().store.land();
    }
    // Taken after the loop, when the ten measured purchases have gone through the book as well.
    state.counters["bytes"] = double(book.GetSaveDataToFirestore().write().size());
}
BENCHMARK(oneMorePurchase)->ArgName("before")->Arg(20)->Arg(5000)->Iterations(10)->Unit(benchmark::kMillisecond);
