// The album from outside by touch: its stand, the star shop and the guide.
#include "base/AssetSystem.h"
#include "engine/wiring/Upstairs.h"
#include "game/cards/CollectCardShopConfig.h"
#include "game/cards/album/UIPanel_CardGroup.h"
#include "game/cards/guide/UIPanel_CollectCardGuide.h"
#include "game/cards/prizes/UIPanel_CardShop.h"
#include "game/items/CardSeason.h"
#include "game/shell/tips/ShowCardPackage.h"
#include "tests/game/cards/OpenAlbum.h"

struct CardStand : OpenAlbum {
    // Opens a panel as a popup and gives it two seconds to appear. The result counts only if the
    // panel is in front, so callers assert it before they touch its parts.
    template <class T> T* show(const char* name)
    {
        UISystem::Instance().ShowUI(UIPanelDataBase(name, UIShowLayer::Popup));
        run(2);
        picture();
        return UISystem::Instance().IsFirstUI<T>(name);
    }
    // Puts the visible parts of a page's pocket into one text, such as "2 / 9 !". Hidden parts add
    // nothing, so a comparison also proves what is not shown.
    static QString stateOf(const UIPanel_CardGroup* stand, const QString& group)
    {
        const auto* pocket = findItem<Item_CardGroup>(stand->trans_Grid, group);
        QStringList state;
        if (pocket->slider_CollectProgress->isVisible())
            state << pocket->slider_CollectProgress->text();
        if (pocket->t_Complete->isVisible())
            state << "all";
        if (pocket->redPoint->IsShown())
            state << "!";
        return state.join(' ');
    }
};

TEST_F(CardStand, ShowsWhatIsFoundNewAndOwed)
{
    find("Season1_Town", 2);
    find("Season1_Wild");
    find("Season1_Ride", 1);
    // The mark "!" has two causes, new cards and an unclaimed prize. With the new cards of these
    // two pages seen, Wild can only be marked for its prize, and Town only for its new cards.
    for (const char* seen : { "Season1_Wild", "Season1_Ride" })
        album().TrySetCardNotNew(seen);
    auto* stand = show<UIPanel_CardGroup>("UIPanel_CardGroup");
    ASSERT_TRUE(stand);
    EXPECT_EQ(stateOf(stand, "Season1_Town"), "2 / 9 !");
    EXPECT_EQ(stateOf(stand, "Season1_Wild"), "all !") << "its prize waits";
    EXPECT_EQ(stateOf(stand, "Season1_Ride"), "1 / 9");
    EXPECT_EQ(stateOf(stand, "Season1_Sky"), "0 / 9");
    // The bar counts cards over all pages: 2 + 9 + 1 = 12.
    EXPECT_EQ(stand->slider_Progress->text(), "12 / 54");

    // Each call takes away the one cause of a mark. The stand stays open, so it has to follow the
    // album by itself.
    album().ClaimGroupReward("Season1_Wild", {});
    album().TrySetCardNotNew("Season1_Town");
    run(.1);
    EXPECT_EQ(stateOf(stand, "Season1_Town"), "2 / 9");
    EXPECT_EQ(stateOf(stand, "Season1_Wild"), "all");
}

TEST_F(CardStand, TheAlbumsPrizeWaitsForItsPages)
{
    auto* stand = show<UIPanel_CardGroup>("UIPanel_CardGroup");
    ASSERT_TRUE(stand);
    for (const auto* group : album().Groups())
        find(group->groupName);
    run(.1);
    EXPECT_EQ(stand->slider_Progress->text(), "54 / 54");
    // Complete pages are not enough: the button for the album's prize appears only after every
    // page's prize has been claimed.
    EXPECT_FALSE(stand->btn_Claim->isVisible());
    for (const auto* group : album().Groups())
        album().ClaimGroupReward(group->groupName, {});
    run(.1);
    click(stand->btn_Claim);
    run(8); // the complete album is celebrated first
    click(findItem(stage().canvas, "UIPanel_CompleteTotal/claim"));
    run(4);
    ASSERT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_CardGroup"));
    EXPECT_TRUE(album().hasClaimFinalReward());
    EXPECT_FALSE(stand->btn_Claim->isVisible());
    EXPECT_TRUE(stand->t_Complete->isVisible());
    // In the three seconds after the stand has closed, a second celebration would have time to
    // show up.
    stand->Close();
    run(3);
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_CompleteTotal")) << "it came by itself, too";
}

TEST_F(CardStand, GoesWithItsSeason)
{
    auto* stand = show<UIPanel_CardGroup>("UIPanel_CardGroup");
    ASSERT_TRUE(stand);
    click(stand->btn_shop);
    run(2);
    ASSERT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_CardShop"));
    // The clock leaps far past the season's end while the shop lies over the stand, so both panels
    // have to go, not just the one in front.
    setClocks("2026-12-01T10:00:00Z");
    run(3);
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_CardShop"));
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_CardGroup"));
    auto* note = UISystem::Instance().IsFirstUI("UIPanel_LoginTip");
    ASSERT_TRUE(note);
    click(findItem(note, "okay"));
    run(2);
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_LoginTip")) << "it is told once";
    EXPECT_TRUE(album().IsRunning()) << "the next one is there";
}

