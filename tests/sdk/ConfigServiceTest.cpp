/*
 * Runs the config service against a local web server and a native side that stores in a temporary
 * folder. Restart plays the end of the process and a new beginning: the game state goes, the
 * folder stays. Start then begins the service, waits for its signal and returns the HTTP methods
 * the server saw, which tells whether the saved copy was trusted, checked or fetched anew. The
 * tests combine the two and look at which table is served and which keys are saved.
 */
#include "sdk/core/config/ConfigService.h"
#include "engine/data/Gzip.h"
#include "engine/wiring/Single.h"
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/core/config/WebAddresses.h"
#include "sdk/core/saving/SaveUtils.h"
#include "tests/support/Game.h"
#include "tests/support/WebServer.h"
#include <QTemporaryDir>

using namespace Quelto;

// The built-in document has version 1.
struct ConfigServiceTest : GameTest {
    ConfigServiceTest()
    {
        // Reads document and eTag at each request, so a test can change what the server offers at
        // any time by setting these members.
        server.answer = [this](const WebServer::Asked&) -> WebServer::Answer {
            return { 200, gzip(document.toUtf8()), { "ETag: " + eTag } };
        };
        Restart();
    }
    // Members are destroyed after this body, so the global pointer must be cleared here or it
    // would outlive the native side it points to.
    ~ConfigServiceTest() override { SetNativeSide(nullptr); }

    // The process ends and begins anew; what was saved stays.
    void Restart()
    {
        // The order matters: the game ends while its old native side still exists, and the new one
        // is set before the bridge is created. Clearing the requests last makes Start report those
        // of the new run alone.
        endGame();
        native.reset();
        native = std::make_unique<LocalNative>(folder.path());
        SetNativeSide(native.get());
        single<BraxoSdk_Android>().CreateBridge();
        WebAddresses::Instance().UseServer(server.address(""));
        server.asked.clear();
    }
    // Starts the service and waits until the server has answered. What was asked: "GET", "HEAD", "HEAD GET".
    QByteArray Start()
    {
        bool done = false;
        // Listening comes before Initialize so that no early signal is missed. The signal also
        // comes when the answer was refused, which the test of bad answers relies on.
        ConfigService::DownLoadSuccess().listen(nullptr, [&](const Json&) { done = true; });
        ConfigService::Initialize();
        EXPECT_TRUE(waitFor([&] { return done; }));
        // The listener holds a reference to the local variable done and must be gone before this
        // method returns.
        ConfigService::DownLoadSuccess().forgetAll();
        QByteArrayList methods;
        for (const auto& asked : server.asked)
            methods << asked.method;
        return methods.join(' ');
    }
    QString Table() { return ConfigService::GetJson("table"); }

    QTemporaryDir folder;
    std::unique_ptr<LocalNative> native;
    WebServer server;
    QString document = R"({"version":7,"remoteUrl":"x","table":"from the server"})";
    QByteArray eTag = "\"a\"";
};

TEST_F(ConfigServiceTest, ANewerDocumentServesAtOnceWhileNobodyHasReadATable)
{
    EXPECT_EQ(Start(), "GET");
    EXPECT_EQ(Table(), "from the server");
    Restart();
    EXPECT_EQ(Start(), "HEAD") << "unchanged";
    EXPECT_EQ(Table(), "from the server");
    eTag = "\"b\"";
    // A changed tag makes the HEAD differ from what was saved, so a GET follows. Version 8 then
    // takes the place of version 7, whose saved copy is removed.
    document.replace("7", "8");
    Restart();
    EXPECT_EQ(Start(), "HEAD GET");
    EXPECT_FALSE(SaveUtils::HasKey("net_config_7")) << "old copies go";
}

TEST_F(ConfigServiceTest, ARunNeverSeesTablesOfTwoVersions)
{
    ConfigService::Initialize();
    // This read comes before the answer and binds the run to the built-in document. The download
    // is still saved, but serves only after the restart below.
    EXPECT_EQ(Table(), "") << "the built-in document has none";
    EXPECT_TRUE(waitFor([] { return SaveUtils::HasKey("net_config_lastversion"); }));
    EXPECT_EQ(Table(), "");
    ConfigService::LoadNetConfig();
    EXPECT_EQ(Table(), "") << "nor when it looks once more";
    Restart();
    Start();
    EXPECT_EQ(Table(), "from the server");
}

