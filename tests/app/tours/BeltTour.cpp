#include "base/Localization.h"
#include "game/seasons/quick/UIPanelData_WatchAD.h"
#include "tests/app/tours/Languages.h"

TEST_P(Languages, HaveRoomAtAndrewsBelt)
{
    const auto offer = [](const char* title, const char* text) {
        return UIPanelData_WatchAD(Localization::Translate(title), Localization::Translate(text), 120, "", {}, {});
    };
    show(offer("MiniEvent/Title", "MiniEvent/NoItem/Content"), "-goods");
    show(offer("MiniEvent/Tip/Title", "MiniEvent/Tip/Content"), "-time");
}
