// The lessons on the real board, by a player who does what is lit.
#include "base/Localization.h"
#include "engine/run/Random.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/view/BubbleItem.h"
#include "game/board/view/MergeGrid.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorDialog.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QGuiApplication>

struct LessonsTest : MainlineTest {
    LessonsTest() { open(); }
    void open()
    {
        TopResourceManager::Make();
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(2);
        controller = UISystem::Instance().TryGetUI<UIPanel_Merge>("UIPanel_Merge")->mergeController;
    }
    static UI_TutorManager& lessons() { return UI_TutorManager::Instance(); }
    static QString speech() { return lessons().IsTutoring() ? lessons().CurrentStep()->speech : "over"; }
    static std::optional<QPointF> lit(TutorLight::Use use)
    {
        const auto lights = lessons().IsTutoring() ? lessons().CurrentStep()->Lights() : QList<TutorLight>();
        for (const auto& light : lights)
            if (light.use == use)
                return light.place.center();
        return {};
    }
    bool isAsked() const { return lessons().IsTutoring() && !lessons().CurrentStep()->Lights().isEmpty(); }
    void waitUntilAsked()
    {
        for (int i = 0; i < 50 && lessons().IsTutoring() && !isAsked(); ++i)
            run(.1);
        run(.5);
    }
    void obey()
    {
        const auto touch = lit(TutorLight::Touch), goal = lit(TutorLight::Goal);
        touch&& goal ? drag(*touch, *goal) : click(touch.value_or(QPointF(5, 5)));
        run(.4);
    }
    void teach(const QString& name)
    {
        // A screen may have begun its lesson by itself.
        ASSERT_TRUE(lessons().IsTutoring() || lessons().TeachOnce(name));
        waitUntilAsked();
        picture("lesson-" + name);
        for (int i = 0; i < 20 && lessons().IsTutoring(); ++i) {
            obey();
            waitUntilAsked();
        }
        EXPECT_FALSE(lessons().IsTutoring());
        EXPECT_TRUE(UI_TutorManager::IsKnown(name));
        EXPECT_FALSE(lessons().TeachOnce(name));
    }
    void tapEverywhereElse()
    {
        const auto board = MergeMapData::Open()->ToJson();
        const QString step = speech();
        const QPointF touch = lit(TutorLight::Touch).value_or(QPointF(-500, -500));
        for (int i = 0; i < 40; ++i) {
            const QPointF one(chance().below(1080), chance().below(2160)),
                other(chance().below(1080), chance().below(2160));
            if (QLineF(one, touch).length() > 220)
                i % 2 ? click(one) : drag(one, other, 3);
        }
        run(.5);
        EXPECT_EQ(speech(), step);
        EXPECT_EQ(MergeMapData::Open()->ToJson(), board);
    }

    QPointer<MergeController> controller;
};

TEST_F(LessonsTest, AreWrittenWell)
{
    for (const auto& lesson : UI_TutorData::Names())
        for (const auto& settings : UI_TutorData::Steps(lesson)) {
            const auto step = UI_TutorData::MakeStep(settings);
            ASSERT_TRUE(step) << lesson.toStdString();
            EXPECT_TRUE(step->speech.isEmpty() || Localization::Translate(step->speech) != step->speech)
                << step->speech.toStdString();
        }
    EXPECT_FALSE(UI_TutorData::MakeStep(Json::parse(R"({ "tap": "Candy_1", "time": 3 })")));
}

