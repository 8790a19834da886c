/*
 * Checks how the reply to a reward code is read, and how a claim lives from its request to its
 * payment. Claims go out through the fake phone with an id, and an answer finds its claim by that
 * id. Each callback adds a line to told, which the tests get back from answer or news. What has
 * been paid is kept with the saved game, so the later tests swap or block that.
 */
#include "sdk/cloud/RewardCodeSystem.h"
#include "sdk/cloud/mail/MailClaims.h"
#include "tests/sdk/cloud/CloudPhone.h"

using namespace Quelto;
using Result = RewardCodeResult;

struct RewardCodeTest : CloudPhoneTest {
    void claim(const char* code)
    {
        // The line holds the code, the result as a number and the gift: 0 comes with a gift, 1
        // refuses one already paid, 7 means that the call failed or couldn't be made.
        codes.CollectRewardCodeAsync(code, [=, this](Result result, const RewardPackContainer& gift) {
            told << QString("%1 %2 %3").arg(code).arg(int(result)).arg(gift.ToString());
        });
    }
    RewardCodeSystem& codes = RewardCodeSystem::Instance();
};

TEST_F(RewardCodeTest, EveryAnswerHasItsMeaning)
{
    // A count may be a number or digits in text, and data and gift may themselves be JSON written
    // as text. Items without a name or with a count that is missing, broken or zero are skipped: a
    // list of nothing but such items is still Success with no gift, while an empty list is
    // Fail_Others. An error code that isn't known, such as 7, counts as Fail_Not_Exists, a missing
    // one as Fail_Others.
    struct {
        const char* reply;
        Result result;
        const char* gift = "";
    } const cases[] {
        { R"({"result":"ok","data":{"gift":[{"name":"gems","num":50},{"name":"tea_1","num":"2","target":"box"}]}})",
            Result::Success, "gems,50,CDKey;tea_1,2,CDKey,box" },
        { R"({"result":"ok","data":"{\"gift\":\"[{\\\"name\\\":\\\"gems\\\",\\\"num\\\":5}]\"}"})", Result::Success,
            "gems,5,CDKey" },
        { R"({"result":"ok","data":{"gift":[{"name":"gems","num":1.5},{"num":3},{"name":"tea"},null,7,{"name":"a","num":0}]}})",
            Result::Success },
        { R"({"result":"ok","data":{"gift":[null,{"name":"gems","num":5}]}})", Result::Success, "gems,5,CDKey" },
        { R"({"result":"ok","data":{"gift":[]}})", Result::Fail_Others },
        { R"({"result":"ok","data":{}})", Result::Fail_Others },
        { R"({"result":"ok"})", Result::Fail_Others },
        { R"({"result":"error","code":"claimed"})", Result::Fail_Claimed },
        { R"({"result":"error","code":"max_limit"})", Result::Fail_MaxLimit },
        { R"({"result":"error","code":"expired"})", Result::Fail_Expired },
        { R"({"result":"error","code":"not_started"})", Result::Fail_Not_Started },
        { R"({"result":"error","code":"not_exists"})", Result::Fail_Not_Exists },
        { R"({"result":"error","code":7})", Result::Fail_Not_Exists },
        { R"({"result":"error"})", Result::Fail_Others },
        { R"({"result":"maybe"})", Result::Fail_Others },
        { "{}", Result::Fail_Others },
        { "", Result::Fail_Others },
        { "<html>", Result::Error },
        { "[1]", Result::Error },
        { R"({"result":"ok","data":{"gift":{"name":"gems"}}})", Result::Error },
    };
    for (const auto& one : cases) {
        phone.asked.clear();
        RewardPackContainer gift;
        EXPECT_EQ(codes.ParseRewardCode(one.reply, gift), one.result) << one.reply;
        // A container without items still writes its head "CDKey,:", so the gift column holds just
        // what follows it.
        EXPECT_EQ(gift.ToString(), QString("CDKey,:") + one.gift) << one.reply;
        // The comparison counts as 1 or 0: an Error is logged once, the other results not at all.
        EXPECT_EQ(phone.askedFor("logError").size(), one.result == Result::Error) << one.reply;
    }
}

