#include "sdk/cloud/RewardCodeSystem.h"
#include "tests/sdk/cloud/CloudPhone.h"

using namespace Quelto;
using Result = RewardCodeResult;

struct RewardCodeTest : CloudPhoneTest {
    void claim(const char* code)
    {
        codes.CollectRewardCodeAsync(code, [=, this](Result result, const RewardPackContainer& gift) {
            told << QString("%1 %2 %3").arg(code).arg(int(result)).arg(gift.ToString());
        });
    }
    RewardCodeSystem& codes = RewardCodeSystem::Instance();
};

TEST_F(RewardCodeTest, EveryAnswerHasItsMeaning)
{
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
        EXPECT_EQ(gift.ToString(), QString("CDKey,:") + one.gift) << one.reply;
        EXPECT_EQ(phone.askedFor("logError").size(), one.result == Result::Error) << one.reply;
    }
}

TEST_F(RewardCodeTest, EachAnswerPaysOnceHoweverLateItIs)
{
    const char* gems = R"(admin-claim_cdk|{"result":"ok","data":{"gift":[{"name":"gems","num":50}]}})";
    claim("");
    EXPECT_EQ(phone.asked, QStringList());
    claim("SPRING");
    EXPECT_EQ(phone.asked, QStringList({ "showProgressBar()", R"(cloudfunction(admin-claim_cdk, {"cdk":"SPRING"}))" }));
    EXPECT_EQ(answer("onCloudFunctionResult", gems), QStringList("SPRING 0 CDKey,:gems,50,CDKey"));
    EXPECT_FALSE(phone.hasBar);
    EXPECT_EQ(answer("onCloudFunctionResult", gems), QStringList());

    claim("SUMMER");
    EXPECT_EQ(answer("onCloudFunctionFailed", "admin-claim_cdk|no way"), QStringList("SUMMER 7 ,:"));
    claim("SUMMER");
    run(29.9);
    EXPECT_TRUE(phone.hasBar) << "the first one's time is over, not this one's";
    run(1);
    EXPECT_FALSE(phone.hasBar);
    claim("AUTUMN");
    EXPECT_EQ(news(60), QStringList("AUTUMN 7 ,:")) << "it could get the other's gift";
    EXPECT_EQ(answer("onCloudFunctionResult", gems), QStringList("SUMMER 0 CDKey,:gems,50,CDKey"));
    claim("AUTUMN");
    EXPECT_TRUE(phone.hasBar);
}
