/*
 * Visits the pages of the menu and what opens from them: the teams' tabs, the shop's further
 * offers, the book with its volumes and stories, the settings, and the pages as a new player sees
 * them. Pages are reached by a jump and then need a moment before something on them can be
 * touched. The first test fills the book with every item before it opens the volumes, while the
 * last one goes down to level 2 before it looks.
 */
#include "base/Localization.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/menu/HVPageView.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/menu/book/MergeItemBookType.h"
#include "game/menu/book/UIPanelData_Collection.h"
#include "game/menu/panels/UIPanel_Suggest.h"
#include "game/menu/wallpapers/UIPanelData_CollectStoryView.h"
#include "game/shell/player/UIPanel_NewAvatarTips.h"
#include "game/shell/tips/ItemTips.h"
#include "sdk/core/run/EventManager.h"
#include "tests/app/tours/Languages.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"

TEST_P(Languages, HaveRoomOnEveryPage)
{
    // The first pair is written out in full because the type of the whole list is deduced from it;
    // the others follow in plain braces.
    for (const auto& [page, name] : { std::pair { HVPageView::Shop, "shop" }, { HVPageView::Book, "book" },
             { HVPageView::Team, "team" }, { HVPageView::Events, "events" }, { HVPageView::Home, "home" } }) {
        HVPageView::SkipToPage(page);
        look(QString("page-") + name);
    }
    // Six turns of 15 seconds are a minute and a half of the strip.
    for (int turn = 1; turn <= 6; ++turn)
        look(QString("home-strip%1").arg(turn), 15); // seconds, until the strip tells something else
    HVPageView::SkipToPage(HVPageView::Team);
    run(1);
    for (const auto& [tab, name] : { std::pair { "tab1", "search" }, { "tab2", "found" } }) {
        does(QString("touch UI_MainMenu/teamTabs/") + tab);
        look(QString("page-team-") + name);
    }
    show("UIPanel_ChooseLeagueFlag");
    HVPageView::SkipToPage(HVPageView::Shop);
    run(1);
    does("touch UI_Shop_Offer/more");
    look("page-shop-more");
    HVPageView::SkipToPage(HVPageView::Home);
    run(1);
    // These are checked on the home page, whether or not the strip happened to tell them in its
    // six turns above.
    expectRoomForEach({ "Obj/Banner/Text6", "Obj/Banner/Order", "Obj/Banner/Suitcase", "Obj/Banner/Text1",
        "Obj/Banner/Text3", "Obj/Banner/Text4", "Obj/Banner/Text5", "Obj/Chain/WatchVideo_Ready" });
    Json::Object found; // every item, with its gift taken: hundreds would fly at once
    // Builds a saved book in the form of the cloud's data: the item's name and its state as a
    // number. Items that don't belong in the collection are left out.
    for (const auto* item : MergeItemDefinition::All())
        if (item->NeedJoinCollection)
            found.emplace_back(item->PrefabName.toStdString(), int(MergeItemDiscoveryState::Discovered));
    // The save is put in first and the event follows, so whoever listens finds the new state.
    BookSaveSystem::Instance().SetSaveDataFromFirestore(found);
    Quelto::EventManager::ExecuteEvent("refreshcollectpointevent");
    // A shelf holds several volumes, and each has a panel of its own. The volume's id goes into
    // the picture's name, or they would all be called the same.
    for (const auto& shelf : MergeItemBookType::All())
        for (const auto& volume : shelf.groups)
            show(UIPanelData_Collection(volume.id), '-' + volume.id);
    HVPageView::SkipToPage(HVPageView::Book);
    run(1);
    does("touch UI_MainMenu/sections/tab1");
    look("page-book-stories");
    // The chapter's picture serves both as the request and as the name, so each chapter needs a
    // different one to keep its own picture.
    for (const auto& chapter : ChapterData::All())
        show(UIPanelData_CollectStoryView(chapter.picture), '-' + chapter.picture);
}

TEST_P(Languages, HaveRoomInTheSettings)
{
    for (const char* panel : { "UIPanel_FollowFaceBook", "UIPanel_Community", "UIPanel_InviteFriends" })
        show(panel);
    for (const char* panel : { "UIPanel_ChangeName", "UIPanel_ChooseLanguage", "UIPanel_Evaluate", "UIPanel_Mail",
             "UIPanel_MoreGame", "UIPanel_RewardCode", "UIPanel_Setting" })
        show(UIPanelDataBase(panel, UIShowLayer::TopPopup)); // these cover the counters at the top
    show(UIPanelData_LockAndComingSoon(Localization::Translate("Obj/Home/NotYet")));
    show(UIPanelData_NewAvatarTips("Avatar_BP1"));
    show(UIPanelData_PreviewSkin(MergeLevelType::none));
    show(UIPanelData_Suggest(3));
}

TEST_P(Languages, HaveRoomForWhoIsNew)
{
    // The level must be set before the first page is looked at. The names begin with "new-", which
    // keeps these pictures apart from those of the first test.
    does("level 2");
    for (const auto& [page, name] : { std::pair { HVPageView::Shop, "shop" }, { HVPageView::Book, "book" },
             { HVPageView::Events, "events" }, { HVPageView::Home, "home" } }) {
        HVPageView::SkipToPage(page);
        look(QString("new-") + name);
    }
}
