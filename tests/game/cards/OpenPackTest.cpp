// Packs of cards opened by touch, and what may follow: jokers, complete pages, the complete album.
#include "base/Localization.h"
#include "game/board/controller/UIPanel_OpenCardPakageData.h"
#include "game/cards/packs/PackFigure.h"
#include "game/cards/packs/UIPanel_OpenCardPakage.h"
#include "game/cards/prizes/CompletePanel.h"
#include "game/items/UIPanelData_ShowCollectCard.h"
#include "tests/game/cards/CardPhone.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/words/UiTip.h"

// Two pages with two cards each, and a pack that holds them all, with a joker.
static const QByteArray cards = R"([
    { "Prefab": "Season1_A_1", "Type": "common", "Rarity": 1, "Tag": "all", "Group_Icon": "Season1_A" },
    { "Prefab": "Season1_A_2", "Type": "common", "Rarity": 2, "Tag": "all", "Group_Icon": "Season1_A" },
    { "Prefab": "Season1_B_1", "Type": "common", "Rarity": 3, "Tag": "all", "Group_Icon": "Season1_B" },
    { "Prefab": "Season1_B_2", "Type": "common", "Rarity": 5, "Tag": "all", "Group_Icon": "Season1_B", "Golden": "x" },
    { "Prefab": "Joker_Card", "Type": "jokey", "Tag": "all" },
    { "Prefab": "Season_Pack1", "Type": "pond", "Rarity": 1, "CreateCount": 1, "Pond": "Lootable_Season_Pack" },
    { "Prefab": "Season_Pack3", "Type": "pond", "Rarity": 9, "CreateCount": 3, "Pond": "Lootable_Season_Pack" },
    { "Prefab": "Season_Pack5", "Type": "pond", "Rarity": 5, "CreateCount": 5, "Pond": "Lootable_Season_Pack" }])",
                        pond = R"([{ "LootTable_Name": "Lootable_Season1_Pack", "Item_1": "all", "Chance_1": 1 }])";

struct OpenPack : CardPhoneTest {
    OpenPack()
    {
        setTables(cards, pond);
        phone.onOffer["collectCardReward"] = R"({ "Season1_A": [{ "name": "gems", "num": 10 }],
            "Season1_B": [{ "name": "gems", "num": 200 }], "final": [{ "name": "gems", "num": 3000 }] })";
        fresh = phone.landed;
        begin();
    }
    static UISystem& panels() { return UISystem::Instance(); }
    static int packs() { return int(RewardBoxManager::Instance().ItemsToShow(MergeLevelType::mainLine).size()); }
    static int found() { return album().Found() + album().HasJokeyCard(); }

    void ask(const QString& pack)
    {
        const auto takeOut = [pack] {
            return RewardBoxManager::Instance().ReduceRewardItem(MergeLevelType::mainLine, { pack, 1 });
        };
        panels().ShowUI(UIPanel_OpenCardPakageData(pack, takeOut));
    }
    void open(const QString& pack) // puts a pack into the bag, and opens its panel
    {
        RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { pack, 1 });
        ask(pack);
        run(1);
        panel = panels().IsFirstUI<UIPanel_OpenCardPakage>("UIPanel_OpenCardPakage");
        ASSERT_TRUE(panel);
    }
    static QStringList texts() // what the tips in sight say
    {
        QStringList said;
        for (auto* item : stage().canvas->childItems())
            if (auto* tip = qobject_cast<UiTip*>(item))
                said << tip->text();
        return said;
    }
    QPointer<UIPanel_OpenCardPakage> panel;
    Phone::Values fresh;
};

TEST_F(OpenPack, PackAndCardsChangePlacesInOneStepWhereverItIsLeft)
{
    for (const bool isKilled : { false, true })
        for (const double leavesAfter : { -1., .1, 1.1, 1.3, 2., 4. }) {
            open("Season_Pack3");
            if (leavesAfter >= 0)
                click(panel->btn_TapToOpen);
            run(leavesAfter);
            frame();
            if (isKilled)
                restart(phone.landed);
            else {
                panels().HideAllUI();
                run(2);
                EXPECT_FALSE(panel);
            }
            const bool isOpened = leavesAfter > 1.2;
            EXPECT_EQ(packs(), isOpened ? 0 : 1) << leavesAfter;
            EXPECT_EQ(found() > 0, isOpened) << leavesAfter;
            restart(fresh);
        }
}

TEST_F(OpenPack, WhoCantWaitSeesAllCardsAtOnce)
{
    open("Season_Pack3");
    const QPointF button = centerOf(panel->btn_TapToOpen), beside(540, 1700);
    click(button);
    run(.1);
    click(button); // a second tap by chance hurries nothing
    run(.2);
    EXPECT_EQ(packs(), 1);
    click(beside);
    EXPECT_EQ(packs(), 0);
    run(.3);
    click(beside);
    run(.75);
    EXPECT_EQ(found(), 3);
    click(panel->btn_TapToClaim);
    run(.6);
    EXPECT_FALSE(panel);
}

