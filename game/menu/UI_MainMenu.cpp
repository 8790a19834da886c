#include "game/menu/UI_MainMenu.h"
#include "base/Localization.h"
#include "engine/Loop.h"
#include "ui/panels/UIPanelData_MainMenu.h"

REGISTER(UI_MainMenu)

void UI_MainMenu::ForAllPages(void (MenuPage::*tell)())
{
    for (int i = 0; i < pageView->PageCount(); ++i)
        if (auto* page = pageView->PageAt(i))
            (page->*tell)();
}

void UI_MainMenu::OnInitUI()
{
    UIPanelBase::OnInitUI();
    ForAllPages(&MenuPage::InitUI);
    ForAllPages(&MenuPage::RefreshLanguageText);
    pageView->OnPageEnterEvent.listen(this, [this](int page) { pageView->PageAt(page)->OnEnter(); });
    pageView->OnPageExitEvent.listen(this, [this](int page) { pageView->PageAt(page)->OnExit(); });
    QStringList labels;
    for (const char* key : { "Obj/Chain/Shop_Title", "Obj/Chain/Collections_Title", "Obj/Chain/Home_Title",
             "Obj/Team/Title", "Obj/Dungeon/Title" })
        labels << Localization::Translate(key);
    pageView->tabbar->SetLabels(labels);
}

Steps UI_MainMenu::OnShowUI()
{
    ForAllPages(&MenuPage::Refresh);
    RefreshNews();
    if (const auto* request = dynamic_cast<UIPanelData_MainMenu*>(UIPanelData.get()))
        pageView->SetCurrentPage(request->page, false);
    co_await UIPanelBase::OnShowUI();
    loop().startSteps(this, [this] { return TodoAfterReturnMainmenu(); });
}

Steps UI_MainMenu::OnHideUI() { co_await UIPanelBase::OnHideUI(); }

void UI_MainMenu::RefreshNews()
{
    for (int i = 0; i < pageView->PageCount(); ++i)
        if (const auto* page = pageView->PageAt(i))
            pageView->tabbar->SetBadge(i, i == pageView->CurrentPage() ? QString() : page->News());
}
