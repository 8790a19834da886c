// Collectors at the strip of orders, served by touch.
#include "game/board/controller/MergeController.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/mainline/screen/TaskItemNeed.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/mainline/screen/UI_TaskItem.h"
#include "game/offers/savingpot/SavingPotManager.h"
#include "game/seasons/orders/SpecialOrdersManager.h"
#include "game/seasons/orders/UI_SpecialTaskItem.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/TutorControl.h"
#include "ui/tutorial/UI_TutorManager.h"

// Plays the collectors' cards by taps and passing seconds, with an album that a test opens and
// closes through runs. start() prepares the game without showing the panel, while open() leads on
// to the strip, with an empty board and no lesson in the way. The tests then lay goods with
// bringTo(), tap a card and let time run. What a tap changes in the game is checked at once, the
// cards themselves only after the animations have had their time.
struct CollectorCards : MainlineTest {
    struct Album : TestSeason {
        bool CanOpen(const QString&) const override { return runs; }
    };
    void start(const char* day)
    {
        setClocks(day);
        restartGame();
        setUpstairs<CardSeason>(&album);
        line().SetSaveDataFromFirestore(
            Json::Object { { "level", 16 }, { "finalTask", "" }, { "completeAll", false } });
    }
    void open(const char* day)
    {
        start(day);
        UI_TutorManager::SetKnown("SpecialOrderStart");
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(3.5);
        UI_TutorManager::Instance().CloseTutor(); // this player knows all lessons
        emptyBoard();
        board().AddOrRemoveItemData();
        run(1);
    }
    template <class Card> static QList<Card*> cards() // from left to right
    {
        auto* panel = UISystem::Instance().TryGetUI<UIPanel_Merge>("UIPanel_Merge");
        QList<Card*> found;
        for (auto* child : panel->smoothTweenScroll->childItems())
            if (auto* card = qobject_cast<Card*>(child))
                found << card;
        // Children come in the order in which they are stacked, which needn't be that of their
        // places.
        std::ranges::sort(found, {}, [](auto* card) { return card->x(); });
        return found;
    }
    // Null when no collector stands there. At the weekend this is the weekend's collector, who
    // stands to the left of the other.
    static UI_SpecialTaskItem* collector() { return cards<UI_SpecialTaskItem>().value(0); }
    static void bringTo(const UI_SpecialTaskItem& card)
    {
        for (const auto& item : card.order().needItemList)
            put(*board().TryGetNearEmptyGrid({ 3, 3 }), item.name);
        // Called once after the last item is laid, so that the cards find the whole order on the
        // board.
        board().AddOrRemoveItemData();
    }
    static bool isInBag(const QString& item)
    {
        // Searches the saved text, so a name that is part of a longer one is found as well.
        return QString::fromStdString(RewardBoxManager::Instance().GetSaveDataToFirestore().write()).contains(item);
    }
    Album album;
};

TEST_F(CollectorCards, OneTapTakesTheGoodsAndBringsThePackAndTheNextOrder)
{
    open("2026-12-01T10:00:00Z");
    bringTo(*collector());
    run(1);
    picture("collector-serve");
    // A QPointer, because the card is destroyed later and the pointer then becomes null. What is
    // compared afterwards is copied out before the tap.
    const QPointer served = collector();
    const QString order = served->order().id;
    const double place = served->x();
    const QString pay = served->trans_CollectCardRoot->shown();
    EXPECT_FALSE(isInBag(pay));
    click(served->btn_Complete);
    // No time has run since the tap: goods, pack and next order must have changed already, so a
    // kill during the animation finds a finished trade.
    EXPECT_TRUE(board().Items().isEmpty());
    EXPECT_TRUE(isInBag(pay));
    EXPECT_NE(SpecialOrdersManager::Instance().Order(SpecialOrderData::Normal)->GetSaveString(), order);
    run(1);
    picture("collector-served");
    EXPECT_EQ(served->x(), place) << "all stand still while things fly there";
    run(3);
    EXPECT_FALSE(served);
    ASSERT_EQ(cards<UI_SpecialTaskItem>().size(), 1);
    EXPECT_NE(collector()->order().id, order);
}

TEST_F(CollectorCards, TheFirstOneIsExplainedOnce)
{
    start("2026-12-04T10:00:00Z");
    // The first collector has to be there before Saturday comes, so that two stand on the strip
    // when the lesson begins.
    SpecialOrdersManager::Instance().TryShowSpecialOrder();
    setClocks("2026-12-05T10:00:00Z"); // on Saturday another collector takes the first one's place
    // Known lessons don't come up, so these can't take the place of the one awaited.
    for (const char* lesson : { "DoubleEnergyOpen", "MergeTopStoreOpen" })
        UI_TutorManager::SetKnown(lesson);
    BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
    auto& lessons = UI_TutorManager::Instance();
    for (int seconds = 0; seconds < 8 && !lessons.IsTutoring("SpecialOrderStart"); ++seconds)
        run(1);
    ASSERT_TRUE(lessons.IsTutoring("SpecialOrderStart"));
    run(2);
    picture("collector-lesson");
    EXPECT_EQ(cards<UI_SpecialTaskItem>().size(), 2);
    const auto* lit = TutorControl("UIPanel_Merge/collector").Find();
    ASSERT_TRUE(lit);
    // The strip can be longer than the screen, so the lit card must be in view and not merely
    // exist.
    EXPECT_TRUE(stage().canvas->contains(TutorControl::PlaceOf(lit).center()));
    click(stage().center());
    run(3);
    EXPECT_FALSE(lessons.IsTutoring());
    EXPECT_TRUE(lessons.IsKnown("SpecialOrderStart"));
}

