// The board on the screen: what a touch does, and how it is answered.
#include "engine/Sound.h"
#include "tests/support/BoardScreen.h"

struct BoardView : BoardScreen {};

TEST_F(BoardView, LooksLikeABoard)
{
    tap({ 4, 4 });
    run(1);
    picture("board");

    press(at({ 3, 5 }) + QPointF(30, 30));
    run(.1);
    picture("m1");
    for (int i = 1; i <= 12; ++i) {
        moveTo(at({ 3, 5 }) + QPointF(30, -12.5 * i));
        if (i == 4 || i == 8)
            picture(QString("m%1").arg(i / 4 + 1));
    }
    run(.2);
    picture("m4");
    release(at({ 3, 4 }) + QPointF(30, 0));
    for (int i = 5; i < 13; ++i) {
        run(.05);
        picture(QString("m%1").arg(i));
    }
}
#include "game/board/model/BoardOrders.h"
#include "game/shell/wallet/MergeTwoSystem.h"
struct Orders : BoardOrders {
    Orders() { All() << this; }
    ~Orders() override { All().removeOne(this); }
    bool Serves(MergeLevelType) const override { return true; }
    QList<BoardOrder> Open(MergeLevelType) const override { return { { .needItemList = { { "Desserts_4", 1 }, { "Bakery_5", 1 }, { "Tulip_6", 1 } } } }; }
};
TEST_F(BoardView, Gallery)
{
    const Orders orders;
    emptyBoard();
    int n = 0;
    for (const char* key : { "Blender_4", "Drawer_4", "Desserts_4", "Bakery_5", "Tulip_6", "MorningRooster_1", "SleepyBear_1", "LampGenie_1", "MoonClock_1", "HungryHippo_1",
             "HungryFrog_1", "HungryPanda_1", "OrderParcel_1", "BrownChest_1", "FancyChest_3", "Coins_2", "Energy_1", "TimeBooster_1", "GoldenHour_1", "UniversalPrefb_3", "MagicWand", "TidySpider_1", "Candy_Boxed", "Candy_3",
             "Candy_12", "Jewelry_2", "Lamp_4" }) {
        if (MergeItemData::Create(key)) put({ n % 7 + 1, n / 7 + 1 }, key); else qInfo() << "no" << key;
        ++n;
    }
    put({ 1, 6 }, "Booster_1")->StartUpBooster();
    const auto dry = put({ 2, 6 }, "Blender_5");
    dry->charge = { 0, 0, QDateTime::currentDateTimeUtc().addSecs(1000) };
    put({ 3, 6 }, "Candy_3")->IsLocked = true;
    put({ 4, 6 }, "Candy_3")->IsInBox = true;
    put({ 5, 6 }, "GoldenHour_1");
    const auto bubble = MergeItemData::Create("Candy_4");
    bubble->IsInBubble = true;
    bubble->bubbleDieTime = QDateTime::currentDateTimeUtc().addSecs(10000);
    board().bubbleDataList.insert(bubble);
    run(2);
    board().ChangeItemData({ 5, 3 }, nullptr);
    board().ChangeItemData({ 5, 6 }, nullptr);
    passSeconds(60);
    run(3);
    picture("gallery");
    click(centerOf(controller->BubbleOf(bubble)));
    tap({2,6}); run(.3); tap({2,6}); run(.6);
    picture("gallery2");
}
