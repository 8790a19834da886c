// A page whose feature isn't built yet: somebody of the town says so.
#pragma once
#include "game/menu/MenuPage.h"

class Page_Soon : public MenuPage {
    Q_OBJECT
};