TEST_F(LessonsTest, TheFirstOneSurvivesWanderingFingersAndTheEndOfTheGame)
{
    const qsizetype orders = line().leftTaskIdList().size();
    ASSERT_TRUE(lessons().TeachOnce("YurnGuide"));
    int steps = 0;
    for (waitUntilAsked(); lessons().IsTutoring() && steps < 12; ++steps) {
        const QString step = speech();
        picture(QString("lesson-guide-%1").arg(steps + 1));
        if (lessons().IsBinding())
            tapEverywhereElse();
        restartGame(&SavedGameTest::kill);
        open();
        ASSERT_TRUE(lessons().IsTutoring() || lessons().TeachOnce("YurnGuide"));
        waitUntilAsked();
        EXPECT_EQ(speech(), step) << "after a new start";
        obey();
        waitUntilAsked();
    }
    EXPECT_EQ(steps, 5);
    EXPECT_TRUE(UI_TutorManager::IsKnown("YurnGuide"));
    EXPECT_EQ(line().leftTaskIdList().size(), orders - 1) << "the first order was served";
    EXPECT_TRUE(board().bubbleDataList.items().isEmpty());
}

TEST_F(LessonsTest, TwinsMergeEitherWay)
{
    ASSERT_TRUE(lessons().TeachOnce("YurnGuide"));
    waitUntilAsked();
    drag(*lit(TutorLight::Goal), *lit(TutorLight::Touch));
    run(.4);
    waitUntilAsked();
    EXPECT_EQ(speech(), "Lesson/MergeAgain");
}

TEST_F(LessonsTest, GoOnWhenTheWindowIsTurned)
{
    ASSERT_TRUE(lessons().TeachOnce("YurnGuide"));
    waitUntilAsked();
    for (const QSize shape : { QSize(800, 600), QSize(360, 900), QSize(540, 720) }) {
        const QString step = speech();
        stage().window.resize(shape);
        QCoreApplication::processEvents();
        run(.6);
        picture(QString("lesson-%1x%2").arg(shape.width()).arg(shape.height()));
        obey();
        waitUntilAsked();
        EXPECT_NE(speech(), step);
    }
    stage().window.resize(540, 1080);
    QCoreApplication::processEvents();
}

TEST_F(LessonsTest, LeaveAListWithinItsBounds)
{
    ASSERT_TRUE(lessons().TeachOnce("YurnGuide"));
    for (waitUntilAsked(); speech() != "Lesson/Serve" && lessons().IsTutoring(); waitUntilAsked())
        obey();
    const auto* list = findItem(UISystem::Instance().TryGetUI("UIPanel_Merge"), "serve")->parentItem();
    while (!list->property("contentX").isValid())
        list = list->parentItem();
    EXPECT_EQ(list->property("contentX"), 0) << "the order flew in from beyond it";
    EXPECT_EQ(list->property("contentY"), 0);
}

TEST_F(LessonsTest, WaitWhileSomethingElseComesBetween)
{
    ASSERT_TRUE(lessons().TeachOnce("YurnGuide"));
    waitUntilAsked();
    auto& panels = UISystem::Instance();
    panels.ShowUI(UIPanelData_LockAndComingSoon("Soon"));
    run(10);
    picture("lesson-covered");
    click(findItem(panels.TryGetUI("UIPanel_LockAndComingSoon"), "continue"));
    run(1);
    EXPECT_TRUE(panels.IsFirstUI("UIPanel_Merge")) << "the popup could be touched";

    emit qGuiApp->applicationStateChanged(Qt::ApplicationSuspended);
    passSeconds(86400);
    emit qGuiApp->applicationStateChanged(Qt::ApplicationActive);
    run(2);
    EXPECT_EQ(speech(), "Lesson/Merge");
    obey();
    waitUntilAsked();
    EXPECT_EQ(speech(), "Lesson/MergeAgain");
}

TEST_F(LessonsTest, BeginAndGoOnOnlyWhereThePlayerLooks)
{
    auto& panels = UISystem::Instance();
    for (const char* next : { "Lesson/Merge", "Lesson/MergeAgain" }) {
        panels.ShowUI(UIPanelData_LockAndComingSoon("Soon"));
        run(1);
        EXPECT_FALSE(lessons().TeachOnce("YurnGuide"));
        EXPECT_FALSE(UI_TutorManager::IsKnown("YurnGuide"));
        panels.HideAllUI();
        run(1);
        ASSERT_TRUE(lessons().TeachOnce("YurnGuide"));
        waitUntilAsked();
        EXPECT_EQ(speech(), next);
        obey();
        lessons().ForceEndTutor();
    }
}

