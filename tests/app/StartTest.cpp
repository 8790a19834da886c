#include "tests/app/StartTest.h"
#include "app/start/LoadGroup.h"
#include "app/start/Start.h"
#include "app/start/UIPanel_Download.h"
#include "engine/data/DataFolder.h"
#include "engine/data/SavingTrouble.h"
#include "engine/run/AppPause.h"
#include "engine/run/Clock.h"
#include "engine/sound/Sound.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/shell/panels/UIPanel_Loading.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/passes/CardManager.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/content/Asset.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"
#include <QDir>

TEST_F(StartTest, ANewPlayerSeesTheFilmAndLandsOnTheFirstBoard)
{
    start();
    ASSERT_TRUE(waitFor(film));
    const QString music = dynamic_cast<SilentSound&>(sound()).looping;
    EXPECT_TRUE(Quelto::Asset::Find(music, Quelto::Asset::AudioClip)) << music.toStdString() << " is no music";
    kill(); // a film that was cut off is shown again
    start();
    ASSERT_TRUE(waitFor(film));
    EXPECT_FALSE(isPlaying());
    EXPECT_TRUE(waitFor(isPlaying, 16));
    EXPECT_FALSE(isHome());
    EXPECT_EQ(reports().count("level_1_start"), 1);
    EXPECT_TRUE(waitFor([] { return UI_TutorManager::Instance().IsTutoring(); }));
    kill(); // before the first move
    start();
    EXPECT_TRUE(waitFor([] { return film() || isHome(); }));
    EXPECT_FALSE(film());
    click(findItem(stage().canvas, "start"));
    EXPECT_TRUE(waitFor([] { return UI_TutorManager::Instance().IsTutoring(); })); // the lesson goes on
    EXPECT_EQ(logged, QStringList());
}

TEST_F(StartTest, ATapEndsTheFilm)
{
    start();
    ASSERT_TRUE(waitFor(film));
    run(.2);
    click(stage().center());
    EXPECT_TRUE(waitFor(isPlaying, 2));
}

TEST_F(StartTest, TheNextLoadingScreenShowsWhatTheHomePageDoes)
{
    const auto picture = [] {
        const auto* screen = UISystem::Instance().TryGetUI<UIPanel_Loading>("UIPanel_Loading");
        return screen ? screen->skin->source() : "no screen";
    };
    start();
    ASSERT_TRUE(waitFor(film));
    EXPECT_EQ(picture(), "") << "the film begins in the market square";
    click(stage().center());
    ASSERT_TRUE(waitFor(isPlaying));
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Loading", UIShowLayer::Loading));
    run(1);
    EXPECT_EQ(picture(), "chapter00_Skin");
}

TEST_F(StartTest, AFilmThatFailsHoldsNothingUp)
{
    start();
    ASSERT_TRUE(waitFor(film));
    loop().scale = 0; // the film hangs
    EXPECT_TRUE(waitFor(isPlaying, 32));
    loop().scale = 1;
}

TEST_F(StartTest, TheBarAlwaysMoves)
{
    start();
    const auto shown = [] {
        auto* screen = UISystem::Instance().TryGetUI<UIPanel_Loading>("UIPanel_Loading");
        return screen ? screen->slider_loading->shown() : -1;
    };
    ASSERT_TRUE(waitFor([&] { return shown() > 0; }));
    for (double before = 0; !film() && before < 1; before = shown()) {
        run(.1);
        EXPECT_GT(shown(), before);
    }
}

TEST_F(StartTest, AFaultyFeatureIsLoggedByNameAndTheOthersStart)
{
    static int started;
    started = 0;
    LoadGroup({ { "TeaShop", [] { throw std::runtime_error("no tea"); } }, { "Bakery", [] { ++started; } } });
    EXPECT_EQ(started, 1);
    EXPECT_EQ(logged, QStringList { "fault in the start's TeaShop: no tea" });
    EXPECT_EQ(reports().count("[InitializeNextScript error] TeaShop!"), 1);
}

TEST_F(StartTest, ThePlayerHearsOnceThatNothingIsSaved)
{
    ASSERT_TRUE(startPlaying());
    run(1);
    UI_TutorManager::Instance().CloseTutor();
    const auto message = [] { return UISystem::Instance().TryGetUI("UIPanel_LoginTip"); };
    for (const auto trouble : { SavingTrouble::CantSave, SavingTrouble::Damaged }) {
        noteTrouble(trouble);
        ASSERT_TRUE(waitFor(message));
        run(1);
        picture(trouble == SavingTrouble::CantSave ? "saving full" : "saving damaged");
        click(findItem(message(), "okay"));
        noteTrouble(trouble);
        run(3);
        EXPECT_FALSE(message());
    }
}

TEST_F(StartTest, ThePhoneSpeaksOnlyWhileNobodyPlays)
{
    const auto planned = [&] { return phone().CallStatic("waitingNotifications", {}).toString().size() > 2; };
    ASSERT_TRUE(startPlaying());
    appPause().changed(true);
    run(1 / 60.); // the game has one more frame after the player leaves
    kill();
    EXPECT_TRUE(planned());
    start();
    ASSERT_TRUE(waitFor(isHome));
    EXPECT_FALSE(planned());
}

