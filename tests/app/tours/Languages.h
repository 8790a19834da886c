// Each language in each of the game's screens: ./test languages, or for one alone ./test languages_de. Its pictures are
// in build/pictures/de. "long" is English with longer words; "tablet" and "notch" are English on other phones.
//
//   show("UIPanel_ADGift");                     a panel by its name; or by its request, where it has one
//   does("touch UIPanel_Store/tabs/tab1");      a command of --drive that leads on
//   look("storage-tools");                      what the screen shows now; any name will do
//
// Each feature has a source of its own here, like CardsTour.cpp. A new panel is one more line in it: a panel that no
// tour has looked at makes them all fail.
#pragma once
#include "tests/app/tours/Tour.h"

struct Languages : Tour, testing::WithParamInterface<Tour::Way> {
    Languages() : Tour(GetParam()) {}

    static UISystem& panels() { return UISystem::Instance(); }
    void openOnly(const char* panel)
    {
        panels().ShowUI(UIPanelDataBase(panel, UIShowLayer::Popup));
        run(2);
    }
};
