#include "game/cards/album/UIPanel_CollectCard.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "game/cards/album/AlbumSign.h"
#include "game/cards/album/UIPanel_CollectCardData_Vorl.h"
#include "game/cards/album/UI_CollectCardPage.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_CollectCard)

void UIPanel_CollectCard::OnInitUI()
{
    SeasonPanel::OnInitUI();
    btn_ShowTip->onClick = Opens("UIPanel_CollectCardGuide");
    btn_Left->onClick = [this] { pageView->MoveRight(); };
    btn_Right->onClick = [this] { pageView->MoveLeft(); };
    for (const auto* group : CollectCardSystem::Instance().Groups()) {
        auto* page = AssetSystem::Instance().Instantiate("UI_CollectCardPage", trans_Pages);
        auto* sign = AssetSystem::Instance().Instantiate("AlbumSign", signs);
        m_pages.append({ group->groupName, qobject_cast<UI_CollectCardPage*>(page), qobject_cast<AlbumSign*>(sign) });
        m_pages.last().sign->InitSign(group->groupName);
        m_pages.last().sign->onClick = [this, number = m_pages.size()] { pageView->SetPage(number); };
    }
    pageView->SetTotalItemNum(m_pages.size());
    pageView->OnChangePage.listen(this, &UIPanel_CollectCard::OnPageChange);
    connect(pageView->item(), SIGNAL(contentXChanged()), this, SLOT(PagesMove()));
    CollectCardSystem::Instance().changed.listen(this, &UIPanel_CollectCard::RefreshPanel);
}

Steps UIPanel_CollectCard::OnShowUI()
{
    const QString group = data<UIPanel_CollectCardData_Vorl>()->groupName;
    const auto page = std::ranges::find(m_pages, group, &Page::group);
    const int number = page == m_pages.end() ? 1 : page - m_pages.begin() + 1;
    number == pageView->CurrenIndex() ? OnPageChange(number) : pageView->SetPage(number);
    co_await SeasonPanel::OnShowUI();
    m_stands = !m_pages.isEmpty(); // no pages: there is no album
}

void UIPanel_CollectCard::RefreshPanel()
{
    for (const auto& [group, page, sign] : m_pages)
        page->RefreshPage();
    if (m_stands)
        ShowNewCards(pageView->CurrenIndex() - 1);
}

void UIPanel_CollectCard::PagesMove()
{
    loop().restIdleMotions(); // called in every frame in which the pages move
    for (const auto& [group, page, sign] : m_pages)
        page->SwallowTaps(.1);
}

void UIPanel_CollectCard::OnPageChange(int number)
{
    if (number > m_pages.size())
        return; // there is no album
    if (m_stands)
        AudioManager::PlayEffect(&AudioClipSO::moveHomePage);
    for (int i = 0; i < m_pages.size(); ++i)
        m_pages[i].sign->picture->SetChosen(i == number - 1);
    if (const auto* group = CollectCardSystem::Instance().Group(m_pages[number - 1].group))
        t_title->SetText(group->Name());
    btn_Left->setVisible(number > 1);
    btn_Right->setVisible(number < m_pages.size());
    if (m_filling)
        m_filling->stop();
    m_filling = loop().startSteps(this, [=, this] { return CreatCardAndDestroy(number - 1); });
    m_filling->outlivesHiding = true;
}

// Fills the open page first, and those beside it once the album has opened.
Steps UIPanel_CollectCard::CreatCardAndDestroy(int shown)
{
    for (int i = 0; i < m_pages.size(); ++i)
        if (std::abs(i - shown) > 1)
            m_pages[i].page->DestroyCard();
    co_await m_pages[shown].page->InitPage(m_pages[shown].group, true);
    co_await WaitUntil { [this] { return m_stands; } };
    ShowNewCards(shown);
    for (int i : { shown + 1, shown - 1 })
        if (i >= 0 && i < m_pages.size())
            co_await m_pages[i].page->InitPage(m_pages[i].group, false);
}

// Cards on a page that the player only passes stay new.
void UIPanel_CollectCard::ShowNewCards(int shown)
{
    m_pages[shown].page->SlapNewCards();
    constexpr double untilSeen = .5; // the pages stand by then
    loop().after(untilSeen, this, [=, this] {
        if (shown != pageView->CurrenIndex() - 1)
            return;
        CollectCardSystem::Instance().TrySetCardNotNew(m_pages[shown].group);
        for (int i = 0; i < m_pages.size(); ++i)
            if (std::abs(i - shown) == 1)
                m_pages[i].page->RefreshPage(); // out of sight by now: cards that were seen there lose their mark
    });
}
