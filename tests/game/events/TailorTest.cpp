// The tailor's panels by touch: his dresser with seven drawers, and the wardrobe.
#include "game/events/signin/DressNpcManager.h"
#include "game/events/signin/SignInSystem.h"
#include "game/events/signin/UIPanel_DressNpcPage.h"
#include "game/events/signin/UIPanel_SignIn.h"
#include "game/events/signin/UI_DressNpcItem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"
#include "ui/panels/UISystem.h"

struct Tailor : BoardTest {
    Tailor()
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 6 } });
        startOn("2026-03-02T10:00:00Z");
    }
    void startOn(const char* time)
    {
        setClocks(time);
        restartGame();
        Quelto::BraxoSdkListener::Instance().Enable();
        phone().settings.Set("payment", "succeed");
        Billing::Instance().QueryOrder();
    }
    template <class T> T* show(const char* name)
    {
        UISystem::Instance().ShowUI(UIPanelDataBase(name, UIShowLayer::Popup));
        run(2);
        picture(); // lays out the panel
        return UISystem::Instance().IsFirstUI<T>(name);
    }
    static QString answers(const UIPanel_SignIn* panel) // what each drawer offers, from the first day on
    {
        QStringList all;
        for (auto* drawer : panel->trans_content->childItems())
            for (const char* answer : { "collect", "get", "handle", "done" })
                if (const auto* button = findItem(drawer, answer); button && button->isVisible())
                    all << answer;
        return all.join(' ');
    }
    static SignInSystem& signIn() { return SignInSystem::Instance(); }
    static DressNpcManager& outfits() { return DressNpcManager::Instance(); }
};

TEST_F(Tailor, DrawersOpenWithTheirDaysAndWithVip)
{
    for (const char* day : { "2026-03-03T10:00:00Z", "2026-03-04T10:00:00Z", "2026-03-05T10:00:00Z" })
        startOn(day);
    signIn().TryClaimReward(2);
    run(1);
    UISystem::Instance().HideAllUI();
    run(1);
    auto* panel = show<UIPanel_SignIn>("UIPanel_SignIn");
    ASSERT_TRUE(panel);
    EXPECT_EQ(answers(panel), "collect get collect collect handle handle handle");
    EXPECT_EQ(panel->btn_buy->text(), "$9.99");
    click(findItem(panel, "day6/handle"));
    run(.5);
    click(findItem(panel, "day2/get"));
    run(1);
    EXPECT_TRUE(signIn().IsVip());
    EXPECT_FALSE(panel->btn_buy->isVisible());
    EXPECT_EQ(answers(panel), "collect collect collect collect handle handle handle");
    click(findItem(panel, "day2/collect"));
    run(2);
    click(findItem(stage().canvas, "UIPanel_ShowRewards/collect"));
    run(3);
    EXPECT_EQ(answers(panel), "collect done collect collect handle handle handle");
    EXPECT_EQ(panel->trans_content->childItems().size(), SignInSystem::CycleDay);
}

// After a gift was collected, its drawer shows a price, and the popup's button lies over another drawer's price.
TEST_F(Tailor, WhoTapsOnAndOnBuysNothing)
{
    for (const double pause : { .07, .2, .55, .7, .9 })
        for (const bool isInPopup : { false, true }) {
            SaveUtils::SetString("saveKey_SignInData",
                R"({"curDay":"6","lastSignIn":"3/2/2026 9:00:00 AM +00:00","curClaim_Free":"[2,3,4,5,6]"})");
            startOn("2026-03-02T10:00:00Z");
            auto* panel = show<UIPanel_SignIn>("UIPanel_SignIn");
            ASSERT_TRUE(panel);
            ASSERT_EQ(answers(panel), "collect get get get get get handle");
            QPointF place = centerOf(findItem(panel, "day1/collect"));
            if (isInPopup) {
                click(place);
                run(2);
                const auto* button = findItem(stage().canvas, "UIPanel_ShowRewards/collect");
                ASSERT_TRUE(button);
                place = centerOf(button) + QPointF(button->width() / 2 - 6, 0);
            }
            for (double time = 0; time < (pause < LastClick::burst ? 4 : LastClick::patience); time += pause) {
                click(place);
                run(pause);
            }
            EXPECT_TRUE(signIn().ChickClaimPassReward(1, true));
            EXPECT_FALSE(signIn().IsVip()) << isInPopup << ", every " << pause;
        }
}

TEST_F(Tailor, FitsTheScreenAlsoAfterALookAtTheOutfit)
{
    const auto* panel = show<UIPanel_SignIn>("UIPanel_SignIn");
    ASSERT_TRUE(panel);
    const double size = panel->mainGroup->scale();
    EXPECT_LT(size, 1);
    click(panel->btn_PreviewSkin);
    run(2);
    UISystem::Instance().HideUI("UIPanel_DressNpcPreview");
    run(2);
    EXPECT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_SignIn"));
    EXPECT_EQ(panel->mainGroup->scale(), size);
}

TEST_F(Tailor, NamesTheGemsThatTakeAnOutfitsPlace)
{
    SaveUtils::SetString("saveKey_SignInData",
        R"({"cycleIndex":"6","lastSignIn":"3/2/2026 9:00:00 AM +00:00","SkinIndex":"Rozez_1","hadSkin":"True"})");
    startOn("2026-03-02T10:00:00Z");
    const auto* panel = show<UIPanel_SignIn>("UIPanel_SignIn");
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->t_outfit->text(), "A heap of 300 gems");
    EXPECT_FALSE(panel->btn_PreviewSkin->isVisible());
    picture("tailor-gems");
}

