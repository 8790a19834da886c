// What a panel costs to open: made anew, and taken from those that are kept. And its worst frame while it comes.
#include "app/drive/Hand.h"
#include "app/start/Features.h"
#include "app/start/GameTables.h"
#include "bench/WorstFrame.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/menu/book/UIPanelData_Collection.h"
#include "game/shell/GameManager.h"
#include "game/shell/tips/ItemTips.h"
#include "game/shell/wallet/Currencies.h"
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "sdk/core/config/ConfigService.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"
#include <QTemporaryDir>
#include <benchmark/benchmark.h>
#include <ctime>

// Times how long a panel takes to be asked for and get its first tick, and apart from that keeps
// the longest frame of its coming and going. openPanel does both for notes, tips and rewards: ask
// must open the panel called name, which is then looked up and closed. The book and the mailbox
// run their own loops, with a flick between opening and closing. These two also resize the window
// and, at the end, clear the loop and renew the singles.
template <class Ask> static void openPanel(benchmark::State& state, const QString& name, bool isKept, const Ask& ask)
{
    stage().window.show();
    QCoreApplication::processEvents();
    auto& panels = UISystem::Instance();
    double worst = 0;
    for (auto _ : state) {
        state.PauseTiming();
        worstFrame(.1);
        state.ResumeTiming();
        // Processor time, kept apart from the benchmark's own timer: it also takes in DrawFrame
        // below, which the timer leaves out.
        const auto before = std::clock();
        ask();
        loop().tick(1 / 60.);
        state.PauseTiming();
        DrawFrame();
        // Clock ticks become milliseconds: 12000 ticks at 1000000 a second give 12. The second of
        // frames that follows can only raise the value.
        worst = std::max({ worst, 1000. * (std::clock() - before) / CLOCKS_PER_SEC, worstFrame(1) });
        auto* panel = panels.TryGetUIOnlyOpen(name);
        // Set before Close, as it decides whether the closed panel is kept for the next round or
        // made anew.
        panel->NeedCycle = isKept;
        panel->Close();
        worst = std::max(worst, worstFrame(.5));
        // The timer must run again here, since the next round begins by pausing it.
        state.ResumeTiming();
    }
    state.counters["worst"] = worst;
}
static void noteOpens(benchmark::State& state, bool isKept)
{
    openPanel(state, "UIPanel_LoginTip", isKept,
        [] { UISystem::Instance().ShowUI(UIPanelData_LoginTip("Hello", "The mill is open again.", "Lovely")); });
}
static void panelOpensNew(benchmark::State& state) { noteOpens(state, false); }
static void panelOpensKept(benchmark::State& state) { noteOpens(state, true); }
BENCHMARK(panelOpensNew)->Unit(benchmark::kMillisecond)->Iterations(60);
BENCHMARK(panelOpensKept)->Unit(benchmark::kMillisecond)->Iterations(60);

// The largest tip: a chain of ten items, where they come from, and all that they give.
static void tipOpens(benchmark::State& state)
{
    // The tables are read in steps by the loop, so it runs for a while before the first item is
    // looked up.
    Quelto::ConfigService::Initialize(true);
    loop().startSteps(nullptr, LoadAllConfig);
    loop().run(.5);
    openPanel(state, "UIPanel_ShowCountTip", false, [&] {
        // Part of ask, so its own cost is timed too; with 0 the pictures of earlier rounds are
        // used again.
        if (state.range(0))
            forgetLooks();
        ShowItemTip(*MergeItemDefinition::Find("Blender_10"));
    });
}
BENCHMARK(tipOpens)->ArgName("firstTime")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->Iterations(60);

static void rewardsOpen(benchmark::State& state)
{
    Quelto::ConfigService::Initialize(true);
    loop().startSteps(nullptr, LoadAllConfig);
    loop().run(.5);
    PlugInFeatures();
    Currencies::Instance().Init();
    // GiveRewardItem is not told which panel to open: it has to bring up UIPanel_ShowRewards
    // itself, for openPanel finds it by that name.
    openPanel(state, "UIPanel_ShowRewards", false, [&] {
        if (state.range(0))
            forgetLooks();
        GameManager::Instance().GiveRewardItem({ { "coins", 250 }, { "gems", 15 }, { "Desserts_3", 2 } }, "bench");
    });
}
BENCHMARK(rewardsOpen)->ArgName("firstTime")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->Iterations(30);

