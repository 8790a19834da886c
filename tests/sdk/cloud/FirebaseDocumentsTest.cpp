#include "sdk/core/run/Error.h"
#include "tests/sdk/cloud/CloudPhone.h"

using namespace Quelto;

struct FirebaseDocumentsTest : CloudPhoneTest {
    void read(const QString& name, const QString& collection, const QString& document = {})
    {
        if (document.isEmpty())
            cloud.ReadFirestoreAsync(collection, note(name), note(name + " failed"));
        else
            cloud.ReadFirestoreAsync(collection, document, note(name), note(name + " failed"));
    }
    void call(const QString& name, const char* id = "")
    {
        cloud.ExecuteCloudFunctionAsync("dance", {}, note(name), note(name + " failed"), id);
    }
};

TEST_F(FirebaseDocumentsTest, EachAnswerFindsItsReaders)
{
    struct {
        const char *callback, *payload;
        QStringList told;
    } const cases[] {
        { "onFirestoreReadData", R"(mail|{"a":1})", { R"(own {"a":1})" } },
        { "onFirestoreReadData", "mail|{}", { "own {}" } },
        { "onFirestoreReadData", "mail|", { "own " } },
        { "onFirestoreReadData", R"(mail|{"title":"a|b"})", { R"(own {"title":"a|b"})" } },
        { "onFirestoreReadData", R"(mail|["a|b"])", { R"(own ["a|b"])" } },
        { "onFirestoreReadData", R"(mail|all|{"title":"a|b","gift":[]})", { R"(all {"title":"a|b","gift":[]})" } },
        { "onFirestoreReadData", "mail|all|", {} },
        { "onFirestoreReadData", "mail|none|{}", {} },
        { "onFirestoreReadData", "post|{}", {} },
        { "onFirestoreReadData", "mail", {} },
        { "onFirestoreReadData", "{}", {} },
        { "onFirestoreReadData", "", {} },
        { "onFirestoreReadFail", "mail|no way", { "own failed no way" } },
        { "onFirestoreReadFail", "mail|no|way", { "own failed no|way" } },
        { "onFirestoreReadFail", "mail|all|no way", { "all failed no way" } },
        { "onFirestoreReadFail", "mail|all|", { "all failed " } },
    };
    for (const auto& one : cases) {
        read("own", "mail");
        read("all", "mail", "all");
        EXPECT_EQ(answer(one.callback, one.payload), one.told) << one.payload;
        answer("onFirestoreReadData", "mail|{}"); // answers what still waits
        answer("onFirestoreReadData", "mail|all|{}");
    }
    EXPECT_EQ(answer("onFirestoreReadData", "mail|{}"), QStringList()) << "each is answered once";
}

TEST_F(FirebaseDocumentsTest, OneAnswerServesAllThatWaitTheNewestFirst)
{
    read("first", "mail");
    cloud.ReadFirestoreAsync("mail", [this](auto&) {
        for (int i = 0; i < 50; ++i) // many others, so that the lists move in memory
            read("again", QString("mail%1").arg(i ? QString::number(i) : ""));
        throw std::runtime_error("clumsy");
    });
    read("last", "mail");
    EXPECT_EQ(answer("onFirestoreReadData", "mail|{}"), QStringList({ "last {}", "first {}" }));
    EXPECT_EQ(answer("onFirestoreReadData", "mail|1"), QStringList("again 1"))
        << "who asks meanwhile hears the next one";
    EXPECT_EQ(logged.size(), 1);
    logged.clear();
}

TEST_F(FirebaseDocumentsTest, NothingOfTheFormerAccountReachesTheNextOnesReaders)
{
    const auto enter = [this](const char* user) {
        phone.answers["getFirebaseUserId"] = QString(user);
        return answer("onFirestoreConnected", "");
    };
    const auto asked = [this] { return phone.askedFor("readFirestore"); };
    enter("ada");
    read("first", "mail");
    read("second", "mail");
    EXPECT_EQ(answer("onFirestoreReadData", "mail|ada's").size(), 2) << "the other answer is still to come";
    read("third", "codes");
    EXPECT_EQ(enter("bob"), QStringList("third failed the account has changed"));

    asked();
    read("mine", "mail");
    read("codes", "codes");
    read("orders", "orders");
    EXPECT_EQ(asked(), QStringList("readFirestore(orders)"));
    hear("onFirestoreReadData", "mail|ada's");
    EXPECT_EQ(answer("onFirestoreReadData", "mail|ada's"), QStringList()) << "it may come twice";
    EXPECT_EQ(answer("onFirestoreReadData", "orders|bob's"), QStringList("orders bob's"));
    run(.5);
    EXPECT_EQ(asked(), QStringList("readFirestore(mail)"));
    EXPECT_EQ(answer("onFirestoreReadData", "mail|bob's"), QStringList("mine bob's"));
    run(10);
    EXPECT_EQ(asked(), QStringList("readFirestore(codes)")) << "the former one was lost";
    EXPECT_EQ(answer("onFirestoreReadData", "codes|bob's"), QStringList("codes bob's"));
}

