#include "engine/Gzip.h"
#include "native/LocalNative.h"
#include "sdk/core/ConfigService.h"
#include "sdk/core/SaveUtils.h"
#include "sdk/core/WebAddresses.h"
#include "tests/support/Game.h"
#include "tests/support/WebServer.h"
#include <QTemporaryDir>

using namespace Quelto;

// The built-in document has version 1.
struct ConfigServiceTest : GameTest {
    ConfigServiceTest()
    {
        server.answer = [this](const WebServer::Asked&) -> WebServer::Answer {
            return { 200, gzip(document.toUtf8()), { "ETag: " + eTag } };
        };
        Restart();
    }
    ~ConfigServiceTest() override { SetNativeSide(nullptr); }

    // The process ends and begins anew; what was saved stays.
    void Restart()
    {
        loop().clear();
        renewSingles();
        native.reset();
        native = std::make_unique<LocalNative>(folder.path());
        SetNativeSide(native.get());
        BraxoSdk::Instance();
        WebAddresses::Instance().UseServer(server.address("").chopped(0));
        server.asked.clear();
    }
    // Starts the service and waits until the server has answered. What was asked: "GET", "HEAD", "HEAD GET".
    QByteArray Start()
    {
        bool done = false;
        ConfigService::DownLoadSuccess().listen(nullptr, [&](const Json&) { done = true; });
        ConfigService::Initialize();
        EXPECT_TRUE(waitFor([&] { return done; }));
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
