// The dialogs over the board, used by touch.
#include "game/ads/AdRetry.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/StoreManager.h"
#include "game/mainline/panels/lessons/UIPanelData_Tutorial.h"
#include "game/mainline/panels/orders/UIPanelData_RefreshOrder.h"
#include "game/mainline/panels/questions/UIPanelData_FixSell.h"
#include "game/mainline/panels/storage/Item_Storage.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/Nudge.h"

struct Dialogs : MainlineTest {
    Dialogs()
    {
        UI_TutorManager::Instance().CloseTutor();
        Quelto::BraxoSdkListener::Instance().Enable();
        phone().settings.Set("advert", "succeed");
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(2);
        emptyBoard();
        wallet().Add(CurrencyID::Coins, 1000, "test");
        wallet().Add(CurrencyID::Gems, 1000, "test");
    }
    template <class Data> void show(const Data& request)
    {
        panels().ShowUI(request);
        run(1);
        picture(request.UIPrefabName);
    }
    void store(const QStringList& items)
    {
        for (const auto& name : items)
            board().AddToStorePackList(MergeItemData::Create(name));
    }
    QStringList stored() const
    {
        QStringList names;
        for (const auto& item : board().storePackList)
            names << item->PrefabName();
        return names;
    }
    QPointF place(int index) const // a place in the storage panel
    {
        return centerOf(findItem(stage().canvas, "places")->childItems()[index]);
    }
    void touch(const char* name, double seconds = 1)
    {
        click(findItem(stage().canvas, name));
        run(seconds);
    }
    static UISystem& panels() { return UISystem::Instance(); }
    static Currencies& wallet() { return Currencies::Instance(); }
    const UIPanelDataBase storage { "UIPanel_Store", UIShowLayer::Popup };
};

TEST_F(Dialogs, AStoredItemComesBackOnceHoweverFastTheTaps)
{
    store({ "Desserts_1", "Desserts_2", "Desserts_3" });
    show(storage);
    picture("storage-three");
    for (int tap = 0; tap < 3; ++tap)
        click(place(1));
    run(1);
    EXPECT_EQ(board().Items().size(), 1);
    EXPECT_EQ(stored(), QStringList({ "Desserts_1", "Desserts_3" }));
    click(place(1));
    run(1);
    restartGame();
    EXPECT_EQ(board().Items().size(), 2);
    EXPECT_EQ(stored(), QStringList("Desserts_1"));
}

TEST_F(Dialogs, AStoredItemGetsAnotherPlaceByDragging)
{
    store({ "Desserts_1", "Desserts_2", "Desserts_3" });
    show(storage);
    drag(place(2), place(0));
    EXPECT_EQ(stored(), QStringList({ "Desserts_3", "Desserts_2", "Desserts_1" }));
    run(.5);
    drag(place(0), place(4));
    EXPECT_EQ(stored(), QStringList({ "Desserts_2", "Desserts_1", "Desserts_3" }));
    run(.5);
    drag(place(0), QPointF(500, 2100)); // beside the storage: the item goes back
    run(.5);
    EXPECT_EQ(stored(), QStringList({ "Desserts_2", "Desserts_1", "Desserts_3" }));
    click(place(0)); // takes out the first stored item
    run(.5);
    EXPECT_EQ(board().Items().items().first()->PrefabName(), "Desserts_2");
}

TEST_F(Dialogs, AStoredItemThatCannotLeaveStandsInItsPlaceAgain)
{
    store({ "Desserts_1", "Desserts_2" });
    while (const auto cell = board().TryGetNearEmptyGrid({ 1, 1 }))
        put(*cell, "Lamp_1");
    show(storage);
    auto* item = findItem<Item_Storage>(stage().canvas, "Desserts_1");
    for (const int dragged : { 0, 1 }) {
        click(place(0));
        run(.03); // the item shakes its head
        drag(place(dragged), place(dragged) + QPointF(50, 0), 2);
        run(1);
        EXPECT_LT(std::abs(Nudge::Of(item)->shift.x()), .1) << dragged;
    }
    EXPECT_EQ(stored(), QStringList({ "Desserts_1", "Desserts_2" }));
}

TEST_F(Dialogs, PlacesAreBoughtForCoinsAndGems)
{
    show(storage);
    const int coins = wallet().Coins(), gems = wallet().Gems();
    click(place(5));
    run(.5);
    EXPECT_EQ(wallet().Coins(), coins - 50);
    click(place(6));
    run(.5);
    EXPECT_EQ(wallet().Coins(), coins - 150);
    touch("buyFive");
    EXPECT_EQ(wallet().Gems(), gems - 50);
    EXPECT_EQ(StoreManager::Instance().curMaxStoreGridCount(), 12);
    picture("storage-twelve");
}

