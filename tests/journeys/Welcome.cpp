/*
 * Checks which panels opened by themselves at one return to the menu against a table of known
 * popups: not below their level, and not twice in a run or a day where the table forbids it. It
 * also limits how many lessons, popups and offers come together. Expect remembers what it has
 * seen, so calls must follow the order of play, with Begin at each new run.
 */
#include "tests/journeys/Welcome.h"
#include <gtest/gtest.h>

namespace {
struct Guest {
    const char* panel;
    enum { Visit, Run, Day } once;
    int fromLevel;
    bool wantsSomething;
};
}
static constexpr Guest guests[] {
    { "UI_Panel_Daily", Guest::Visit, 1, false }, // tells that yesterday's event is over, or a season of the fair
    { "UIPanel_SignIn", Guest::Run, 6, false },
    { "UIPanel_FollowFaceBook", Guest::Visit, 8, false },
    { "UIPanel_InAppMessage", Guest::Visit, 1, false },
    { "UIPanel_MonthCard", Guest::Day, 5, true },
    { "UIPanel_InviteFriends", Guest::Day, 5, true },
    { "UIPanel_NewComerGift", Guest::Run, 1, true },
    { "UIPanel_CrossPromotionAD", Guest::Day, 1, true },
};

static const QStringList lessons { "Paper", "Wardrobe", "LevelChest", "StarChest", "Album", "StarLevel", "Settings",
    "Jigsaw" };

void Welcome::Expect(QStringList came, int level, QDate today)
{
    SCOPED_TRACE(qPrintable(came.join(", ")));
    came.removeDuplicates(); // a popup is there again once its prize has been taken
    int taught = 0, wanted = 0, popups = 0;
    for (const auto& one : came) {
        taught += lessons.contains(one);
        // Such a package counts as an offer even though it isn't in the table and so isn't counted
        // as a popup.
        wanted += one.endsWith("Package") || one.contains("NovicePackage");
        const auto* guest = std::ranges::find(guests, one, &Guest::panel);
        if (guest == std::end(guests))
            continue;
        ++popups;
        wanted += guest->wantsSomething;
        EXPECT_GE(level, guest->fromLevel) << guest->panel;
        EXPECT_FALSE(guest->once == Guest::Run && m_inRun.contains(one)) << guest->panel;
        EXPECT_FALSE(guest->once == Guest::Day && m_last.value(one) == today) << guest->panel;
        // Noted after the checks, or a popup would count as its own repetition.
        m_inRun << one;
        m_last[one] = today;
    }
    EXPECT_LE(taught, 1);
    EXPECT_LE(popups, 2) << "the player wants to play";
    // A lesson leaves no room for an offer: "Album" with "UIPanel_MonthCard" gives 1 where 0 is
    // allowed. Beside "StarLevel" one may come.
    EXPECT_LE(wanted, taught && !came.contains("StarLevel") ? 0 : 1);
}
