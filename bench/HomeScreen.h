// The whole game at 540 x 1080, on its home screen.
#pragma once
#include "app/start/Features.h"
#include "app/start/GameData.h"
#include "app/start/GameTables.h"
#include "bench/WorstFrame.h"
#include "game/menu/HVPageView.h"
#include "game/shell/rewards/FlyTargets.h"
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/core/config/ConfigService.h"
#include "tests/support/Game.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"
#include <QTemporaryDir>
#include <benchmark/benchmark.h>

// Brings up the game on a local phone, loads tables, features and data in that order, and shows
// the main menu; the functions below then act on it as a finger would. The flicks and the closing
// return the longest frame seen during their motion, and leafThrough gathers such values over all
// rounds into counters. Points are not window pixels: callers pass 1800 for y, though the window
// is 1080 high.
struct HomeScreen : Game {
    explicit HomeScreen(const QString& now = "2026-01-05T08:00:00Z")
    {
        setClocks(now);
        SetNativeSide(&phone);
        single<Quelto::BraxoSdk_Android>().CreateBridge();
        Quelto::ConfigService::Initialize(true);
        loop().startSteps(nullptr, LoadAllConfig);
        loop().run(.5);
        PlugInFeatures();
        loop().startSteps(nullptr, LoadGameData);
        loop().run(.5);
        stage().window.resize(540, 1080);
        QCoreApplication::processEvents();
        UISystem::Instance().ShowUI(UIPanelData_MainMenu());
    }
    void ComeToRest() const // what greets the player would open in the middle of what is measured
    {
        worstFrame(8);
        UISystem::Instance().HideAllUI();
        worstFrame(1);
    }
    ~HomeScreen()
    {
        // The game ends while the phone is still set, since the phone itself goes only after this
        // body.
        endGame();
        SetNativeSide(nullptr);
    }
    // Stands before phone, which is given its path: the folder is made first and removed last.
    const QTemporaryDir folder;
    LocalNative phone { folder.path() };
};

inline double worstFlick(double from, double to)
{
    double worst = 0;
    PressAt({ 540, from });
    // Six equal steps, a frame after each: from 1800 to 700 the finger passes 1617, 1433 and so
    // on, and reaches 700 before it lets go.
    for (int step = 1; step <= 6; ++step) {
        MoveTo({ 540, from + (to - from) * step / 6 });
        worst = std::max(worst, worstFrame(1 / 60.));
    }
    ReleaseAt({ 540, to });
    return std::max(worst, worstFrame(2));
}

inline double worstFlicks(double from, double to, int times) // flicks there and back again
{
    double worst = 0;
    // With times = 3, rounds 0 to 2 go one way and 3 to 5 come back; they do not alternate.
    for (int i = 0; i < 2 * times; ++i)
        worst = std::max(worst, i < times ? worstFlick(from, to) : worstFlick(to, from));
    return worst;
}

inline double worstClosing(UIPanelBase* panel) // closes the panel by its cross
{
    const QPointF cross = FlyTargets::MiddleOf(findItem<UiButton>(panel, "close"));
    PressAt(cross);
    const double held = worstFrame(.1);
    ReleaseAt(cross);
    return std::max(held, worstFrame(1));
}

// The worst frames while the home screen turns to a page and away again, while the page is flicked through, and at
// rest.
inline void leafThrough(benchmark::State& state, const HomeScreen& game, HVPageView::Page page)
{
    game.ComeToRest();
    double turn = 0, flick = 0, rest = 0;
    for (auto _ : state) {
        HVPageView::SkipToPage(page);
        turn = std::max(turn, worstFrame(.3));
        // The page settles here uncounted, so that what is left of the turn does not enter flick.
        worstFrame(2);
        flick = std::max(flick, worstFlicks(1800, 700, 3));
        rest = std::max(rest, worstFrame(1));
        HVPageView::SkipToPage(HVPageView::Home);
        turn = std::max(turn, worstFrame(.3));
        worstFrame(1);
    }
    state.counters["turn"] = turn;
    state.counters["flick"] = flick;
    state.counters["rest"] = rest;
}