static double worstFrameOfFlick()
{
    double worst = 0;
    PressAt({ 540, 2000 });
    // Moves to 2000, 1910, 1820, 1730, 1640 and 1550; the first stays where the press was, and the
    // release adds the last 50.
    for (double y = 2000; y > 1500; y -= 90) {
        MoveTo({ 540, y });
        worst = std::max(worst, worstFrame(1 / 60.));
    }
    ReleaseAt({ 540, 1500 });
    return std::max(worst, worstFrame(2));
}

// The longest volume of the collection book, with nothing and with everything found.
static void volumeOpens(benchmark::State& state)
{
    Quelto::ConfigService::Initialize(true);
    loop().startSteps(nullptr, LoadAllConfig);
    loop().run(.5);
    auto& book = BookSaveSystem::Instance();
    // The tests go from left to right: with 0 nothing is discovered, and a gift is opened only for
    // an item that was new.
    for (const auto* item : MergeItemDefinition::All())
        if (state.range(0) && item->bookType == "1_5" && book.TryNewDiscoveryItem(item->PrefabName))
            book.OpenGift(item->PrefabName, {});
    stage().window.resize(540, 1080);
    stage().window.show();
    QCoreApplication::processEvents();
    double opening = 0, flick = 0, closing = 0;
    for (auto _ : state) {
        forgetLooks();
        UISystem::Instance().ShowUI(UIPanelData_Collection("1_5"));
        opening = std::max(opening, worstFrame(2));
        flick = std::max(flick, worstFrameOfFlick());
        UISystem::Instance().HideUI("UIPanel_Collection");
        closing = std::max(closing, worstFrame(.5));
    }
    state.counters["opening"] = opening;
    state.counters["flick"] = flick;
    state.counters["closing"] = closing;
    // The loop is emptied first, so that nothing waiting in it runs on singles that have been
    // renewed.
    loop().clear();
    renewSingles();
}
BENCHMARK(volumeOpens)->ArgName("found")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->Iterations(5);

// A thousand letters in the mailbox: its worst frame while it opens, and while they are flicked through.
static Json letters(int count)
{
    Json::Array users;
    for (int i = 1; i <= count; ++i)
        users.push_back(Json::Object { { "id", i }, { "record_time", i }, { "expired_time", 99'999'999'999'999 },
            { "title", QString("Letter %1").arg(i) },
            { "content", "The choir sang with full cheeks. Please bake again." },
            { "gift", Json::Array { Json::Object { { "name", "gems" }, { "num", 20 } } } } });
    return Json::Object { { "users", users } };
}

static void mailboxOpens(benchmark::State& state)
{
    const QTemporaryDir folder;
    LocalNative phone(folder.path());
    SetNativeSide(&phone);
    single<Quelto::BraxoSdk_Android>().CreateBridge();
    Quelto::BraxoSdkListener::Instance().Enable();
    Quelto::FirebaseSystem::Instance().InitSystem();
    Quelto::BraxoSdk::Instance().SignInWithEmailAndPassword("mia@home.example", "secret1");
    Quelto::FirebaseSystem::Instance().SignInAuto({}, {});
    loop().run(.3);
    // The path begins with the ID that belongs to the sign-in, so this comes after it; the letters
    // must lie there before RefreshMail asks for them.
    phone.cloud.Set("documents", Quelto::FirebaseSystem::Instance().FirebaseID() + "/user_mails", letters(1000));
    Quelto::Mail::MailSystem::Instance().RefreshMail();
    loop().run(1);
    stage().window.resize(540, 1080);
    stage().window.show();
    QCoreApplication::processEvents();

    double opening = 0, flick = 0;
    for (auto _ : state) {
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Mail", UIShowLayer::Popup));
        opening = std::max(opening, worstFrame(1.5));
        flick = std::max(flick, worstFrameOfFlick());
        UISystem::Instance().HideUI("UIPanel_Mail");
        // The closing runs its course here, but is not counted.
        worstFrame(.5);
    }
    state.counters["opening"] = opening;
    state.counters["flick"] = flick;
    loop().clear();
    renewSingles();
    // Last of all, since phone lives in this function and the singles are renewed while it is
    // still set.
    SetNativeSide(nullptr);
}
BENCHMARK(mailboxOpens)->Unit(benchmark::kMillisecond)->Iterations(5);