TEST_F(OpenPack, HoweverOftenTheyAreAskedForEachIsOpenedOnce)
{
    open("Season_Pack1");
    click(panel->btn_TapToOpen);
    open("Season_Pack3"); // its panel covers the first one, whose pack opens all the same
    for (int i = 0; i < 3; ++i)
        ask("Season_Pack3");
    run(2);
    for (int i = 0; i < 9; ++i)
        if ((panel = panels().IsFirstUI<UIPanel_OpenCardPakage>("UIPanel_OpenCardPakage"))) {
            for (auto button : { &UIPanel_OpenCardPakage::btn_TapToOpen, &UIPanel_OpenCardPakage::btn_TapToClaim }) {
                if (panel && (panel->*button)->isVisible())
                    click(panel->*button);
                run(4);
            }
        }
    EXPECT_FALSE(panels().TryGetUIOnlyOpen("UIPanel_OpenCardPakage"));
    EXPECT_EQ(packs(), 0);
}

TEST_F(OpenPack, NothingComesOutWhereThePackOrTheAlbumHasGone)
{
    open("Season_Pack3");
    RewardBoxManager::Instance().ReduceRewardItem(MergeLevelType::mainLine, { "Season_Pack3", 1 });
    click(panel->btn_TapToOpen);
    run(1.3);
    EXPECT_EQ(texts(), QStringList(Localization::Translate("Obj/CollectCards/PackGone")));
    run(1);
    EXPECT_FALSE(panel);

    open("Season_Pack3");
    setClocks(album().EndTime().addSecs(1).toMSecsSinceEpoch());
    run(1.1);
    click(panel->btn_TapToOpen);
    EXPECT_EQ(texts(), QStringList(Localization::Translate("Obj/CollectCards/PackClosed")));
    run(1);
    EXPECT_FALSE(panel);
    EXPECT_EQ(found(), 0);
}

// Five cards: a joker and two complete pages.
TEST_F(OpenPack, WhatFollowsComesOneAfterTheOtherAndPaysOnce)
{
    const int gems = Currencies::Instance().Gems();
    open("Season_Pack5");
    click(panel->packFigure->swing); // a tap on the pack does what the button does
    run(4);
    picture("pack-of-five");
    click(panel->btn_TapToClaim);
    QStringList came;
    for (int i = 0; i < 12; ++i) {
        run(7);
        for (const char* name : { "UIPanel_CompleteCardGroup", "UIPanel_CompleteTotal", "UIPanel_GetjokerCard" })
            if (auto* front = panels().IsFirstUI(name)) {
                came << name;
                if (auto* complete = qobject_cast<CompletePanel*>(front)) {
                    const QPointF button = centerOf(complete->btn_Claim);
                    click(button);
                    click(button);
                } else
                    front->Close();
                break;
            }
    }
    EXPECT_EQ(came,
        QStringList({ "UIPanel_CompleteCardGroup", "UIPanel_CompleteCardGroup", "UIPanel_GetjokerCard",
            "UIPanel_CompleteTotal" }));
    EXPECT_EQ(Currencies::Instance().Gems(), gems + 3210);
}

TEST_F(OpenPack, APageThatIsOpenWhenItsSeasonEndsIsPaidOnce)
{
    const auto gems = held()["gems"];
    for (const char* card : { "Season1_A_1", "Season1_A_2" })
        album().AddCardByNameAndCount(card, 1);
    run(6);
    auto* page = panels().IsFirstUI<CompletePanel>("UIPanel_CompleteCardGroup");
    ASSERT_TRUE(page);
    setClocks(album().EndTime().addSecs(1).toMSecsSinceEpoch());
    run(1.1);
    click(page->btn_Claim);
    run(1);
    EXPECT_FALSE(panels().TryGetUIOnlyOpen("UIPanel_CompleteCardGroup"));
    EXPECT_EQ(held()["gems"], gems + 10);
}

TEST_F(OpenPack, ACardFromTheTeamTellsMoreAndGoesWithATap)
{
    album().AddCardByNameAndCount("Season1_A_1", 2);
    panels().ShowUI(UIPanelData_ShowCollectCard("Season1_A_1"));
    run(1.5);
    const QPointer<UIPanelBase> shown = panels().IsFirstUI("UIPanel_ShowCollectCard");
    ASSERT_TRUE(shown);
    click(findItem(shown, "card"));
    run(1.5);
    auto* tip = panels().IsFirstUI("UIPanel_CardTip");
    ASSERT_TRUE(tip);
    tip->Close();
    run(1.5);
    click(QPointF(540, 1950));
    run(1);
    EXPECT_FALSE(shown);
}
