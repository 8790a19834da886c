// Turns the Flickable it stands in into pages of equal width, numbered from 1. A swipe, however short, turns one page.
//
//   Flickable {
//       SlideScrollView { id: outfits; totalItemNum: 3; boxGroup: dots }
//       Row { … } }
//   ToggleView { id: dots }
//
//   outfits->OnChangePage.listen(this, &UIPanel_Outfits::ShowOutfit);
//   next->onClick = [this] { outfits->MoveLeft(); };
#pragma once
#include "engine/wiring/Signal.h"
#include "ui/widgets/controls/ToggleView.h"
#include "ui/widgets/scroll/Pager.h"

class SlideScrollView : public Pager {
    Q_OBJECT
    Q_PROPERTY(double cellLength MEMBER m_cellLength NOTIFY resized) // 0: a page is as wide as the view
    Q_PROPERTY(double spaceing MEMBER m_spaceing NOTIFY resized)
    Q_PROPERTY(int totalItemNum READ totalItemNum WRITE SetTotalItemNum NOTIFY resized)
    Q_PROPERTY(double leastDrag MEMBER m_leastDrag) // part of a page that a slow swipe must go to turn it
    REF_OPT(ToggleView, boxGroup)                   // dots that mark the page
public:
    SlideScrollView();
    Signal<int> OnChangePage; // raised before the pages move

    int CurrenIndex() const { return m_index; }
    int totalItemNum() const { return m_pages; }
    void SetTotalItemNum(int pages);
    void SetPage(int page, bool ismoving = false); // if there is no such page: shows the first, and tells nobody
    void MoveLeft();                               // the pages go left, so the next one comes
    void MoveRight();
    void onTick(double) override;

signals:
    void resized();

protected:
    void Arrange() override;
    void LetGo(double from, double to) override;
    double Step() const override { return (m_cellLength > 0 ? m_cellLength : Span()) + m_spaceing; }

    double m_seconds = .5; // how long a move takes
    QEasingCurve m_ease = QEasingCurve::OutQuad;

private:
    double m_cellLength = 0, m_spaceing = 0, m_leastDrag = 0;
    int m_pages = 1, m_index = 1;
};