TEST_F(LessonsTest, GetOverWhatIsGone)
{
    const auto box = put({ 4, 4 }, "EnergyChest");
    board().AddOrRemoveItemData();
    run(.2);
    controller->SetCurrentSelectData(box);
    EXPECT_TRUE(lessons().IsTutoring() || lessons().TeachOnce("MergeUseEnergyBox"));
    board().ChangeItemData({ 4, 4 }, nullptr);
    run(5);
    EXPECT_EQ(speech(), "over");
    EXPECT_FALSE(UI_TutorManager::IsKnown("MergeUseEnergyBox")) << "it comes with the next one";

    ASSERT_TRUE(lessons().TeachOnce("YurnGuide"));
    waitUntilAsked();
    for (const auto cell : board().Cells)
        if (const auto item = board().ItemAt(cell); item && item->PrefabName() == "Desserts_1")
            board().ChangeItemData(cell, nullptr);
    run(5);
    EXPECT_EQ(speech(), "Lesson/MergeAgain");
    UISystem::Instance().HideUI("UIPanel_Merge");
    run(2);
    EXPECT_EQ(speech(), "over");
    EXPECT_FALSE(UI_TutorManager::IsKnown("YurnGuide"));
}

TEST_F(LessonsTest, SayNothingInAPanelThatCloses)
{
    lessons().ForceEndTutor();
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Task", UIShowLayer::Popup));
    run(2);
    lessons().ForceEndTutor();
    ASSERT_TRUE(lessons().RunTutorWithName("YurnTask"));
    run(.2);
    UISystem::Instance().HideUI("UIPanel_Task");
    const auto* speech = stage().canvas->findChild<UI_TutorDialog*>();
    ASSERT_TRUE(speech);
    for (int frame = 0; frame < 60; ++frame) {
        run(1 / 60.);
        EXPECT_FALSE(speech->isVisible()) << frame;
    }
}

TEST_F(LessonsTest, TeachWhatIsSelected)
{
    const struct {
        const char *lesson, *item;
    } cases[] { { "MergeUseUniversal", "UniversalPrefb_3" }, { "MergeUseMagicWand", "MagicWand" },
        { "MergeUseEnergyBox", "EnergyChest" }, { "YurnBackPack", "Desserts_4" } };
    for (const auto& [lesson, name] : cases) {
        emptyBoard();
        const auto item = put({ 4, 4 }, name);
        put({ 2, 6 }, "Desserts_4");
        board().AddOrRemoveItemData();
        run(.2);
        EXPECT_FALSE(lessons().TeachOnce(lesson)) << "nothing is selected";
        controller->SetCurrentSelectData(item);
        EXPECT_TRUE(lessons().IsTutoring() || lessons().TeachOnce(lesson));
        waitUntilAsked();
        lessons().ForceEndTutor(); // as the end of the program does
        controller->SetCurrentSelectData(nullptr);
        EXPECT_FALSE(lessons().TeachOnce(lesson));
        EXPECT_FALSE(UI_TutorManager::IsKnown(lesson)) << "it comes again";
        controller->SetCurrentSelectData(item);
        teach(lesson);
        UISystem::Instance().HideAllUI();
        run(1);
    }
}

TEST_F(LessonsTest, OfTheBagWaitForRoomAndLeaveProducersOnTheBoard)
{
    SaveUtils::SetBool("Tutorial_YurnGuide", true);
    for (const auto cell : board().Cells)
        put(cell, "Candy_3");
    board().AddOrRemoveItemData();
    RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Drawer_4", 1 });
    run(6);
    EXPECT_EQ(speech(), "over") << "the bag would only say that there is no room";
    board().ChangeItemData({ 4, 4 }, nullptr);
    board().AddOrRemoveItemData();
    run(6);
    EXPECT_EQ(speech(), "Lesson/Bag");
    waitUntilAsked();
    obey();
    run(1);
    EXPECT_EQ(board().ItemAt({ 4, 4 })->PrefabName(), "Drawer_4");
    EXPECT_EQ(speech(), "over");
}