TEST_F(CollectorCards, AnotherOneComesForCoins)
{
    open("2026-12-01T10:00:00Z");
    const QString order = collector()->order().id;
    const int coins = Currencies::Instance().Coins();
    collector()->btn_Refresh->onClick();
    run(1);
    picture("collector-another");
    click(findItem<UiButton>(stage().canvas, "pay"));
    run(3);
    EXPECT_EQ(Currencies::Instance().Coins(), coins - 40);
    ASSERT_EQ(cards<UI_SpecialTaskItem>().size(), 1);
    EXPECT_NE(collector()->order().id, order);

    collector()->btn_Refresh->onClick();
    run(1);
    // The album ends while the question is already open, so it has to be asked about again at
    // payment, before coins are taken.
    album.runs = false;
    click(findItem<UiButton>(stage().canvas, "pay"));
    run(3);
    EXPECT_EQ(Currencies::Instance().Coins(), coins - 40) << "nobody would come";
    EXPECT_FALSE(collector());
}

TEST_F(CollectorCards, NobodyStandsThereTwice)
{
    open("2026-12-05T10:00:00Z");
    for (int level = 17; level < 30; ++level) {
        line().SetSaveDataFromFirestore(Json::Object { { "level", level }, { "finalTask", "" } });
        line().changeLevelAction(level);
        run(.1);
        QStringList people;
        for (const auto* card : cards<OrderCard>())
            people << card->order().pictureName;
        // With few cards the search for doubles would prove little. removeDuplicates returns how
        // many names it took out, so 0 means that nobody was there twice.
        EXPECT_GT(people.size(), 5);
        EXPECT_EQ(people.removeDuplicates(), 0) << level;
        for (const auto* card : cards<UI_SpecialTaskItem>())
            EXPECT_NE(card->order().pictureName, "Andrew") << "he stands at his oven";
    }
}

TEST_F(CollectorCards, TheWeekendsLeavesWhenItsTimeIsOver)
{
    open("2026-12-05T10:00:00Z");
    ASSERT_EQ(cards<UI_SpecialTaskItem>().size(), 2);
    const QPointer weekend = collector();
    EXPECT_LT(weekend->x(), cards<UI_TaskItem>().first()->x());
    EXPECT_FALSE(weekend->btn_Refresh->isVisible());
    bringTo(*weekend);
    run(1);
    picture("collector-weekend");
    EXPECT_TRUE(weekend->btn_Complete->isVisible());
    const auto goods = board().Items().size();
    // The order lasts two hours and began before this moment, so it is over now. The tap comes
    // before the strip has had time to remove the card, and must take no goods.
    passSeconds(7200);
    click(weekend->btn_Complete);
    EXPECT_EQ(board().Items().size(), goods);
    run(2);
    EXPECT_FALSE(weekend);
    EXPECT_EQ(cards<UI_SpecialTaskItem>().size(), 1);
}

TEST_F(CollectorCards, OneOfTheLevelsOrdersIsSeenBesideAllElse)
{
    open("2026-12-05T10:00:00Z");
    Quelto::BraxoSdkListener::Instance().Enable(); // the phone brings the saving pot's values
    SavingPotManager::Instance().Init();
    run(2);
    const auto strip = [this] { // from left to right, up to the window's edge in capitals
        QStringList names;
        for (const auto* card : cards<StripCard>()) {
            const auto* collector = qobject_cast<const UI_SpecialTaskItem*>(card);
            const QString name = collector ? collector->property("isWeek").toBool() ? "weekend" : "collector"
                : qobject_cast<const UI_TaskItem*>(card) ? "order"
                                                         : card->objectName().mid(6).toLower();
            // A kind with some cards in view and some beyond the edge gives two names, so ORDER
            // order means that the view ends among the level's orders.
            names << (stage().canvas->contains(centerOf(card)) ? name.toUpper() : name);
        }
        names.removeDuplicates();
        return names.join(' ');
    };
    const QString ways = "ROTATEMERGEITEM DAILYTASK ";
    EXPECT_EQ(strip(), ways + "WEEKEND ORDER order collector savingpot");
    const QPointer weekend = cards<UI_SpecialTaskItem>()[0], other = cards<UI_SpecialTaskItem>()[1];
    bringTo(*weekend);
    run(2);
    EXPECT_EQ(strip(), ways + "WEEKEND ORDER order collector savingpot");
    // Scrolled away from the beginning first: the capitals expected below show that the strip
    // returns there by itself once the collector can be served.
    UISystem::Instance().TryGetUI<UIPanel_Merge>("UIPanel_Merge")->taskViewScrollView->setProperty("contentX", 700);
    bringTo(*other);
    run(2);
    EXPECT_EQ(strip(), ways + "WEEKEND COLLECTOR ORDER order savingpot") << "the collector can be served now";
    // Without the goods the collector loses the place before the level's orders again.
    emptyBoard();
    board().AddOrRemoveItemData();
    run(2);
    EXPECT_EQ(strip(), ways + "WEEKEND ORDER order collector savingpot");
}