TEST_F(RewardCodeTest, EachClaimPaysOnceHoweverLateItsAnswerIs)
{
    const auto ask = [this](const char* code) { // gives the claim's id
        claim(code);
        run(.1);
        const QString call = phone.askedFor("cloudfunction").value(0);
        // Takes what stands between the key's opening quote and the next quote.
        return call.section("\"func_unique_id\":\"", 1).section('"', 0, 0);
    };
    const auto give = [this](const QString& id) {
        return answer("onCloudFunctionResult",
            R"(admin-claim_cdk|{"result":"ok","data":{"gift":[{"name":"gems","num":50}]},"func_unique_id":")" + id
                + "\"}");
    };
    claim("");
    EXPECT_EQ(phone.asked, QStringList());
    const QString spring = ask("SPRING");
    // With the .1 from ask, 29.1 have passed here and 30.1 after the next run, so the bar goes in
    // between. The claim itself stays open.
    run(29);
    EXPECT_TRUE(phone.hasBar);
    run(1);
    EXPECT_FALSE(phone.hasBar);

    const QString summer = ask("SUMMER");
    EXPECT_EQ(give(spring), QStringList("SPRING 0 CDKey,:gems,50,CDKey"));
    EXPECT_TRUE(phone.hasBar) << "it is the other's";
    // Asking again while the first claim is open reuses its id. One answer then serves both
    // callbacks: the first gets the gift, the second a refusal.
    EXPECT_EQ(ask("SUMMER"), summer);
    EXPECT_EQ(give(summer), QStringList({ "SUMMER 0 CDKey,:gems,50,CDKey", "SUMMER 1 CDKey,:" }));
    EXPECT_FALSE(phone.hasBar);
    EXPECT_EQ(give(summer), QStringList());
    // The id outlives the payment too, which is how a repeated "ok" from the server is known as
    // paid and gives 1 with no gift.
    EXPECT_EQ(ask("SUMMER"), summer);
    EXPECT_EQ(give(summer), QStringList("SUMMER 1 CDKey,:"));
    ask("SUMMER");
    // A failure carries no id, just the function's name, and still reaches the open claim.
    EXPECT_EQ(answer("onCloudFunctionFailed", "admin-claim_cdk|no way"), QStringList("SUMMER 7 CDKey,:"));
}

TEST_F(RewardCodeTest, AGiftWhoseAnswerWasLostComesWithTheNextTry)
{
    phone.settings.Set("cloud", "succeed");
    cloud.SignInAuto({}, {});
    run(1);
    phone.cloud.Set("codes", "LANTERN", Json::parse(R"({"gift":[{"name":"gems","num":50}],"most":1})"));
    phone.settings.Set("cloud", "later"); // the answer comes only after the next start
    claim("LANTERN");
    // This outlasts the bar, and even then the callback hears nothing.
    EXPECT_EQ(news(31), QStringList());
    phone.settings.Set("cloud", "succeed");
    claim("LANTERN");
    // Looks at the first line alone, since the earlier claim hasn't been told anything yet and may
    // speak up as well.
    EXPECT_EQ(news(1).value(0), "LANTERN 0 CDKey,:gems,50,CDKey");
    claim("LANTERN");
    EXPECT_EQ(news(1), QStringList("LANTERN 1 CDKey,:"));
}

// "Bring back" may put an older game in the place of the one that the gift went into.
TEST_F(RewardCodeTest, AnotherSavedGameHasTheGiftOnceToo)
{
    phone.settings.Set("cloud", "succeed");
    cloud.SignInAuto({}, {});
    run(1);
    phone.cloud.Set("codes", "LANTERN", Json::parse(R"({"gift":[{"name":"gems","num":50}],"most":1})"));
    const QString gift = "LANTERN 0 CDKey,:gems,50,CDKey", refusal = "LANTERN 1 CDKey,:";
    // Puts the given saved game in place before claiming, so the result depends on what that game
    // remembers.
    const auto typeIn = [&](const Json& game) {
        Mail::MailClaims::Instance().SetSaveDataFromFirestore(game);
        claim("LANTERN");
        return news(1).value(0);
    };
    const Json before = Mail::MailClaims::Instance().GetSaveDataToFirestore();
    EXPECT_EQ(typeIn(before), gift);
    const Json after = Mail::MailClaims::Instance().GetSaveDataToFirestore();
    // The older game knows nothing of the payment and is paid again, though the same code was paid
    // a moment ago; the game saved after the payment refuses it.
    EXPECT_EQ(typeIn(before), gift);
    EXPECT_EQ(typeIn(after), refusal);
}

TEST_F(RewardCodeTest, NoCodeIsUsedUpWhileNothingCanBeSaved)
{
    // With no room to save, the claim ends at once with 7: no call goes out, so the server can't
    // mark the code as used.
    phone.isFull = true;
    claim("LANTERN");
    EXPECT_EQ(news(1), QStringList("LANTERN 7 CDKey,:"));
    EXPECT_EQ(phone.askedFor("cloudfunction"), QStringList());
    EXPECT_FALSE(phone.hasBar);
}