TEST_F(LessonsTest, ThatOnlyPointLeaveTheBoardFree)
{
    UI_TutorManager::SetKnown("YurnGuide");
    emptyBoard();
    put({ 3, 4 }, "Desserts_4");
    put({ 5, 4 }, "Desserts_4");
    board().AddOrRemoveItemData();
    RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Candy_4", 1 });
    run(6);
    ASSERT_EQ(speech(), "Lesson/Bag");
    drag(controller->CanvasCenterOf({ 3, 4 }), controller->CanvasCenterOf({ 5, 4 }));
    run(1);
    EXPECT_EQ(board().ItemAt({ 5, 4 })->PrefabName(), "Desserts_5");
    EXPECT_EQ(speech(), "over") << "the player is busy with something else";
    EXPECT_TRUE(UI_TutorManager::IsKnown("YurnGetReward"));
}

TEST_F(LessonsTest, ThatOnlyPointAreOverWhenSomethingElseOpens)
{
    UI_TutorManager::SetKnown("YurnGuide");
    RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Candy_4", 1 });
    run(6);
    ASSERT_EQ(speech(), "Lesson/Bag");
    click(findItem(UISystem::Instance().TryGetUI("UI_TopResource"), "settings"));
    run(1);
    EXPECT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_Setting"));
    EXPECT_EQ(speech(), "over");
}

TEST_F(LessonsTest, WithMoreToComeLetGoOfWhoIsBusy)
{
    UI_TutorManager::SetKnown("YurnGuide");
    ASSERT_TRUE(lessons().TeachOnce("MergeTopStoreOpen"));
    run(3);
    ASSERT_EQ(speech(), "Lesson/TopStore");
    click(controller->CanvasCenterOf({ 4, 4 }));
    run(1);
    EXPECT_EQ(speech(), "over");
    EXPECT_TRUE(UI_TutorManager::IsKnown("MergeTopStoreOpen"));
}

TEST_F(LessonsTest, OfTheStorageLeaveTheBlenderThatWasTappedMeanwhile)
{
    SaveUtils::SetBool("Tutorial_YurnGuide", true);
    SaveUtils::SetBool("Tutorial_YurnGetReward", true);
    emptyBoard();
    const auto blender = put({ 4, 4 }, "Blender_4");
    board().AddOrRemoveItemData();
    const auto takeOut = [&] {
        RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Desserts_4", 1 });
        run(.1);
        click(UISystem::Instance().TryGetUI<UIPanel_Merge>("UIPanel_Merge")->btn_spawn);
    };
    takeOut();
    controller->SetCurrentSelectData(blender);
    run(1);
    EXPECT_EQ(speech(), "over");
    takeOut();
    run(1);
    EXPECT_EQ(speech(), "Lesson/Storage");
}

TEST_F(LessonsTest, TakeNothingAwayThatAnOrderWaitsFor)
{
    for (const char* known : { "YurnGuide", "YurnGetReward" })
        UI_TutorManager::SetKnown(known);
    const QString wanted = TaskGoalsDefinition::Find(line().leftTaskIdList().first())->needItemList.first().name;
    emptyBoard();
    RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { wanted, 1 });
    run(.1);
    click(UISystem::Instance().TryGetUI<UIPanel_Merge>("UIPanel_Merge")->btn_spawn);
    run(1);
    EXPECT_EQ(controller->currentSelectItemData()->PrefabName(), wanted);
    EXPECT_EQ(speech(), "over");

    controller->SetCurrentSelectData(put({ 2, 2 }, "MagicWand"));
    EXPECT_FALSE(lessons().TeachOnce("MergeUseMagicWand"));
    put({ 6, 6 }, "Desserts_4");
    EXPECT_TRUE(lessons().TeachOnce("MergeUseMagicWand"));
}

