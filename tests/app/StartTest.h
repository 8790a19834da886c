// The whole start of the program, up to the first screen on which the player can play.
#pragma once
#include "app/start/Features.h"
#include "app/start/GameLoader.h"
#include "game/shell/panels/IntroFilm.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"

struct StartTest : SavedGameTest {
    GameLoader& start()
    {
        PlugInFeatures();
        auto& loader = GameLoader::Instance();
        loop().startSteps(&loader, [&loader] { return loader.StartLoading(); });
        return loader;
    }
    bool waitFor(const std::function<bool()>& isSo, double seconds = 5) // of the game's time
    {
        for (double end = loop().unscaledTime + seconds; !isSo() && loop().unscaledTime < end;)
            run(1 / 60.);
        return isSo();
    }
    static bool hasCome(const QString& screen)
    {
        auto& panels = UISystem::Instance();
        return GameLoader::Instance().IsLoadingFinish && panels.TryGetUI(screen) && !panels.TryGetUI("UIPanel_Loading");
    }
    static bool isHome() { return hasCome("UI_MainMenu"); }
    static bool isPlaying() { return hasCome("UIPanel_Merge"); }
    bool startPlaying() // a new player, who taps the film away
    {
        start();
        if (waitFor(film))
            click(stage().center());
        return waitFor(isPlaying);
    }
    static IntroFilm* film() { return qobject_cast<IntroFilm*>(findItem(stage().canvas, "IntroFilm")); }
};
