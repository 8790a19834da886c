/*
 * Joins the pages of the sheet, their tabs, a bar and two popups. The pages report through
 * callbacks that are set here, and each change of page goes through Turn, which moves the pages,
 * tabs, badge and bar together. Prizes are shown and doubled by a factor, and paid into the shared
 * SheetState only when they are collected.
 */
#include "ui/sheet/UIPanel_WidgetSheet.h"
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "engine/scene/Stage.h"
#include "ui/sheet/SheetState.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/surfaces/UiPlate.h"

REGISTER(UIPanel_WidgetSheet)

constexpr int homePage = 4, coins = 250, gems = 15;

void UIPanel_WidgetSheet::onCreated()
{
    connect(&stage(), &Stage::fitted, this, &UIPanel_WidgetSheet::Fit);
    // The connection brings only later changes, so the first layout is done by hand.
    Fit();
    tabs->onChange = [this](int page) { Turn(page); };
    bar->onChange = [this](int tab) { home->Visit(bar->labels()[tab], bar->icons()[tab]); };
    controls->onBack = [this] { Turn(homePage); };
    // The badge stays until Turn opens the home page and clears it.
    controls->onMail = [this](bool on) { tabs->SetBadge(homePage, on ? "2" : ""); };
    controls->onPlay = shop->onGift = home->onPlay = [this] { GivePrizes(); };
    controls->onLeave = home->onLeave = [this] { farewell->Open(); };
    SetUpPopups();
    AudioManager::Instance().PlayBGM();
}

void UIPanel_WidgetSheet::SetUpPopups()
{
    twice->onClick = [this] { Double(); };
    collect->onClick = [this] {
        AudioManager::PlayEffect(&AudioClipSO::Get_Reward);
        // Pays what ShowPrizes has shown: 250 coins and 15 gems, or 500 and 30 when doubled.
        sheetState().Give(&SheetState::coins, coins * m_times);
        sheetState().Give(&SheetState::gems, gems * m_times);
        prizes->Close();
    };
    stay->onClick = [this] { farewell->Close(); };
    leave->onClick = [this] {
        farewell->Close();
        Turn(0);
    };
}

void UIPanel_WidgetSheet::Fit()
{
    const QMarginsF safe = stage().safeArea();
    const QRectF rect = QRectF({}, stage().canvas->size()).marginsRemoved(safe);
    room->setPosition(rect.topLeft());
    room->setSize(rect.size());
    // Must come before ShowBar, which works out the bar's place from its height. The bar grows by
    // the lower margin.
    bar->setHeight(UiTabBar::usualHeight + safe.bottom());
    ShowBar(m_page == homePage);
}

void UIPanel_WidgetSheet::Turn(int page)
{
    if (page == m_page)
        return;
    // Set before the calls below, so that a Turn to the same page coming from one of them ends at
    // the check above.
    m_page = page;
    // Starts from m_shown and not from the old page: if the pages are still moving, they go on
    // from where they are instead of jumping.
    motion::glide(this, pages, m_shown, page, .28, [this](double place) { ShowPages(place); });
    tabs->Choose(page);
    tabs->SetBadge(page, {}); // the page has been seen
    ShowBar(page == homePage);
}

void UIPanel_WidgetSheet::ShowPages(double place) // the pages lie side by side
{
    m_shown = place;
    // Page i lies at i - place page widths. At place 1.25, page 1 is at -.25 and page 2 at .75,
    // and both are visible; the others are a whole width or more away and hidden.
    for (double away = -place; auto* page : pages->childItems()) {
        page->setX(away * pages->width());
        page->setVisible(std::abs(away++) < 1);
    }
}

void UIPanel_WidgetSheet::ShowBar(bool shown)
{
    // When hidden, subtracting -100 puts the bar 100 below the lower edge of the canvas.
    const double y = stage().canvas->height() - (shown ? bar->height() : -100);
    tw::kill(bar);
    // While the panel isn't active, the duration is 0 and the bar doesn't glide.
    tw::play(tw::y(bar, y, isActive() ? .28 : 0, QEasingCurve::OutCubic), bar);
}

void UIPanel_WidgetSheet::GivePrizes()
{
    // Undoes an earlier doubling; it has to be reset before ShowPrizes writes the amounts.
    m_times = 1;
    twice->SetDisabled(false);
    ShowPrizes();
    prizes->Open();
    AudioManager::PlayEffect(&AudioClipSO::complete);
    loop().after(.3, prizes, [this] { stars->play(24); });
}

void UIPanel_WidgetSheet::Double()
{
    m_times = 2;
    // Allows one doubling for each time the prizes open.
    twice->SetDisabled(true);
    ShowPrizes();
    stars->play(12);
}

void UIPanel_WidgetSheet::ShowPrizes()
{
    // The order is that of the popup's prizes, of which there must be at least three, each a
    // UiPlate. Doubled, they read "500", "30" and "x2".
    const QStringList counts { QString::number(coins * m_times), QString::number(gems * m_times),
        QString("x%1").arg(m_times) };
    for (int i = 0; i < counts.size(); ++i)
        qobject_cast<UiPlate*>(prizes->prizes[i])->SetText(counts[i]);
}
