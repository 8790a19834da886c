/*
 * Pays, ships and consumes on a simulated phone and checks that a purchase stays until the game
 * has taken it. A test sets how a payment or a shipping ends, calls the phone by method name and
 * compares the texts that come back once time has run. The token in a delivery ties pay to query,
 * shippingGoods and consumePurchase. A restart builds a new phone on the same folder, so what
 * query still tells afterwards came from the disk.
 */
#include "tests/native/PhoneTest.h"
#include <csignal>
#include <sys/resource.h>

struct PurchasesTest : PhoneTest {
    static inline const QString gems = R"({"saveid":"gems","cost":4.99})";
    // Reads what follows the last bar. That is the token in the default form; with paymentForm set
    // to token the payload stands last instead.
    static QString tokenOf(const QString& delivery) { return delivery.section('|', -1); }
    QString pay(int id = 5)
    {
        const auto delivered = answersTo("pay", { id, "gems", gems });
        EXPECT_EQ(delivered.size(), 1);
        return delivered.value(0);
    }
};

TEST_F(PurchasesTest, EndAsTheSettingSays)
{
    struct {
        const char *payment, *answer;
        bool later; // delivered after the next start
    } const cases[] {
        { "cancel", "onPaymentCanceled 5", false },
        { "fail", "onPaymentFailure 5", false },
        { "none", "onPaymentSystemError", false },
        { "later", "", true },
    };
    // The later case stands last: its purchase isn't taken, and the queries of a case after it
    // would find it too.
    for (const auto& [payment, answer, later] : cases) {
        SCOPED_TRACE(payment);
        set("payment", payment);
        EXPECT_EQ(answersTo("pay", { 5, "gems", gems }).join(','), answer);
        EXPECT_EQ(call("isPaymentValid"), QString(payment) != "none");
        EXPECT_EQ(answersTo("query", { -1 }), QStringList());
        restart();
        // later counts as 1 or 0 here: one purchase waits after the restart, or none.
        EXPECT_EQ(answersTo("query", { -1 }).size(), later);
    }
}

TEST_F(PurchasesTest, ComeAgainWithTheSameTokenUntilTaken)
{
    const QString first = pay(), second = pay(), other = pay(7);
    EXPECT_TRUE(first.startsWith("onPaymentMerchantWithPayload 5|" + gems + '|')) << first.toStdString();
    EXPECT_NE(tokenOf(first), tokenOf(second));
    // -1 asks for the purchases of every id, while 5 below leaves out the one paid under 7.
    EXPECT_EQ(answersTo("query", { -1 }), QStringList({ first, second, other }));
    restart();
    EXPECT_EQ(answersTo("query", { 5 }), QStringList({ first, second }));

    set("shipping", "fail");
    EXPECT_EQ(answersTo("shippingGoods", { tokenOf(first) }),
        QStringList("onPaymentShippingResult " + tokenOf(first) + "|2"));
    EXPECT_EQ(answersTo("query", { 5 }).size(), 2);
    set("shipping", "succeed");
    for (int i = 0; i < 2; ++i) // the game may ask again, when it was killed before it heard the answer
        EXPECT_EQ(answersTo("shippingGoods", { tokenOf(first) }),
            QStringList("onPaymentShippingResult " + tokenOf(first) + "|1"));
    EXPECT_EQ(answersTo("consumePurchase", { tokenOf(second) }), QStringList("onConsumeSuccess " + tokenOf(second)));
    EXPECT_EQ(answersTo("consumePurchase", { "nobody's" }), QStringList("onConsumeError nobody's|2|fail"));
    restart();
    EXPECT_EQ(answersTo("query", { -1 }), QStringList(other));
    EXPECT_FALSE(QStringList({ first, second, other }).contains(pay())) << "a token is never given twice";
    EXPECT_FALSE(read("reports.log").contains(tokenOf(other).toUtf8()));
}

