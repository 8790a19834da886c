// The album's pages and one large card, by touch.
#include "engine/wiring/Upstairs.h"
#include "game/cards/album/Item_CollectCard.h"
#include "game/cards/album/UIPanel_CardTip.h"
#include "game/cards/album/UIPanel_CardTipData_Vorl.h"
#include "game/cards/album/UIPanel_CollectCard.h"
#include "game/cards/album/UIPanel_CollectCardData_Vorl.h"
#include "game/cards/album/UI_CollectCardPage.h"
#include "game/items/CardTeam.h"
#include "tests/game/cards/OpenAlbum.h"

struct AlbumPages : OpenAlbum {
    UIPanel_CollectCard* openAt(const char* group)
    {
        UISystem::Instance().ShowUI(UIPanel_CollectCardData_Vorl(group));
        run(3);
        return UISystem::Instance().IsFirstUI<UIPanel_CollectCard>("UIPanel_CollectCard");
    }
    static QList<UI_CollectCardPage*> pagesOf(const UIPanel_CollectCard* panel)
    {
        QList<UI_CollectCardPage*> pages;
        for (auto* item : panel->trans_Pages->childItems())
            pages << qobject_cast<UI_CollectCardPage*>(item);
        return pages;
    }
    static QString cardsOn(const UIPanel_CollectCard* panel) // how many cards are in sight on each page
    {
        QStringList counts;
        for (const auto* page : pagesOf(panel))
            counts << QString::number(page->content->opacity() * page->itemGroup->childItems().size());
        return counts.join(' ');
    }
    static QString arrowsOf(const UIPanel_CollectCard* panel)
    {
        return QString(panel->btn_Left->isVisible() ? "<" : "") + (panel->btn_Right->isVisible() ? ">" : "");
    }

    UIPanel_CardTip* openCard(const char* card)
    {
        UISystem::Instance().ShowUI(UIPanel_CardTipData_Vorl(card));
        run(1);
        return UISystem::Instance().IsFirstUI<UIPanel_CardTip>("UIPanel_CardTip");
    }
};

TEST_F(AlbumPages, FollowFingerArrowsAndSigns)
{
    find("Season1_Sky", 5);
    auto* panel = openAt("Season1_Play");
    ASSERT_TRUE(panel);
    picture("album-last-page");
    EXPECT_EQ(panel->t_title->text(), "Games Day");
    EXPECT_EQ(cardsOn(panel), "0 0 0 0 9 9");
    EXPECT_EQ(arrowsOf(panel), "<");

    click(panel->btn_Left);
    run(2);
    EXPECT_EQ(panel->t_title->text(), "Town Band");
    EXPECT_EQ(cardsOn(panel), "0 0 0 9 9 9");
    EXPECT_EQ(arrowsOf(panel), "<>");

    drag({ 300, 900 }, { 700, 900 });
    run(2);
    EXPECT_EQ(panel->t_title->text(), "Big Sky");
    EXPECT_FALSE(UISystem::Instance().HasInShowingUI()) << "a swipe is no tap on a card";
    picture("album-middle-page");
    click(findItem(panel, "Season1_Sky_5"));
    run(1);
    auto* tip = UISystem::Instance().IsFirstUI<UIPanel_CardTip>("UIPanel_CardTip");
    ASSERT_TRUE(tip);
    EXPECT_EQ(tip->card->card(), "Season1_Sky_5");
    click({ 60, 2000 }); // beside the card: closes the tip
    run(1);
    ASSERT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_CollectCard"));

    click(findItem(panel->signs, "Season1_Town"));
    run(2);
    picture("album-first-page");
    EXPECT_EQ(panel->t_title->text(), "Our Neighbours");
    EXPECT_EQ(cardsOn(panel), "9 9 0 0 0 0");
    EXPECT_EQ(arrowsOf(panel), ">");
}

