// Timed activities and their way through the cloud, with one that counts something in each round.
#include "engine/run/Clock.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/activity/ActivitySystem.h"
#include "sdk/core/saving/SaveUtils.h"
#include "tests/support/SavedGame.h"

using namespace Quelto;
using namespace Quelto::Activity;

// Keeps its end and its count among the saved values but sends just the count to the cloud. A
// negative count stands for damaged data, which lets a test bring about the Error state.
struct Harvest : ActivityBase {
    struct Data : ActivityDataBase {
        int count = 0;

        int DataVersion() const override { return 1; }
        void LoadFromLocal() override
        {
            EndDate = QDateTime::fromString(SaveUtils::GetString("Harvest_End"), Qt::ISODate);
            count = SaveUtils::GetInt("Harvest_Count");
            LoadState = count < 0 ? ActivityModuleState::Error : ActivityModuleState::Success;
        }
        void SaveToLocal() override
        {
            SaveUtils::SetString("Harvest_End", EndDate.toString(Qt::ISODate));
            SaveUtils::SetInt("Harvest_Count", count);
        }
        void Clear() override { count = 0; }
    } data;

    void InitActivity(const QString& config) override { OpenRound(ActivityConfigBase(config), data); }
    Json GetLocalDataForCloudData() const override { return Json::Object { { "Harvest_Count", data.count } }; }
    // Writes to the saved values and not to data, so a download takes effect when the activity
    // loads again. A block without the count leaves the saved one alone.
    void SetCloudDataToLocalData(const Json& block) override
    {
        if (const Json* count = block.find("Harvest_Count"))
            SaveUtils::SetInt("Harvest_Count", int(count->toInt()));
    }
    // Saves at once, because start() builds a new Harvest that knows nothing but what was saved.
    void pick()
    {
        ++data.count;
        data.SaveToLocal();
    }
};

// It is listed with empty names for its settings and its cloud document. If the system asked it
// for data all the same, the exception would show it.
struct Diary : ActivityBase { // an activity that isn't for the cloud
    void InitActivity(const QString&) override {}
    Json GetLocalDataForCloudData() const override { throw std::runtime_error("that is private"); }
};

// The tests play through several starts of the game. The saved values last from one to the next,
// while the activity in memory is built anew, so a count that survives start() has really been
// saved.
struct ActivityTest : SavedGameTest {
    static void setNow(const char* time) { clocks().server.set(timeFrom(time).toMSecsSinceEpoch()); }
    void configure(const QString& text)
    {
        config = text;
        start();
    }
    // Hides the base's restart(). The clock goes back to noon on 3 March each time, the second day
    // of the weekly round, whatever a test did to it before.
    void restart()
    {
        SavedGameTest::restart();
        BraxoSdkListener::Instance().Enable();
        setNow("2026-03-03T12:00:00Z");
    }
    // The settings must be in place before InitSystemAsync(), which opens the activity with them.
    // The system gets plain pointers, so the fixture has to keep harvest and diary alive while it
    // uses them.
    void start()
    {
        restart();
        phone().settings.Set("remoteConfig", Json::Object { { "activity_harvest", config } });
        harvest = std::make_unique<Harvest>();
        activities().InitSystemAsync(
            { { ActivityType::CycleGift2, "activity_harvest", "activities", "harvest", &*harvest },
                { ActivityType::Jigsaw, "", "", "", &diary } });
    }
    void signIn()
    {
        cloud().InitSystem();
        cloud().SignInAuto([](auto&) {}, {});
        run(1);
    }
    // Waits one second for a quick answer and 35 more for a request that has to run into its time
    // limit. If neither callback comes, "nothing" is returned, which no test expects.
    QString download()
    {
        QString result = "nothing";
        activities().DownloadCloudDataToLocalAsync([&] { result = "done"; }, [&] { result = "failed"; });
        run(1);
        if (result == "nothing")
            run(35);
        return result;
    }
    static ActivitySystem& activities() { return ActivitySystem::Instance(); }
    static FirebaseSystem& cloud() { return FirebaseSystem::Instance(); }

    // The round is as long as its cycle, so rounds follow each other without a gap: 2 to 9 March,
    // then 9 to 16 March.
    const QString weekly = R"({"start": "2026-03-02", "end": "2026-03-09", "cycle": 7})";
    QString config;
    std::unique_ptr<Harvest> harvest;
    Diary diary;
};

TEST_F(ActivityTest, ARoundKeepsItsProgressAndTheNextOneBeginsAnewInPlay)
{
    configure(weekly);
    EXPECT_TRUE(harvest->IsOpen());
    harvest->pick();
    start();
    EXPECT_EQ(harvest->data.count, 1);
    configure(R"({"start": "2026-03-02", "end": "2026-03-09T06:00:00Z", "cycle": 7})");
    EXPECT_EQ(harvest->data.count, 1) << "only its end was moved";

    run(.1);
    // No start() here: the same Harvest must change over to the next round while the game runs.
    setNow("2026-03-09T06:00:00Z");
    run(.1);
    EXPECT_TRUE(harvest->IsOpen());
    EXPECT_EQ(harvest->data.count, 0);
    // The moved end is carried on: 9 March 06:00 and seven days make 16 March 06:00.
    EXPECT_EQ(harvest->data.EndDate, QDateTime({ 2026, 3, 16 }, { 6, 0 }, Qt::UTC));
}

