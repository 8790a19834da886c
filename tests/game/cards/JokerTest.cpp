// What a joker becomes, by touch, and what happens when it is too late.
#include "engine/scene/RecyclingList.h"
#include "game/cards/CollectCardShopConfig.h"
#include "game/cards/album/UIPanel_CollectCard.h"
#include "game/cards/jokers/Item_ChooseCard.h"
#include "game/cards/jokers/UIPanel_JokerCardChoose.h"
#include "game/shell/GameManager.h"
#include "tests/game/cards/OpenAlbum.h"

struct Joker : OpenAlbum {
    static UISystem& ui() { return UISystem::Instance(); }
    static void give(const Rewards& rewards, bool waits = false)
    {
        GameManager::Instance().GiveRewardItem(rewards, "test", RewardPopup { .isAddWait = waits });
    }
    void touch(const QString& button, double wait = 2)
    {
        picture(); // lays out what was just filled
        auto* item = findItem(stage().canvas, button);
        ASSERT_TRUE(item && item->isVisible()) << qPrintable(button);
        click(item);
        run(wait);
    }
    QStringList offered() // for each page, how many of its cards
    {
        QStringList pages;
        auto* list = ui().IsFirstUI<UIPanel_JokerCardChoose>("UIPanel_JokerCardChoose")->trans_CardGroup.get();
        for (int row = 0; row < list->count(); ++row) {
            list->jump(row);
            int cards = 0;
            for (auto* card : findItem(list->cellOf(row), "cards")->childItems())
                cards += card->isVisible();
            pages << QString::number(cards);
        }
        list->jump(0);
        return pages;
    }
};

TEST_F(Joker, BecomesTheChosenCardAndIsSeenInTheAlbum)
{
    find("Season1_Town", 7);
    find("Season1_Wild", 9);
    give({ { "Joker_Card", 1 }, { "coins", 5 }, { "Joker_GoldenCard", 1 } });
    run(2);
    touch("UIPanel_GetjokerCard/choose");
    touch("UIPanel_ChooseNow/choose");
    picture("joker-cards");
    EXPECT_EQ(offered().join(' '), "1 8 8 8 8") << "no golden ones, and none of a full page";
    touch("only");
    EXPECT_EQ(offered().join(' '), "8 8 8 8 8 8");
    const auto isNew = [](const QString& card) {
        const auto tags = childrenOf<UiTag>(dynamic_cast<Item_ChooseCard&>(*findItem(stage().canvas, card)).face);
        return tags.value(0) && tags[0]->isVisible();
    };
    EXPECT_FALSE(isNew("Season1_Town_7"));
    EXPECT_TRUE(isNew("Season1_Town_8")) << "the joker would add it";
    touch("Season1_Town_8");
    picture("joker-question");
    touch("cancel");
    EXPECT_TRUE(album().HasJokeyCard());

    touch("Season1_Town_8");
    const QPointF yes = centerOf(findItem(stage().canvas, "confirm"));
    for (int i = 0; i < 8; ++i) { // a hasty player taps on
        click(yes);
        run(.1);
    }
    EXPECT_EQ(album().Count("Season1_Town_8"), 1);
    run(3);
    picture("joker-landed");
    auto* pages = ui().IsFirstUI<UIPanel_CollectCard>("UIPanel_CollectCard");
    ASSERT_TRUE(pages);
    EXPECT_EQ(pages->t_title->text(), "Our Neighbours");

    touch("UIPanel_CollectCard/close");
    touch("UIPanel_GetjokerCard/choose"); // the golden joker waited behind the first one
    touch("UIPanel_ChooseNow/choose");
    touch("only");
    EXPECT_EQ(offered().join(' '), "1 9 9 9 9") << "the last one of a page is its golden card";
    touch("Season1_Town_9");
    touch("confirm", 4);
    EXPECT_TRUE(album().CanClaim("Season1_Town"));
    EXPECT_FALSE(album().HasJokeyCard());
    touch("UIPanel_CollectCard/close", 5);
    touch("UIPanel_CompleteCardGroup/claim");
    EXPECT_TRUE(ui().IsFirstUI("UIPanel_ShowRewards")) << "what came with them";
}

TEST_F(Joker, RunsOffWhileItsCardsAreShown)
{
    give({ { "Joker_Card", 1 } });
    setClocks("2026-03-02T20:00:00Z");
    album().AddCardByNameAndCount("Joker_GoldenCard", 1);
    run(2);
    touch("UIPanel_GetjokerCard/choose");
    touch("UIPanel_ChooseNow/choose");
    touch("Season1_Town_1");
    setClocks("2026-03-03T10:00:00Z");
    run(.5);
    picture("joker-gone");
    run(2);
    EXPECT_FALSE(ui().HasUI()) << "it isn't the golden one's turn, and the season goes on";
    EXPECT_EQ(album().GetRecentJokeyCardName(), "Joker_GoldenCard");
    EXPECT_EQ(album().Found(), 0);
}

TEST_F(Joker, ThatWaitedTooLongIsNotShown)
{
    ui().ShowUI(UIPanelDataBase("UIPanel_CardGroup", UIShowLayer::Popup));
    run(2);
    give({ { "Joker_Card", 1 }, { "coins", 5 } }, true);
    setClocks("2026-03-04T10:00:00Z");
    touch("UIPanel_CardGroup/close", 4);
    EXPECT_TRUE(ui().IsFirstUI("UIPanel_ShowRewards")) << "but what came with it";
}

TEST_F(Joker, FromTheStarShopIsThereAtOnce)
{
    find("Season1_Town", 8, 40);
    const auto& offer = *CollectCardShopConfig::Find("5");
    ASSERT_EQ(offer.rewardList[0].name, "Joker_Card");
    while (album().curScore() < offer.cost)
        album().ChangeCardToScore("Season1_Town_8");
    ui().ShowUI(UIPanelDataBase("UIPanel_CardShop", UIShowLayer::Popup));
    run(2);
    touch("offer5/buy");
    EXPECT_TRUE(ui().IsFirstUI("UIPanel_GetjokerCard"));
    EXPECT_TRUE(album().HasJokeyCard());
}
