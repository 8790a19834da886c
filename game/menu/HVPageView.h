// The pages of the home screen side by side, and the bar that leads to them. They follow the finger; once it lets go,
// or is taken from them, one of them comes to rest, never half of one.
//
//   HVPageView::SkipToPage(HVPageView::Book);       from anywhere
#pragma once
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/menu/MenuPage.h"
#include "ui/widgets/controls/UiTabBar.h"
#include "ui/widgets/scroll/Pager.h"

class HVPageView : public Pager {
    Q_OBJECT
    REF(UiTabBar, tabbar)
    Q_PROPERTY(QList<QQuickItem*> pages MEMBER m_items)
public:
    enum Page { Shop, Book, Home, Team, Events };
    Q_ENUM(Page)

    static void SkipToPage(int page); // does nothing while there is no home screen
    void SetCurrentPage(int page, bool isGliding = true);
    int CurrentPage() const { return m_page; } // the page may still be gliding in
    bool IsTurning() const { return m_turns; }
    int PageCount() const { return m_items.size(); }
    MenuPage* PageAt(int page) const { return qobject_cast<MenuPage*>(m_items.value(page)); }

    Signal<int> OnPageEnterEvent, OnPageExitEvent; // enter comes first

    void onCreated() override;
    void onEnabled() override;
    void onTick(double) override;

protected:
    void Arrange() override;
    void LetGo(double from, double to) override;
    double Step() const override { return Span(); }

private slots:
    void ShowPages();

private:
    void Turn(int page); // after a tap or a swipe, with a sound
    void SetOut(int page);
    void ComeToRest();
    int PageNear(double place) const;
    bool IsInSight(const QQuickItem* page) const;

    QList<QQuickItem*> m_items;
    int m_page = Home;
    bool m_turns = false;
    double m_speed = 0, m_before = 0; // the pages' speed under the finger, and their place in the last frame
};