TEST_F(StartTest, OfferwallCreditsBecomeGems)
{
    constexpr int atTheStart = 100;
    const auto credited = [this](const QString& credit) {
        Quelto::BraxoSdkListener::Instance().Receive("onOfferwallAdCredited", credit);
        run(.1);
    };
    start();
    ASSERT_TRUE(waitFor([] { return Quelto::BraxoSdkListener::Instance().OnOfferwallAdCredited.isHeard(); }));
    ASSERT_EQ(Currencies::Instance().Gems(), 0) << "it isn't open yet";
    credited("40|x");
    kill();
    Quelto::BraxoSdkListener::Instance().Receive("onOfferwallAdCredited", "7|x"); // the game doesn't listen yet
    ASSERT_TRUE(startPlaying());
    run(6);
    EXPECT_EQ(Currencies::Instance().Gems(), atTheStart + 47);
    for (const auto& [credit, gems] : { std::pair { "25|x", 25 }, { "0|x", 0 }, { "-5|x", 0 }, { "many|x", 0 },
             { "25", 0 }, { "25|x|y", 0 }, { "", 0 }, { "3|", 3 } }) {
        const int before = Currencies::Instance().Gems();
        credited(credit);
        EXPECT_EQ(Currencies::Instance().Gems() - before, gems) << credit;
    }
}

TEST_F(StartTest, AnOddJobIsPaidOnceWheneverTheGameEnds)
{
    const auto work = [this](const char* outcome) {
        phone().settings.Set("offerwall", outcome);
        Quelto::BraxoSdk::Instance().DisplayOfferwall();
    };
    ASSERT_TRUE(startPlaying());
    run(6);
    int gems = Currencies::Instance().Gems();
    work("cancel");
    work("none");
    run(.1);
    EXPECT_EQ(Currencies::Instance().Gems(), gems);
    for (int frames = 0; frames < 6; ++frames) {
        work(frames % 2 ? "succeed" : "later");
        run(frames / 60.);
        kill();
        start();
        ASSERT_TRUE(waitFor(isHome));
        run(6);
        const int paid = Currencies::Instance().Gems() - gems;
        EXPECT_TRUE(paid == 25 || (paid == 0 && frames < 2)) << paid << " after " << frames << " frames";
        gems += paid;
    }
}

TEST_F(StartTest, AnOddJobIsPaidEvenIfNoSignInIsEverAnswered)
{
    ASSERT_TRUE(startPlaying());
    const int gems = Currencies::Instance().Gems();
    restart();
    phone().settings.Set("cloudCalls", Json::Object { { "signIn", "unheard" } });
    start();
    ASSERT_TRUE(waitFor(isHome, 15));
    phone().SendCallback("onOfferwallAdCredited", "25|x");
    run(65);
    EXPECT_EQ(Currencies::Instance().Gems(), gems + 25);
}

TEST_F(StartTest, WhoComesBackOnAnotherDayBringsWhatWasPaidMeanwhile)
{
    ASSERT_TRUE(startPlaying());
    run(1);
    const int before = Currencies::Instance().Gems();
    appPause().changed(true);
    clocks().server.set(clocks().server.now() + 86'400'000);
    appPause().changed(false);
    phone().SendCallback("onOfferwallAdCredited", "25|x");
    ASSERT_TRUE(waitFor(IsBeginningAnew));
    restart();
    start();
    ASSERT_TRUE(waitFor(isHome));
    run(6);
    EXPECT_EQ(Currencies::Instance().Gems(), before + 25);
}

TEST_F(StartTest, BoardsFromBeforeTheFairOpenedBeginAnew)
{
    const auto festival = []() -> auto& { return *MergeLevelManager::Instance().Find(MergeLevelType::halloween); };
    ASSERT_TRUE(startPlaying());
    const auto asItBegins = festival().Items().size();
    festival().Read(Json::Object { { "mapData", Json::Array() } });
    for (const bool isOlder : { false, true }) {
        if (isOlder)
            for (const char* key : { "FestivalData", "CurVersionTime" })
                SaveUtils::DeleteKey(key);
        restart();
        start();
        ASSERT_TRUE(waitFor(isHome));
        EXPECT_EQ(festival().Items().size(), isOlder ? asItBegins : 0);
    }
}