TEST_F(ConfigServiceTest, ADamagedSavedCopyComesAnew)
{
    Start();
    // Each round breaks the saved copy and expects a full GET, then restarts to show that the copy
    // saved anew is good enough for a HEAD. The last text parses and has the right version, yet
    // counts as damaged as well.
    for (const char* damaged : { "", "{", "[]", R"({"version":7})" }) {
        SaveUtils::SetString("net_config_7", damaged);
        Restart();
        EXPECT_EQ(Start(), "GET") << damaged;
        Restart();
        EXPECT_EQ(Start(), "HEAD") << damaged;
        EXPECT_EQ(Table(), "from the server") << damaged;
    }
}

TEST_F(ConfigServiceTest, WhatTheServerSendsInsteadChangesNothing)
{
    // Each answer must lead to one logged message, the built-in tables and nothing saved. Half of
    // a packed document can't be unpacked, and version 0 is below the built-in version 1.
    const QByteArray good = gzip(document.toUtf8());
    const std::pair<const char*, WebServer::Answer> cases[] {
        { "an error page", { 500, "<html>" } },
        { "a page that says it is well", { 200, "<html>" } },
        { "nothing", { 200, "" } },
        { "half of it", { 200, good.left(good.size() / 2) } },
        { "an older one", { 200, gzip(R"({"version":0,"remoteUrl":"","table":"old"})") } },
        { "a list", { 200, gzip("[1]") } },
        { "far too much", { 200, gzip(QByteArray(70'000'000, ' ')) } },
        { "silence", { .never = true } },
    };
    for (const auto& [name, answer] : cases) {
        server.answer = [&answer = answer](const WebServer::Asked&) { return answer; };
        Restart();
        // Cleared after the restart, so that the count below covers the messages of this run
        // alone.
        logged.clear();
        // Without an answer the test doesn't wait for the signal but lets enough time pass for the
        // service to give up and log it.
        if (answer.never) {
            ConfigService::Initialize();
            run(60);
        } else
            Start();
        EXPECT_EQ(logged.size(), 1) << name;
        EXPECT_EQ(Table(), "") << name;
        EXPECT_FALSE(ConfigService::GetJson("Currency_Chest").isEmpty()) << name;
        EXPECT_FALSE(SaveUtils::HasKey("net_config_lastversion")) << name;
    }
}

TEST_F(ConfigServiceTest, TheVeryFirstStartMayAskNobody)
{
    // The flag spares the request only on the first start of all. The second start passes the same
    // flag and does ask, so the first one must have left a saved trace.
    ConfigService::Initialize(true);
    run(1);
    EXPECT_EQ(server.asked.size(), 0);
    Restart();
    ConfigService::Initialize(true);
    EXPECT_TRUE(waitFor([this] { return !server.asked.isEmpty(); }));
}

TEST_F(ConfigServiceTest, ValuesDifferBySegmentAndNamesBySmallLetters)
{
    // Names that differ only in case are one name: asking for Shop gives the 2 written under shop.
    // A null doesn't hide a value, so Empty gives 3.
    document = R"({"version":7,"remoteUrl":"","Shop":1,"shop":2,"empty":null,"Empty":3,"prod_segment":
        {"whales":{"price":9},"default":{"price":5,"gift":1},"broken":[]}})";
    Start();
    EXPECT_EQ(ConfigService::GetJson("Shop"), "2");
    EXPECT_EQ(ConfigService::GetJson("Empty"), "3");
    EXPECT_EQ(ConfigService::TryGetValue("nothing"), nullptr);

    const auto value = [](const char* key) {
        const auto found = ConfigService::TryGetProductSegmentValue(key);
        return found ? int(found->toInt()) : -1;
    };
    // Here -1 means not found. A segment without the value falls back to default, so whales has
    // its own price 9 but the gift 1 of default, and an unknown segment gets 5 and 1. A segment
    // that is no object gives nothing, not even the default.
    for (const auto& [segment, price, gift] :
        { std::tuple { "whales", 9, 1 }, { "default", 5, 1 }, { "new", 5, 1 }, { "", 5, 1 }, { "broken", -1, -1 } }) {
        native->settings.Set("segment", segment);
        EXPECT_EQ(value("price"), price) << segment;
        EXPECT_EQ(value("gift"), gift) << segment;
    }
}
