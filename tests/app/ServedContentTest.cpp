#include "base/SaveUtils.h"
#include "engine/AppPause.h"
#include "sdk/core/config/ConfigService.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "tests/app/StartTest.h"

// Two things that come from afar: a table, and a value.
struct ServedContentTest : StartTest {
    void serve(int version, const char* news)
    {
        Json tables = Json::parse(catalogue().read("net_config"));
        tables.set("version", version);
        tables.set("news", news);
        SaveUtils::SetLong("net_config_lastversion", version);
        SaveUtils::SetString(QString("net_config_%1").arg(version), QString::fromStdString(tables.write()));
    }
    QString begin() // what the next start has of them
    {
        phone().settings.Set("remoteConfig", Json::Object { { "weather", "sunny" } });
        start();
        EXPECT_TRUE(waitFor(film) || isHome());
        const auto news = Quelto::ConfigService::TryGetValue("news");
        return (news ? news->toQString() : "") + ' '
            + Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_String("weather");
    }
};

TEST_F(ServedContentTest, IsLeftOutAfterTwoStartsThatFailedUntilSomethingNewerComes)
{
    serve(7, "The bridge burns");
    for (const char* used : { "The bridge burns sunny", "The bridge burns sunny", " ", " " }) {
        EXPECT_EQ(begin(), used);
        kill();
    }
    EXPECT_EQ(begin(), " ");
    click(stage().center());
    ASSERT_TRUE(waitFor(isPlaying));
    run(6);
    restart();
    EXPECT_EQ(begin(), " ") << "it would burn again";
    kill();
    serve(8, "The bridge is mended");
    for (const char* used : { "The bridge is mended sunny", "The bridge is mended sunny", " " }) {
        EXPECT_EQ(begin(), used);
        kill();
    }
}

TEST_F(ServedContentTest, StaysWhereThePlayerHasLeftTheStartHimself)
{
    serve(7, "The bridge is lit");
    for (int i = 0; i < 4; ++i) {
        EXPECT_EQ(begin(), "The bridge is lit sunny");
        appPause().changed(true);
        run(1 / 60.); // the last frame
        kill();
    }
}