TEST_F(CardStand, TheStarShopTakesStarsOnceAndSaysWhatIsMissing)
{
    find("Season1_Town", 9, 4); // spare cards worth 75 stars
    // Nine cards, four of each, leave three spares of each, since one always stays in the album.
    // The index runs from 2 to 9 and then 1, three times over, so all 27 spares are changed.
    for (int i = 1; i <= 27; ++i)
        album().ChangeCardToScore("Season1_Town_" + QString::number(1 + i % 9));
    ASSERT_EQ(album().curScore(), 75);
    const int left = 75 - CollectCardShopConfig::Find("1")->cost;
    const int energy = Currencies::Instance().Energy();
    auto* shop = show<UIPanel_CardShop>("UIPanel_CardShop");
    ASSERT_TRUE(shop);
    // The place is measured once, so that all taps hit the same spot whatever the purchase changes
    // on the panel.
    const QPointF buy = centerOf(findItem(shop, "offer1/buy"));
    for (int i = 0; i < 5; ++i) { // a hasty player taps on
        click(buy);
        run(.05);
    }
    run(2);
    EXPECT_EQ(album().curScore(), left);
    EXPECT_EQ(Currencies::Instance().Energy(), energy + 30);
    EXPECT_EQ(shop->t_ShopPoint->value(), left);

    // An offer that costs too much is disabled but carries a reason for the player, and a tap on
    // it must take no stars.
    const auto* tooDear = findItem<UiButton>(shop, "offer6/buy");
    EXPECT_TRUE(tooDear->disabled());
    EXPECT_FALSE(tooDear->whyNot.isEmpty());
    click(tooDear);
    EXPECT_EQ(album().curScore(), left);
}

TEST_F(CardStand, AnOfferTellsAboutEachOfItsGoods)
{
    auto* offer = qobject_cast<CardShopItem*>(AssetSystem::Instance().Instantiate("CardShopItem", stage().canvas));
    offer->setPosition({ 300, 600 });
    // The first of the goods is the main one; the other two are those that PlacesOfMore gives
    // places for.
    offer->SetData({ "1", 5, { { "Season_Pack2", 1 }, { "gems", 5 }, { "Season_Pack4", 1 } } });
    picture("star-shop-offer");
    // Taps a place and returns the number of cards that the bubble tells, or an empty text if no
    // bubble is visible. It closes the bubble again, so that one call can't read what an earlier
    // one left.
    const auto toldAt = [this](QPointF place) {
        click(place);
        run(.5);
        const auto* bubble = stage().canvas->findChild<ShowCardPackage*>();
        const QString cards = bubble && bubble->isVisible() ? bubble->t_CardNum->text() : "";
        click({ 1000, 2000 }); // the next touch closes the bubble
        run(.5);
        return cards;
    };
    const auto more = offer->trans_Item->PlacesOfMore();
    ASSERT_EQ(more.size(), 2);
    const auto cardsIn
        = [](const char* pack) { return QString::number(upstairs<CardSeason>().Pack(pack)->createCount); };
    // If both packs held equally many cards, the checks below could not tell whose bubble was
    // opened.
    ASSERT_NE(cardsIn("Season_Pack2"), cardsIn("Season_Pack4"));
    EXPECT_EQ(toldAt(offer->mapToItem(stage().canvas, { 60, 100 })), cardsIn("Season_Pack2"));
    EXPECT_EQ(toldAt(offer->mapToItem(stage().canvas, more[0].center())), "") << "gems need no words";
    EXPECT_EQ(toldAt(offer->mapToItem(stage().canvas, more[1].center())), cardsIn("Season_Pack4"));
}

TEST_F(CardStand, TheGuideTurnsItsPages)
{
    auto* guide = show<UIPanel_CollectCardGuide>("UIPanel_CollectCardGuide");
    ASSERT_TRUE(guide);
    QStringList titles;
    for (int page = 1; page <= 6; ++page) {
        EXPECT_EQ(guide->pageView->CurrenIndex(), page);
        titles << guide->t_title->text();
        if (page < 6)
            click(guide->btn_Right);
        run(1);
    }
    // A set drops equal titles, so six entries mean that each page had its own.
    EXPECT_EQ(QSet(titles.begin(), titles.end()).size(), 6);
    EXPECT_FALSE(guide->btn_Right->isVisible());
    click(findItem(guide->pageView->boxGroup, "tab2"));
    run(1);
    // Tabs are counted from 0 and pages from 1, so "tab2" leads to page 3.
    EXPECT_EQ(guide->pageView->CurrenIndex(), 3);
}