TEST_F(ActivityTest, IsShutWithoutARoundOrWithDamagedSettings)
{
    using enum ActivityModuleState;
    // All cases are judged at noon on 3 March. A round that begins on the 4th is closed then, but
    // with a notice from the 3rd it already loads. Settings that can be read but give no current
    // round mean Closed, and those that can't be read mean Error.
    const std::pair<const char*, ActivityModuleState> cases[] {
        { "", Closed },
        { "{}", Closed },
        { R"({"end": "2026-03-09"})", Closed },
        { R"({"start": "2026-03-04", "end": "2026-03-09"})", Closed },
        { R"({"start": "2026-03-04", "end": "2026-03-09", "notice": "2026-03-03"})", Success },
        { R"({"start": "2026-03-02", "end": "2026-03-09", "notice": "2026-03-03"})", Closed }, // notice after the start
        { R"({"start": "2026-03-08", "end": "2026-03-05", "notice": "2026-03-02"})", Closed },
        { R"({"start": "2026-02-02", "end": "2026-02-09"})", Closed },
        { R"({"start": "2026-03-02", "end": "2026-03-09", "cycle": "often"})", Error },
        { R"({"start": )", Error },
        { "[]", Error },
    };
    for (const auto& [text, state] : cases) {
        configure(text);
        EXPECT_EQ(harvest->InitState(), state) << text;
    }
    // The settings are good this time, so the Error can come only from LoadFromLocal(), which
    // finds the negative count.
    SaveUtils::SetInt("Harvest_Count", -1);
    configure(weekly);
    EXPECT_EQ(harvest->InitState(), Error);
}

TEST_F(ActivityTest, TravelsToAnotherPhoneAndIsAppliedWithItsNextStart)
{
    configure(weekly);
    signIn();
    harvest->pick();
    QString uploaded;
    activities().UploadLocalDataToCloudAsync([&] { uploaded = "done"; }, [&] { uploaded = "failed"; });
    run(1);
    EXPECT_EQ(uploaded, "done");
    // The cloud has 1 and the phone now 2, so the count after the next start tells which of them
    // was used.
    harvest->pick();
    EXPECT_EQ(download(), "done");
    EXPECT_FALSE(harvest->IsOpen()) << "what it has in memory counts no more";
    start();
    EXPECT_EQ(harvest->data.count, 1);
    // If the download were applied at each start, this would fall back from 2 to 1.
    harvest->pick();
    start();
    EXPECT_EQ(harvest->data.count, 2) << "applied once";

    signIn();
    EXPECT_EQ(download(), "done");
    // The cloud's 1 has arrived but not been applied. Forgetting it opens the activity again and
    // keeps the phone's own 2.
    activities().ForgetDownload();
    EXPECT_TRUE(harvest->IsOpen());
    start();
    EXPECT_EQ(harvest->data.count, 2);
}

TEST_F(ActivityTest, ADownloadWaitsForTheStartButNotForEver)
{
    configure(weekly);
    signIn();
    // restart() and not start(), so the activities aren't initialised yet. The timer does that
    // after five seconds, while download() is still waiting.
    restart();
    signIn();
    loop().after(5, &activities(), [] { activities().InitSystemAsync({}); });
    EXPECT_EQ(download(), "done") << "with nothing to fetch";
    restart();
    signIn();
    // Here nobody initialises the activities, so the waiting itself must come to an end.
    EXPECT_EQ(download(), "failed");
    start();
    EXPECT_EQ(download(), "failed") << "nobody is signed in";
    activities().DownloadCloudDataToLocalAsync({}, {}); // callers may leave out both callbacks

    signIn();
    // "silent" never answers, so only the time limit can end the request, while "fail" answers
    // with a fault. Both must reach the failure callback.
    for (const char* trouble : { "silent", "fail" }) {
        phone().settings.Set("cloud", trouble);
        EXPECT_EQ(download(), "failed") << trouble;
        QString uploaded;
        activities().UploadLocalDataToCloudAsync([&] { uploaded = "done"; }, [&] { uploaded = "failed"; });
        run(35);
        EXPECT_EQ(uploaded, "failed") << trouble;
    }
    // Unlike a finished download, a failed one doesn't shut the activity.
    EXPECT_TRUE(harvest->IsOpen());
    EXPECT_EQ(logged.join('\n'), "");
}

TEST_F(ActivityTest, NothingIsMixedBetweenTwoAccounts)
{
    configure(weekly);
    signIn();
    // Keeps the first account's request open until the second account is there.
    phone().settings.Set("cloud", "silent");
    QString result;
    activities().DownloadCloudDataToLocalAsync([&] { result = "done"; }, [&] { result = "failed"; });
    run(1);
    phone().settings.Set("cloud", "succeed");
    phone().CallStatic("signOutFirestore", {});
    signIn();
    cloud().ReadFirestoreAsync("activities", [](auto&) {}); // one answer serves all that wait for this document
    run(1);
    // The second account's document has come, but the old request must not take it as its own.
    // About three seconds have passed, so this isn't download()'s long wait running out.
    EXPECT_EQ(result, "failed");
}