TEST_F(FirebaseDocumentsTest, WritesAreAnsweredByOperationOrByCollection)
{
    for (const char* operation : { "read_1", "read_2" })
        cloud.UpdateFirestoreAsync("mail", operation, "{}", note("updated"), note("not updated"));
    cloud.SetFirestoreAsync("mail", "{}", note("set"), note("not set"));
    cloud.SetFirestoreAsync("mail", "", note("set nothing"));
    EXPECT_EQ(phone.askedFor("setFirestore").size(), 1);
    for (const char* nobodys : { "mail|", "mail|read_3", "mail", "post|read_1" })
        EXPECT_EQ(answer("onFirestoreUpdateSuccess", nobodys), QStringList()) << nobodys;
    EXPECT_EQ(answer("onFirestoreUpdateFail", "mail|read_2"), QStringList("not updated read_2"));
    EXPECT_EQ(answer("onFirestoreUpdateSuccess", "mail|read_1"), QStringList("updated read_1"));
    EXPECT_EQ(answer("onFirestoreSetFail", "mail"), QStringList("not set"));
    EXPECT_EQ(answer("onFirestoreSetSuccess", "mail"), QStringList());
}

TEST_F(FirebaseDocumentsTest, FunctionsTellTheirCallsApartByTheirIds)
{
    struct {
        const char *callback, *payload;
        QStringList told;
    } const cases[] {
        { "onCloudFunctionResult", R"(dance|{"func_unique_id":"2"})", { R"(two {"func_unique_id":"2"})" } },
        { "onCloudFunctionResult", R"(dance|{"func_unique_id":2})", { R"(two {"func_unique_id":2})" } },
        { "onCloudFunctionResult", R"(dance|{"a":"|"})",
            { R"(any {"a":"|"})", R"(two {"a":"|"})", R"(one {"a":"|"})" } },
        { "onCloudFunctionResult", R"(dance|{"func_unique_id":"3"})", {} },
        { "onCloudFunctionResult", "dance|", {} },
        { "onCloudFunctionResult", "dance", {} },
        { "onCloudFunctionResult", "|{}", {} },
        { "onCloudFunctionResult", "sing|{}", {} },
        { "onCloudFunctionFailed", R"(dance|{"func_unique_id":"1","message":"a|b"})",
            { R"(one failed {"func_unique_id":"1","message":"a|b"})" } },
        { "onCloudFunctionFailed", "dance|no|way", { "any failed no|way", "two failed no|way", "one failed no|way" } },
    };
    for (const auto& one : cases) {
        call("one", "1");
        call("two", "2");
        call("any");
        EXPECT_EQ(answer(one.callback, one.payload), one.told) << one.payload;
        answer("onCloudFunctionResult", "dance|{}"); // answers what still waits
    }
}

TEST_F(FirebaseDocumentsTest, FunctionsGetTheirArgumentsHoweverTheyAreGiven)
{
    const auto sent = [this](const Json& params, const char* id = "") {
        cloud.ExecuteCloudFunctionAsync("dance", params, {}, {}, id);
        return phone.askedFor("cloudfunction").value(0);
    };
    EXPECT_EQ(sent({}), "cloudfunction(dance, )");
    EXPECT_EQ(sent({}, "7"), R"(cloudfunction(dance, {"func_unique_id":"7"}))");
    EXPECT_EQ(sent(Json::Object { { "a", 1 } }, "7"), R"(cloudfunction(dance, {"a":1,"func_unique_id":"7"}))");
    EXPECT_EQ(sent(R"({"a":1})"), R"(cloudfunction(dance, {"a":1}))");
    EXPECT_EQ(sent(""), "cloudfunction(dance, )");
    EXPECT_THROW(sent(Json::Object { { "func_unique_id", 1 } }, "7"), Error);
    cloud.ExecuteCloudFunctionAsync("", {}, note("never"));
    EXPECT_EQ(phone.asked, QStringList());

    cloud.ExecuteCloudFunctionAsync("dance", "{\"a", {}, {});
    EXPECT_EQ(phone.asked.size(), 2);
    EXPECT_TRUE(phone.asked[0].startsWith("logError(msg:[FirebaseSystem.ExecuteCloudFunctionAsync] parse paramsJson"));
    EXPECT_EQ(phone.asked[1], "cloudfunction(dance, )");
}