TEST_F(AlbumPages, ACardIsNewUntilItsPageWasSeen)
{
    find("Season1_Town", 2);
    find("Season1_Wild", 1);
    auto* panel = openAt("Season1_Town");
    ASSERT_TRUE(panel);
    const auto* card = findItem<Item_CollectCard>(panel, "Season1_Town_2");
    EXPECT_EQ(card->face->news(), "New"); // the mark stays as long as the page is open
    EXPECT_EQ(card->face->opacity(), 1);
    EXPECT_FALSE(album().IsNewCard("Season1_Town_2"));
    EXPECT_TRUE(album().IsNewCard("Season1_Wild_1")) << "its page only lies beside it";

    click(panel->btn_Right);
    run(2);
    EXPECT_FALSE(album().HasNewCards());
    click(panel->btn_Left);
    run(1);
    EXPECT_EQ(card->face->news(), "") << "the player has seen the card before";
}

TEST_F(AlbumPages, ACardStaysNewOnAPageThatIsOnlyPassed)
{
    find("Season1_Wild", 1);
    auto* panel = openAt("Season1_Town");
    ASSERT_TRUE(panel);
    for (int page = 0; page < 2; ++page) {
        click(panel->btn_Right);
        run(.3);
    }
    run(2);
    EXPECT_TRUE(album().IsNewCard("Season1_Wild_1"));
    click(panel->btn_Left);
    run(2);
    EXPECT_FALSE(album().IsNewCard("Season1_Wild_1"));
}

TEST_F(AlbumPages, ACompletePageIsClaimedRightThere)
{
    find("Season1_Town", 8);
    auto* panel = openAt("Season1_Town");
    ASSERT_TRUE(panel);
    const auto* page = pagesOf(panel).first();
    const auto* prizes = page->rewards->item();
    const auto icons = prizes->childItems().size();
    EXPECT_EQ(page->slider_Progress->text(), "8 / 9");
    EXPECT_FALSE(page->btn_claim->isVisible());

    album().AddCardByNameAndCount("Season1_Town_9", 1);
    run(.5);
    picture("album-complete-page");
    EXPECT_EQ(findItem<Item_CollectCard>(panel, "Season1_Town_9")->face->opacity(), 1) << "it was slapped on";
    EXPECT_TRUE(page->btn_claim->isVisible());
    EXPECT_EQ(prizes->childItems().size(), icons);
    EXPECT_TRUE(album().ClaimGroupReward("Season1_Town", {}));
    run(.5);
    EXPECT_FALSE(page->btn_claim->isVisible());
    EXPECT_TRUE(page->t_CompleteGroup->isVisible());
}

TEST_F(AlbumPages, EachTapTurnsOneSpareCardIntoStars)
{
    album().AddCardByNameAndCount("Season1_Town_7", 5); // four spare cards, worth four stars each
    auto* tip = openCard("Season1_Town_7");
    ASSERT_TRUE(tip);
    picture("album-card");
    EXPECT_EQ(tip->card->spare(), 4);
    click(tip->btn_ChangeScore);
    run(3);
    EXPECT_EQ(album().curScore(), 4);
    EXPECT_EQ(tip->card->spare(), 3);
    EXPECT_EQ(tip->img_ShopIcon->value(), 4);
    const QPointF button = centerOf(tip->btn_ChangeScore);
    for (int i = 0; i < 5; ++i) { // faster than stars fly, and more taps than spare cards
        click(button);
        run(.1);
    }
    run(3);
    EXPECT_EQ(album().curScore(), 16);
    EXPECT_EQ(album().Count("Season1_Town_7"), 1);
    EXPECT_FALSE(tip->btn_ChangeScore->isVisible());
}

TEST_F(AlbumPages, NothingIsExchangedAfterTheSeason)
{
    album().AddCardByNameAndCount("Season1_Town_7", 3);
    auto* tip = openCard("Season1_Town_7");
    ASSERT_TRUE(tip);
    const QPointF button = centerOf(tip->btn_ChangeScore);
    setClocks("2027-01-04T23:59:59Z");
    while (album().IsRunning())
        run(.1);
    click(button);
    EXPECT_EQ(album().curScore(), 0);
    run(2);
    EXPECT_FALSE(UISystem::Instance().TryGetUIOnlyOpen("UIPanel_CardTip"));
}