TEST_F(PurchasesTest, WhatIsToldOfShippingIsWhatWasWritten)
{
    for (int i = 0; i < 200; ++i)
        phone->store.set(QString::number(i), QByteArray(1000, 'x')); // the purchase lies behind these in the file
    const QString token = tokenOf(pay());
    // By default this signal would end the process; ignored, it lets the write fail with an error
    // that the store can report.
    signal(SIGXFSZ, SIG_IGN);
    rlimit before;
    getrlimit(RLIMIT_FSIZE, &before);
    // 200 values of 1000 bytes make 200'000, twice this limit. The hard limit stays, or the old
    // one couldn't be set again.
    const rlimit full { 100'000, before.rlim_max };
    setrlimit(RLIMIT_FSIZE, &full); // there is room in the log, but none in the file
    call("shippingGoods", { token });
    const bool isSafe = phone->store.sync();
    setrlimit(RLIMIT_FSIZE, &before);
    EXPECT_FALSE(isSafe);
    // The success that was told holds even so: after the restart the purchase doesn't come again.
    EXPECT_EQ(answers(), QStringList("onPaymentShippingResult " + token + "|1"));
    restart();
    EXPECT_EQ(answersTo("query", { -1 }), QStringList());
}

TEST_F(PurchasesTest, OutliveTheGamesOwnSaves)
{
    const QString paid = pay();
    call("mmSetIntValue", { "level", 5 });
    call("mmClearAll");
    EXPECT_EQ(call("mmGetIntValue", { "level", 0 }), 0);
    EXPECT_EQ(answersTo("query", { -1 }), QStringList(paid));
}

TEST_F(PurchasesTest, KeepTheirFieldsApart)
{
    const auto delivered = answersTo("pay", { 5, "a", R"({"saveid":"a|b"})" }).value(0);
    // Two bars part id, payload and token, so the one inside the payload must have been escaped;
    // parsing gives it back.
    EXPECT_EQ(delivered.count('|'), 2);
    EXPECT_EQ(Json::parse(delivered.section('|', 1, 1).toUtf8())["saveid"].toText(), "a|b");
    EXPECT_EQ(answersTo("pay", { 5, "no | JSON" }), QStringList("onPaymentFailure 5"));
    EXPECT_EQ(answersTo("pay", { 5 }).value(0).count('|'), 1);
    set("paymentForm", "token");
    const auto fields = answersTo("pay", { 5, "a", gems }).value(0).split('|');
    ASSERT_EQ(fields.size(), 4);
    EXPECT_EQ(fields[3], gems);
}

TEST_F(PurchasesTest, NothingIsPaidThatCantBeWrittenDown)
{
    LocalNative lost(folder.filePath("settings.json")); // a file, where a folder should be
    QStringList answers;
    // answers() of the fixture listens to the other phone, so this one gets a callback of its own.
    lost.callback = [&](auto& name, auto&) { answers << name; };
    lost.CallStatic("pay", { 5, "gems", gems });
    run(.1);
    EXPECT_EQ(answers, QStringList("onPaymentFailure"));
}

TEST_F(PurchasesTest, TellPrices)
{
    set("products", Json::parse(R"({ "5": { "price": "4,99 €", "usd": 5.2 }, "6": null })"));
    EXPECT_EQ(call("getPaymentData", { 5 }), R"({"price":"4,99 €","usd":5.2})");
    EXPECT_EQ(answersTo("getPaymentDataAsyn", { 5 }), QStringList(R"(onPaymentData 5|{"price":"4,99 €","usd":5.2})"));
    // A null entry hides the price, while 7, which isn't in the setting, gets a built-in one.
    EXPECT_EQ(call("getPaymentData", { 6 }), R"({"price":"???"})") << "the game shows its own list price then";
    EXPECT_EQ(call("getPaymentData", { 7 }), R"({"price":"$0.99","usd":0.99,"title":"Socks Full of Coins"})");
}
