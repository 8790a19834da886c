// A row of cards that shows what changed: new ones pop in, removed ones shrink away, the others slide to their places,
// and those that change places jump there.
//
//   Flickable { id: view; contentWidth: row.width
//       SmoothTweenScrollRectExtend { id: row; viewWidth: view.width; spacing: 16 } }
//
//   row->ResetElements({ cake->smoothTweenItem, soup->smoothTweenItem });
#pragma once
#include "ui/widgets/controls/TapShield.h"

class SmoothTweenItem;

class SmoothTweenScrollRectExtend : public TapShield {
    Q_OBJECT
    Q_PROPERTY(double viewWidth MEMBER m_viewWidth WRITE SetViewWidth)
    Q_PROPERTY(double spacing MEMBER m_spacing)
    Q_PROPERTY(double leftPadding MEMBER m_left)
    Q_PROPERTY(double rightPadding MEMBER m_right)
public:
    using Cards = QList<SmoothTweenItem*>;
    void ResetElements(const Cards& cards, bool useTween = true); // all of them, in their new order
    void AddTweenItem(SmoothTweenItem* card, int index);
    void SetViewWidth(double width);

private:
    Cards Elements() const; // without cards that were destroyed
    QList<double> Layout(const Cards& cards);
    void Place();
    void Show(const Cards& before, const Cards& now);

    QList<QPointer<SmoothTweenItem>> m_cards;
    double m_viewWidth = 0, m_spacing = 0, m_left = 0, m_right = 0;
};