TEST_F(Tailor, WhatWasLeftComesOnce)
{
    signIn().Bought(signIn().VipPack());
    for (const char* day : { "2026-03-03T10:00:00Z", "2026-03-04T10:00:00Z", "2026-03-05T10:00:00Z",
             "2026-03-06T10:00:00Z", "2026-03-07T10:00:00Z", "2026-03-08T10:00:00Z", "2026-03-09T10:00:00Z" })
        startOn(day);
    show<UIPanel_SignIn>("UIPanel_SignIn");
    ASSERT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_ShowRewards"));
    click(findItem(stage().canvas, "UIPanel_ShowRewards/collect"));
    run(3);
    auto* panel = UISystem::Instance().IsFirstUI<UIPanel_SignIn>("UIPanel_SignIn");
    ASSERT_TRUE(panel) << "the player comes back to it";
    EXPECT_EQ(answers(panel), "collect handle handle handle handle handle handle");
    panel->Close();
    run(1);
    EXPECT_TRUE(show<UIPanel_SignIn>("UIPanel_SignIn"));
}

TEST_F(Tailor, TheWardrobeShowsWhatIsOwnedAndWhatCanBeWon)
{
    const struct {
        const char *worn, *owned, *thisWeek;
        const char *who, *pages, *page; // what the wardrobe opens with
        bool canWear = false;
    } cases[] {
        { "{}", "{}", "Rozez_1", "Rozez", "Rozez_0 Rozez_1", "Rozez_0" },
        { R"({\"Rozez\":1})", R"({\"Rozez\":[0,1]})", "Rozez_1", "Rozez", "Rozez_0 Rozez_1", "Rozez_1" },
        { R"({\"Max\":1})", R"({\"Max\":[1]})", "Max_1", "Max", "Max_0 Max_1", "Max_1" },
        // Of a newer game: an outfit that has no picture here, and somebody who isn't in the wardrobe.
        { R"({\"Lily\":7})", R"({\"Lily\":[0,1,7]})", "Lily_1", "Lily", "Lily_0 Lily_1", "Lily_0", true },
        { "{}", R"({\"Rozez\":[0,2]})", "Robert_3", "Rozez", "Rozez_0 Rozez_2", "Rozez_0" },
    };
    for (const auto& one : cases) {
        SaveUtils::SetString("DressNpcData", QString(R"({"useSkin":"%1","mySkinDict":"%2"})").arg(one.worn, one.owned));
        SaveUtils::SetString("saveKey_SignInData",
            QString(R"({"cycleIndex":"1","lastSignIn":"3/2/2026 9:00:00 AM +00:00","isVip":"True","SkinIndex":"%1"})")
                .arg(one.thisWeek));
        startOn("2026-03-02T10:00:00Z");
        auto* panel = show<UIPanel_DressNpcPage>("UIPanel_DressNpcPage");
        ASSERT_TRUE(panel);
        const QStringList pages = panel->property("pages").toStringList();
        EXPECT_EQ(QString(pages.join(' ')).remove("Figures[").remove(']'), one.pages);
        EXPECT_EQ(pages.value(panel->skinSSV->CurrenIndex() - 1), QString("Figures[%1]").arg(one.page));
        EXPECT_EQ(panel->btn_select->isVisible(), one.canWear) << one.pages;
        EXPECT_FALSE(panel->btn_preview->isVisible()) << one.pages;
        const auto* npc = findItem<UI_DressNpcItem>(panel->people, one.who);
        EXPECT_TRUE(npc->go_SelectOutLine->isVisible()) << one.who;
        const QRectF place = npc->mapRectToItem(panel->people, npc->boundingRect());
        EXPECT_TRUE(panel->people->boundingRect().contains(place)) << one.who << " can be seen";
    }
}

TEST_F(Tailor, WhoChoosesInAHurryDressesWhoIsInSight)
{
    outfits().TryAddNewSkin("Lily", 1);
    outfits().TryAddNewSkin("George", 1);
    auto* panel = show<UIPanel_DressNpcPage>("UIPanel_DressNpcPage");
    ASSERT_TRUE(panel);
    click(findItem(panel, "people/Lily"));
    run(.05);
    click(findItem(panel, "people/George"));
    run(1);
    EXPECT_EQ(panel->t_outfit->text(), "George as Always");
    click(panel->btn_right);
    click(panel->btn_select); // tapped before the next outfit is in sight
    run(1);
    EXPECT_EQ(outfits().GetNpcSkinIndex("George"), 0);
    click(panel->btn_select);
    run(1);
    EXPECT_EQ(outfits().GetNpcSkinIndex("George"), 1);
    EXPECT_EQ(outfits().GetNpcSkinIndex("Lily"), 0);
    EXPECT_TRUE(panel->go_worn->isVisible());

    const QPointF row = centerOf(panel->people);
    drag(row, row + QPointF(400, 0));
    run(1);
    click(findItem(panel, "people/Rozez"));
    run(1);
    click(panel->btn_right);
    run(1);
    click(panel->btn_preview);
    run(2);
    EXPECT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_SignIn"));
    EXPECT_FALSE(UISystem::Instance().TryGetUIOnlyOpen("UIPanel_DressNpcPage"));
}