TEST_F(LessonsTest, AreSparedWhoHasFoundTheWay)
{
    emptyBoard();
    put({ 4, 4 }, "Desserts_4");
    board().AddOrRemoveItemData();
    RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Candy_4", 1 });
    run(.2);
    press(controller->CanvasCenterOf({ 4, 4 }));
    moveTo(centerOf(controller->storeTrans));
    release(centerOf(controller->storeTrans));
    click(UISystem::Instance().TryGetUI<UIPanel_Merge>("UIPanel_Merge")->btn_spawn);
    EXPECT_TRUE(UI_TutorManager::IsKnown("YurnBackPack"));
    EXPECT_TRUE(UI_TutorManager::IsKnown("YurnGetReward"));
}

TEST_F(LessonsTest, OnAToolEndWithItsHastyUse)
{
    const std::pair<const char*, const char*> cases[] { { "MergeUseUniversal", "UniversalPrefb_3" },
        { "MergeUseMagicWand", "MagicWand" } };
    for (const auto& [lesson, tool] : cases) {
        emptyBoard();
        put({ 4, 4 }, tool);
        put({ 6, 4 }, "Desserts_4");
        board().AddOrRemoveItemData();
        run(.5);
        drag(controller->CanvasCenterOf({ 4, 4 }), controller->CanvasCenterOf({ 6, 4 }), 3);
        EXPECT_TRUE(lessons().IsTutoring(lesson));
        run(1);
        click(findItem(stage().canvas, "use"));
        run(.5);
        EXPECT_EQ(speech(), "over");
        EXPECT_TRUE(UI_TutorManager::IsKnown(lesson));
    }
}

TEST_F(LessonsTest, OnAToolEndIfItIsPutAwayInHaste)
{
    emptyBoard();
    put({ 4, 4 }, "MagicWand");
    put({ 6, 4 }, "Desserts_4");
    board().AddOrRemoveItemData();
    run(.5);
    drag(controller->CanvasCenterOf({ 4, 4 }), centerOf(controller->storeTrans), 3);
    ASSERT_EQ(board().storePackList.size(), 1);
    EXPECT_TRUE(lessons().IsTutoring("MergeUseMagicWand"));
    run(.5);
    EXPECT_EQ(speech(), "over");
    EXPECT_FALSE(UI_TutorManager::IsKnown("MergeUseMagicWand"));
}

TEST_F(LessonsTest, LightTheSelectedItemBesideAButton)
{
    controller->SetCurrentSelectData(put({ 4, 4 }, "Desserts_4"));
    const auto step = UI_TutorData::MakeStep(Json::parse(R"({ "touch": "UIPanel_Merge/home", "with": "selected" })"));
    ASSERT_EQ(step->Lights().size(), 2);
    EXPECT_EQ(step->Lights()[1].place.center(), controller->CanvasCenterOf({ 4, 4 }));
}

TEST_F(LessonsTest, AreNotLearntFromWhatTheFingerWasDoing)
{
    const auto held = put({ 4, 4 }, "Desserts_4");
    board().AddOrRemoveItemData();
    run(.2);
    press(controller->CanvasCenterOf({ 4, 4 }));
    moveTo(controller->CanvasCenterOf({ 5, 4 }));
    ASSERT_TRUE(lessons().TeachOnce("YurnGuide"));
    waitUntilAsked();
    const QPointF storage = centerOf(controller->storeTrans);
    moveTo(storage);
    release(storage);
    run(.5);
    EXPECT_EQ(speech(), "Lesson/Merge");
    EXPECT_EQ(board().ItemAt({ 4, 4 }), held);
}