TEST_F(StartTest, ATicketIsThereAgainWithTheGameThatHadGivenWay)
{
    ASSERT_TRUE(startPlaying());
    const int gems = Currencies::Instance().Gems();
    const auto ticket = []() -> auto& { return WeekCardManager::Instance(); };
    ticket().AddCard();
    const QDate end = ticket().GetEndTime().date();
    phone().ReplaceSaves([](auto&) { return false; }, [] { SaveUtils::SetBool("CloudCopy_HasToComeUp", true); });
    phone().SyncSaves();
    int failedStarts = 0;
    do { // the game that was taken over fails at every start
        kill();
        start();
        run(.1);
        if (failedStarts++ == 1)
            phone().SendCallback("onOfferwallAdCredited", "25|x");
        run(.1);
    } while (SaveUtils::GetBool("CloudCopy_HasToComeUp"));
    ASSERT_TRUE(waitFor(isHome, 15));
    run(6);
    EXPECT_EQ(Currencies::Instance().Gems(), gems + 25) << "an odd job was paid meanwhile";
    EXPECT_EQ(ticket().GetEndTime().date(), end);
    ticket().AddCard();
    EXPECT_EQ(ticket().GetEndTime().date(), end.addDays(7)) << "none of the first one's days are lost";
}

// A panel that needs a request of its own kind may be asked for by its name alone. Then it stays away, and the game
// goes on.
TEST_F(StartTest, EveryPanelBearsToBeOpenedWithoutItsRequest)
{
    ASSERT_TRUE(startPlaying());
    UI_TutorManager::Instance().CloseTutor();
    auto& panels = UISystem::Instance();
    int opened = 0;
    for (const auto& address : catalogue().addresses("templates")) {
        const QString name = address.section('/', -1).section('.', 0, 0);
        if (!name.startsWith("UIPanel_") || name == "UIPanel_Merge")
            continue;
        SCOPED_TRACE(name.toStdString());
        panels.ShowUI(UIPanelDataBase(name, UIShowLayer::Popup));
        run(1.5);
        for (const auto* item : panels.GetUIParent(UIShowLayer::Popup)->childItems())
            opened += item->isVisible();
        panels.HideUI(name);
        panels.HideAllUI();
        run(3); // closing a panel may show a tip, which goes by itself
        ASSERT_TRUE(panels.IsFirstUI("UIPanel_Merge")) << logged.join('\n').toStdString();
    }
    EXPECT_GT(opened, 10);
}

struct DownloadTest : StartTest {
    DownloadTest()
    {
        QDir(folder.path()).mkpath("remote");
        single<Quelto::RemotePacks>().server = folder.filePath("remote");
        setDataFolder(folder.path());
    }
    ~DownloadTest() override { setDataFolder("."); }
    void offer(const QString& file)
    {
        QFile::remove(folder.filePath("remote/preload.rcc"));
        QFile::link(file, folder.filePath("remote/preload.rcc"));
    }
    QTemporaryDir folder;
    const QString pack = QCoreApplication::applicationDirPath() + "/tests/preload.rcc", nowhere = folder.filePath("x");
    UISystem& panels = UISystem::Instance();
};

TEST_F(DownloadTest, WhatTheGameNeedsCanBeTriedAgain)
{
    offer(nowhere);
    loop().startSteps(nullptr, [] { return GameLoader::Instance().DownloadAsset(); });
    run(1);
    ASSERT_TRUE(panels.TryGetUI("UIPanel_DownloadFail"));
    picture("download failed");
    offer(pack);
    click(findItem(stage().canvas, "retry"));
    run(2);
    EXPECT_FALSE(panels.TryGetUI("UIPanel_DownloadFail"));
    EXPECT_TRUE(catalogue().has("levels/Name.json"));
}

TEST_F(DownloadTest, AnOfferTellsItsSizeAndHowItEnded)
{
    QStringList heard;
    const auto show = [&](qint64 bytes) {
        panels.ShowUI(UIPanelData_Download(
            bytes, "preload", [&] { heard << "here"; }, [&] { heard << "failed"; }));
        run(1);
        return panels.TryGetUI<UIPanel_Download>("UIPanel_Download");
    };
    auto* panel = show(-1);
    EXPECT_EQ(panel->slider_Download->text(), "0 / ?MB");
    click(findItem(panel, "close"));
    run(1);
    panel = show(5 << 20);
    EXPECT_EQ(panel->slider_Download->text(), "0 / 5.00MB");
    picture("download");
    for (const QString& file : { nowhere, pack }) {
        offer(file);
        click(panel->btn_Download);
        run(1);
    }
    EXPECT_EQ(heard, QStringList({ "failed", "here" }));
    EXPECT_FALSE(panels.TryGetUI("UIPanel_Download"));
}

TEST_F(DownloadTest, AnOfferThatComesAgainFollowsTheSameDownload)
{
    QFile large(nowhere);
    ASSERT_TRUE(large.open(QFile::WriteOnly) && large.resize(60 << 20)); // takes a second to load, and is no pack
    offer(nowhere);
    const auto show = [&] {
        panels.ShowUI(UIPanelData_Download(large.size(), "preload", {}, {}));
        run(.4);
        return panels.TryGetUI<UIPanel_Download>("UIPanel_Download");
    };
    auto* panel = show();
    run(.8); // a panel that opens by itself takes no taps at first
    click(panel->btn_Download);
    click(findItem(panel, "close"));
    run(.4);
    panel = show();
    EXPECT_TRUE(panel->btn_Download->waiting());
    run(1);
    EXPECT_FALSE(panel->btn_Download->waiting());
}