struct Team : CardTeam {
    Team() { setUpstairs<CardTeam>(this); }
    ~Team() override { setUpstairs<CardTeam>(nullptr); }
    bool IsConnected() const override { return isConnected; }
    bool IsInLeague() const override { return isIn; }
    bool IsRequestInCD() const override { return hasAsked; }
    void RequestCard(const QString& card) override { told = "ask " + card; }
    void SendCardToLeague(const QString& card) override
    {
        told = "send " + card;
        album().CardLeft({ card, album().AlbumName(), true });
    }
    bool isConnected = true, isIn = true, hasAsked = false;
    QString told;
};

TEST_F(AlbumPages, WithoutATeamCardsStayAndSayWhatTheyNeed)
{
    album().AddCardByNameAndCount("Season1_Town_1", 2);
    album().AddCardByNameAndCount("Season1_Town_9", 2);
    Team team;
    team.isIn = false;
    const char *needsTeam = "You need a team for that. Neighbours love post.",
               *golden = "Golden cards never leave the album.";
    struct {
        const char *card, *whyNot;
        bool isConnected = true;
    } const cases[] {
        { "Season1_Town_1", needsTeam },
        { "Season1_Town_2", needsTeam },
        { "Season1_Town_9", golden },
        { "Season1_Town_1", "Nobody can hear you just now. Is your connection all right?", false },
    };
    for (const auto& [card, whyNot, isConnected] : cases) {
        team.isConnected = isConnected;
        auto* tip = openCard(card);
        ASSERT_TRUE(tip) << card;
        UiButton *button = tip->btn_Send, *other = tip->btn_AskFor;
        if (!album().Has(card))
            std::swap(button, other);
        EXPECT_FALSE(other->isVisible());
        EXPECT_FALSE(tip->t_HasSendCountToday->isVisible());
        EXPECT_EQ(button->whyNot, whyNot) << card;
        click(button);
        run(.5);
        picture(QString("album-no-team-%1").arg(card));
        EXPECT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_CardTip")) << "it only says why not";
        EXPECT_EQ(team.told, "");
        UISystem::Instance().HideAllUI();
        run(1);
    }

    const auto* tip = openCard("Season1_Town_1");
    ASSERT_TRUE(tip->btn_Send->disabled());
    team.isConnected = team.isIn = true;
    team.changed();
    EXPECT_FALSE(tip->btn_Send->disabled()) << "the server has told while the card is open";
}

TEST_F(AlbumPages, ATeamTakesSpareCardsAndIsAskedForMissingOnes)
{
    album().AddCardByNameAndCount("Season1_Town_1", 2);
    album().AddCardByNameAndCount("Season1_Town_2", 1);
    album().AddCardByNameAndCount("Season1_Town_9", 2);
    Team team;
    struct {
        const char *card, *told, *whyNot;
        bool hasAsked = false;
    } const cases[] {
        { "Season1_Town_2", "", "No spare cards" },
        { "Season1_Town_9", "", "Golden cards never leave the album." },
        { "Season1_Town_3", "ask Season1_Town_3", "" },
        { "Season1_Town_3", "", "You have just asked. Give them an hour.", true },
        { "Season1_Town_1", "send Season1_Town_1", "" },
    };
    for (const auto& [card, told, whyNot, hasAsked] : cases) {
        team.hasAsked = hasAsked;
        team.told.clear();
        auto* tip = openCard(card);
        ASSERT_TRUE(tip) << card;
        picture(QString("album-card-%1").arg(card));
        UiButton* button = album().Has(card) ? tip->btn_Send : tip->btn_AskFor;
        ASSERT_TRUE(button->isVisible());
        EXPECT_EQ(button->disabled() ? button->whyNot : "", whyNot) << card;
        click(button);
        run(1);
        EXPECT_EQ(team.told, told) << card;
        UISystem::Instance().HideAllUI();
        run(1);
    }
    EXPECT_EQ(album().Count("Season1_Town_1"), 1);
}