TEST_F(LessonsTest, ReachWhatLiesUnderABubble)
{
    for (const auto cell : board().Cells)
        put(cell, "Candy_3");
    const auto bubble = MergeItemData::Create("Candy_5");
    bubble->IsInBubble = true;
    bubble->ResetBubbleEndTime();
    board().bubbleDataList.insert(bubble);
    controller->Show({ { BoardEvent::Bubble, bubble, board().ItemAt({ 4, 4 }) } });
    run(3);
    controller->BubbleOf(bubble)->PlaceAt(MergeGrid::CenterOf({ 4, 4 }));
    controller->SetCurrentSelectData(board().ItemAt({ 4, 4 }));
    ASSERT_TRUE(lessons().TeachOnce("YurnBackPack"));
    waitUntilAsked();
    obey();
    EXPECT_FALSE(board().storePackList.isEmpty());
}

TEST_F(LessonsTest, ShowWithoutAskingForMore)
{
    PlayerData::Instance().curLevelIndex = 100;
    UISystem::Instance().TryGetUI<TopResourceManager>("UI_TopResource")->SetDoubleButtonState();
    picture(); // lays out the rows
    teach("DoubleEnergyOpen");
    EXPECT_FALSE(MergeTwoSystem::Instance().DoubleEnergyType());
}

TEST_F(LessonsTest, AButtonThatIsOnlyShownWorksAllTheSame)
{
    PlayerData::Instance().curLevelIndex = 100;
    auto* bar = UISystem::Instance().TryGetUI<TopResourceManager>("UI_TopResource");
    bar->SetDoubleButtonState();
    picture();
    ASSERT_TRUE(lessons().TeachOnce("DoubleEnergyOpen"));
    run(1.5);
    click(findItem(bar, "twice"));
    run(1);
    EXPECT_EQ(speech(), "over");
    EXPECT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_ChangeDoubleEnergy"));
}

TEST_F(LessonsTest, ThatOnlyShowCanGoOnByThemselves)
{
    PlayerData::Instance().curLevelIndex = 100;
    UISystem::Instance().TryGetUI<TopResourceManager>("UI_TopResource")->SetDoubleButtonState();
    picture();
    const_cast<Json&>(UI_TutorData::Steps("DoubleEnergyOpen")[0]).set("for", 3); // no lesson of the game does so yet
    ASSERT_TRUE(lessons().TeachOnce("DoubleEnergyOpen"));
    waitUntilAsked();
    UISystem::Instance().ShowUI(UIPanelData_LockAndComingSoon("Soon"));
    run(10);
    EXPECT_EQ(speech(), "Lesson/DoubleEnergy") << "behind the popup, nobody could see it";
    click(findItem(UISystem::Instance().TryGetUI("UIPanel_LockAndComingSoon"), "continue"));
    run(4);
    EXPECT_EQ(speech(), "over");
    EXPECT_TRUE(UI_TutorManager::IsKnown("DoubleEnergyOpen"));
}

TEST_F(LessonsTest, OfTheFirstWayAreReported)
{
    for (const char* lesson : { "YurnGuide", "YurnUseEnergy" }) {
        ASSERT_TRUE(lessons().RunTutorWithName(lesson));
        lessons().ForceEndTutor();
    }
    EXPECT_EQ(reports().count("trackRetentionStep"), 1);
}

TEST_F(LessonsTest, OneThatIsCutOffLeavesNothingBehind)
{
    int ends = 0;
    ASSERT_TRUE(lessons().TeachOnce("YurnGuide", [&] { ++ends; }));
    run(.1); // the screen is still growing dark
    EXPECT_FALSE(lessons().RunTutorWithName("DoubleEnergyOpen")) << "one at a time";
    lessons().ForceEndTutor();
    lessons().ForceEndTutor();
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(UI_TutorManager::IsKnown("YurnGuide"));

    ASSERT_TRUE(lessons().TeachOnce("YurnGuide"));
    waitUntilAsked();
    EXPECT_EQ(speech(), "Lesson/Merge") << "no timer of the first run has skipped it";
    lessons().CloseTutor();
    EXPECT_FALSE(lessons().TeachOnce("YurnGuide"));
    click(controller->CanvasCenterOf({ 4, 4 }));
    EXPECT_TRUE(controller->currentSelectItemData()) << "the board can be played again";
}
