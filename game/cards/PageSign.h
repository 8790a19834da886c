// The round sign of a page of the album. A page that the game has no sign for, as in an album that came later, shows the
// middle of its own picture, which the picture server may have.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class Picture;

class PageSign : public UiPainted {
    Q_OBJECT
    LOOK(QString, picture, SetPicture)
    LOOK(bool, isPlace, SetIsPlace) // `picture` is the page's own, the place where its cards were taken
    LOOK(QColor, paper, SetPaper, palette().berry.pale(.3))
    LOOK(bool, chosen, SetChosen) // the page is open
public:
    explicit PageSign(QQuickItem* parent = nullptr);
    void Show(const QString& page); // "Season1_Town"

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 12, 12, 12, 12 }; }

private:
    Picture* const m_original; // has no size: it only tells when the picture has come
};
