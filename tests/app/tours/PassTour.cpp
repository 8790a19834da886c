/*
 * Shows the month's pass and the panels for buying, learning and ending it, after 300 points have
 * been earned.
 */
#include "game/seasons/pass/UIPanelData_EndBattlePass.h"
#include "tests/app/tours/Languages.h"

TEST_P(Languages, HaveRoomInTheMonthsPass)
{
    does("points 300");
    show(UIPanelDataBase("UIPanel_BattlePass", UIShowLayer::Popup), {}, 6);
    for (const char* panel : { "UIPanel_BuyBattlePass", "UIPanel_BuyBattlePassSpeedBag", "UIPanel_TutorBattlepass" })
        show(panel);
    // The number is part of the name, so the two months give the pictures -4 and -12.
    for (const int month : { 4, 12 }) // the longest title, and another month's picture
        show(UIPanelData_EndBattlePass(month), QString("-%1").arg(month));
}
