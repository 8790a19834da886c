#include "game/menu/UI_MainMenu.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/mainline/panels/chests/ChestPanel.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "game/teams/LeagueManager.h"
#include "sdk/core/run/EventManager.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"

REGISTER(UI_MainMenu)

using Quelto::EventManager;

void UI_MainMenu::ForAllPages(void (MenuPage::*tell)())
{
    for (int i = 0; i < pageView->PageCount(); ++i)
        guard("a page", [&] { (pageView->PageAt(i)->*tell)(); });
}

void UI_MainMenu::OnInitUI()
{
    UIPanelBase::OnInitUI();
    ForAllPages(&MenuPage::InitUI);
    RefreshLanguageText();
    pageView->OnPageEnterEvent.listen(this, &UI_MainMenu::Enter);
    pageView->OnPageExitEvent.listen(this, &UI_MainMenu::Exit);
    EventManager::RegisterEvent("refreshcollectpointevent", this, &UI_MainMenu::RefreshNews);
    EventManager::RegisterEvent("RefreshEvent_LanguageChanged", this, &UI_MainMenu::RefreshLanguageText);
    ChestPanel::chestClosed().listen(this, [](ChestPanel::Kind kind) {
        if (kind == ChestPanel::Stars)
            TeachTeams();
        else
            TeachExpeditions();
    });
    TopResourceManager::onOpenShopPage().listen(this, &UI_MainMenu::LocateShopCoinsOrGems);
    DressUpManager::Instance().unlocked.listen(this, [this](int piece) {
        UISystem::Instance().HideAllUI();
        SwallowTaps(1); // the button that claimed the piece was where the page's buttons are now
        if (pageView->CurrentPage() != HVPageView::Home)
            pageView->SetCurrentPage(HVPageView::Home);
        pagePlay->Unveil(piece);
    });
}

Steps UI_MainMenu::OnShowUI()
{
    ForAllPages(&MenuPage::Refresh);
    if (const auto* request = dynamic_cast<UIPanelData_MainMenu*>(UIPanelData.get()))
        pageView->SetCurrentPage(request->page, false);
    RefreshNews();
    FlyTargets::Instance().play = pageView->tabbar->PictureOf(HVPageView::Home); // in sight from every page
    co_await UIPanelBase::OnShowUI();
    loop().startSteps(this, [this] { return TodoAfterReturnMainmenu(); });
}

Steps UI_MainMenu::OnHideUI()
{
    FlyTargets::Instance().play = nullptr;
    co_await UIPanelBase::OnHideUI();
}

void UI_MainMenu::onEnabled()
{
    UIPanelBase::onEnabled();
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(this, &UI_MainMenu::RefreshNews);
}

void UI_MainMenu::onDisabled()
{
    UIPanelBase::onDisabled();
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.forget(this);
}

void UI_MainMenu::LocateShopCoinsOrGems(CurrencyID shelf)
{
    if (UISystem::Instance().HasUIInShow())
        return; // the shop that lies in front turns to the shelf itself
    const bool isThere = pageView->CurrentPage() == HVPageView::Shop;
    pageView->SetCurrentPage(HVPageView::Shop);
    pageShop->uI_ShopContainer->Locate(shelf, isThere);
}

void UI_MainMenu::Enter(int index)
{
    LeagueManager::Instance().isOnTeamPage = index == HVPageView::Team;
    auto* page = pageView->PageAt(index);
    if (page->scroll && !page->keepsPlace && !page->IsInSight())
        page->scroll->setProperty(
            "contentY", page->scroll->property("originY").toDouble() - page->scroll->property("topMargin").toDouble());
    page->OnEnter();
}

void UI_MainMenu::Exit(int index)
{
    auto* page = pageView->PageAt(index);
    if (page->scroll)
        QMetaObject::invokeMethod(page->scroll, "cancelFlick"); // a list that nobody sees needn't glide on
    page->OnExit();
    RefreshNews();
}

void UI_MainMenu::RefreshLanguageText()
{
    ForAllPages(&MenuPage::RefreshLanguageText);
    QStringList labels;
    for (const char* key : { "Obj/Chain/Shop_Title", "Obj/Chain/Collections_Title", "Obj/Chain/Home_Title",
             "Obj/Team/Title", "Obj/Dungeon/Title" })
        labels << Localization::Translate(key);
    pageView->tabbar->SetLabels(labels);
}

void UI_MainMenu::RefreshNews()
{
    for (int i = 0; i < pageView->PageCount(); ++i)
        pageView->tabbar->SetBadge(i, i == pageView->CurrentPage() ? QString() : pageView->PageAt(i)->News());
}