TEST_F(Dialogs, TheTopStoreKeepsTheBestOfEachKind)
{
    PlayerData::Instance().curLevelIndex = 13;
    BoardRules::ToStore(put({ 3, 3 }, "Blender_10"));
    show(storage);
    auto* tabs = findItem(stage().canvas, "tabs");
    click(tabs->mapToItem(stage().canvas, QPointF(tabs->width() * .75, tabs->height() / 2)));
    run(.5);
    picture("storage-top");
    auto* shelf = findItem(stage().canvas, "shelf");
    click(shelf->childItems()[1]); // an empty place
    click(shelf->childItems()[0]);
    click(shelf->childItems()[0]);
    run(1);
    ASSERT_EQ(board().Items().size(), 1);
    EXPECT_EQ(board().Items().items().first()->PrefabName(), "Blender_10");
}

TEST_F(Dialogs, AToolIsUsedOnlyIfThePlayerAgrees)
{
    const struct {
        const char *tool, *result;
        int left;
    } cases[] { { "UniversalPrefb_3", "Desserts_4", 1 }, { "MagicWand", "Desserts_2", 2 } };
    for (const auto& [tool, result, left] : cases) {
        emptyBoard();
        put({ 2, 3 }, tool);
        put({ 4, 3 }, "Desserts_3");
        board().AddOrRemoveItemData();
        run(1);
        for (const char* answer : { "keep", "use" }) {
            EXPECT_EQ(board().Items().size(), 2);
            const auto* controller = MergeController::CurrentController();
            drag(controller->CanvasCenterOf({ 2, 3 }), controller->CanvasCenterOf({ 4, 3 }));
            run(1);
            picture(QString("confirm-") + tool);
            touch(answer);
        }
        EXPECT_EQ(board().Items().size(), left);
        EXPECT_EQ(board().ItemAt({ 4, 3 })->PrefabName(), result);
    }
}

TEST_F(Dialogs, ASaleAndANewOrderHappenOnce)
{
    int sold = 0, refreshed = 0;
    const UIPanelData_FixSell sale("Desserts_7", false, [&] { ++sold; });
    bool isThere = true;
    const UIPanelData_RefreshOrder order([&] { return isThere; }, [&] { ++refreshed; });
    show(sale);
    touch("keep");
    EXPECT_EQ(sold, 0);
    show(sale);
    touch("UIPanel_FixSell/sell", 0);
    touch("UIPanel_FixSell/sell");
    EXPECT_EQ(sold, 1);

    const int coins = wallet().Coins();
    show(order);
    touch("pay", 0);
    touch("pay");
    EXPECT_EQ(refreshed, 1);
    EXPECT_EQ(wallet().Coins(), coins - 40);
    show(order);
    run(2);
    isThere = false; // the order has left meanwhile
    touch("pay");
    EXPECT_EQ(wallet().Coins(), coins - 40);
    EXPECT_FALSE(panels().TryGetUI("UIPanel_RefreshOrder"));
    isThere = true;
    show(order);
    touch("watch", 8);
    EXPECT_EQ(refreshed, 2);
    EXPECT_FALSE(panels().TryGetUI("UIPanel_RefreshOrder"));

    phone().settings.Set("advert", "none");
    show(order);
    touch("watch", 8);
    EXPECT_TRUE(AdRetry::Instance().OnOffer());
    touch("pay");
    EXPECT_EQ(refreshed, 3);
    EXPECT_FALSE(AdRetry::Instance().OnOffer()) << "there is a new order already";
}

TEST_F(Dialogs, AnAdvertGivesANeedle)
{
    const int needles = wallet().Needle();
    show(UIPanelDataBase("UIPanel_NeedleTutor", UIShowLayer::Popup));
    touch("watch", 8);
    EXPECT_EQ(wallet().Needle(), needles + 1);
}

TEST_F(Dialogs, WithoutABoardThereIsNoStorage)
{
    MergeLevelManager::Instance().CloseMapData();
    show(storage);
    EXPECT_FALSE(panels().TryGetUI("UIPanel_Store"));
}

TEST_F(Dialogs, HelpComesOverTheStorage)
{
    show(storage);
    touch("help");
    picture("help-storage");
    touch("okay");
    EXPECT_TRUE(panels().IsFirstUI("UIPanel_Store"));
    show(UIPanelData_Tutorial(TutorialType::merge));
}
